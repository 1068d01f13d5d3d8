import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { Platform } from 'react-native';

/** A file that the user chose, as far as the picker knows it. Phones say null for what they don't know. */
export interface PickedFile {
  /** Its address on this device. */
  uri: string;
  name?: string | null;
  /** In bytes. */
  size?: number | null;
  mimeType?: string | null;
  width?: number;
  height?: number;
}

// In a browser both open its file dialogue.

/** One picture of the photo library; null when the user leaves without one. */
export async function pickPicture(): Promise<PickedFile | null> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'], quality: 1 });
  const picture = assets?.[0];
  if (!picture) return null;
  const { uri, fileName, fileSize, mimeType, width, height } = picture;
  return { uri, name: fileName, size: fileSize, mimeType: mimeType ?? 'image/jpeg', width, height };
}

/**
 * One of the phone's files; null when the user leaves without one. On Android it still lies where the user
 * found it: the picker would stop the app until it had fetched it from a cloud.
 */
export async function pickDocument(mimeTypes: string[]): Promise<PickedFile | null> {
  const { assets } = await getDocumentAsync({
    type: mimeTypes,
    base64: false,
    copyToCacheDirectory: Platform.OS !== 'android',
  });
  return assets?.[0] ?? null;
}
