import * as Clipboard from 'expo-clipboard';

export const readClipboard = (): Promise<string> => Clipboard.getStringAsync();

export const writeClipboard = async (text: string): Promise<void> => {
  await Clipboard.setStringAsync(text);
};
