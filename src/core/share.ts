import { canShare, openShareSheet, saveText } from '@/platform/share';

/** Whether the phone has a share sheet; a phone that cannot tell has none. */
export const isSharingAvailable = (): Promise<boolean> => canShare().catch(() => false);

/** Shares a file by its address. Without a share sheet it does nothing. */
export async function shareFile(url: string, mimeType: string, title = '分享文件'): Promise<void> {
  if (await canShare()) await openShareSheet({ url, mimeType, title });
}

export const shareText = (url: string, title = '分享') => shareFile(url, 'text/plain', title);
export const shareImage = (url: string, title = '分享图片') => shareFile(url, 'image/*', title);
export const sharePDF = (url: string, title = '分享PDF') =>
  shareFile(url, 'application/pdf', title);

/** Keeps a value as a JSON file among the app's documents and shares it. */
export async function shareJSON(value: unknown, name: string, title = '分享数据'): Promise<void> {
  if (!(await canShare())) return;
  const url = await saveText(name, JSON.stringify(value, null, 2));
  await shareFile(url, 'application/json', title);
}
