import { Asset } from 'expo-asset';

/** A file that ships with the app, as a local file where there is one. */
export async function shippedFile(asset: number): Promise<{ uri: string; hash: string | null }> {
  const { localUri, uri, hash } = await Asset.fromModule(asset).downloadAsync();
  return { uri: localUri ?? uri, hash };
}
