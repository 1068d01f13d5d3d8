import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

import type { SharedFile } from './share.types';

export const canShare = (): Promise<boolean> => isAvailableAsync();

/** Opens the system's share sheet and waits until it has closed. */
export const openShareSheet = ({ url, mimeType, title }: SharedFile): Promise<void> =>
  shareAsync(url, { mimeType, dialogTitle: title });

/** Keeps a text in the app's documents folder, over a file of that name, and gives its address. */
export async function saveText(name: string, text: string): Promise<string> {
  const file = new File(Paths.document, name);
  file.create({ overwrite: true });
  file.write(text);
  return file.uri;
}
