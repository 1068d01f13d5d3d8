import type { SharedFile } from './share.types';

/** Few browsers on computers have a share sheet. */
export const canShare = async (): Promise<boolean> =>
  !!navigator.canShare?.({ files: [new File([], 'file.png', { type: 'image/png' })] });

export async function openShareSheet({ url, mimeType, title }: SharedFile): Promise<void> {
  const content = await (await fetch(url)).blob();
  const type = mimeType.includes('*') ? content.type : mimeType;
  const file = new File([content], `file.${type.split('/')[1]}`, { type });
  try {
    await navigator.share({ title, files: [file] });
  } catch (failure) {
    // Leaving the sheet is no failure.
    if (!(failure instanceof DOMException && failure.name === 'AbortError')) throw failure;
  }
}

/** A browser has no documents folder: the text lives as long as the page. */
export const saveText = async (_name: string, text: string): Promise<string> =>
  URL.createObjectURL(new Blob([text]));
