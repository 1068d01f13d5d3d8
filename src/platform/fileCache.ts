import { Directory, File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

import type { FileCache } from './fileCache.types';

/** In the cache. The next start clears it. */
export const HANDED_OVER = 'HandedOver';

/** Names may hold characters that mean something else in an address. */
function fileAt(uri: string): File {
  const nameStart = uri.lastIndexOf('/') + 1;
  return new File(uri.slice(0, nameStart), uri.slice(nameStart));
}

/** Null where the system gives the app no folder. */
export function openFileCache(): FileCache | null {
  const place = [Paths.cache, Paths.document].find(({ exists }) => exists);
  if (!place) return null;
  const folder = new Directory(place, HANDED_OVER);
  folder.create({ idempotent: true });
  return {
    folder: folder.uri.replace(/\/*$/, '/'),
    append: (uri, base64) => fileAt(uri).write(base64, { encoding: 'base64', append: true }),
    remove(uri) {
      const file = fileAt(uri);
      if (file.exists) file.delete();
    },
    canShare: isAvailableAsync,
    share: (uri, { mimeType, uti, title }) =>
      shareAsync(fileAt(uri).uri, { mimeType, UTI: uti, dialogTitle: title }),
  };
}
