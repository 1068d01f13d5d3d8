import { Directory, File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';

import type { FileCache } from './fileCache.types';

/** In the cache. The next start clears it. */
export const HANDED_OVER = 'HandedOver';

/** Names may hold characters that mean something else in an address, or that Android takes in none. */
function fileAt(uri: string): File {
  const nameStart = uri.lastIndexOf('/') + 1;
  return new File(uri.slice(0, nameStart) + encodeURIComponent(uri.slice(nameStart)));
}

/** Android refuses an address with a blank or a bracket. What is escaped already stays as it is. */
const escapeAddress = (address: string): string =>
  encodeURI(address).replace(/%25(?=[\da-f]{2})/gi, '%');

/** Null where the system gives the app no folder. */
export function openFileCache(): FileCache | null {
  const place = [Paths.cache, Paths.document].find(({ exists }) => exists);
  if (!place) return null;
  // One for each delivery: a file of that name may still be on its way.
  const folder = new Directory(place, HANDED_OVER, String(Date.now()));
  folder.create({ idempotent: true, intermediates: true });
  return {
    folder: folder.uri.replace(/\/*$/, '/'),
    append: (uri, base64) => fileAt(uri).write(base64, { encoding: 'base64', append: true }),
    // Beside the app's other work, and given up after 60 seconds without a byte.
    async download(address, uri) {
      const options = { sessionType: 'foreground' } as const;
      await File.createDownloadTask(escapeAddress(address), fileAt(uri), options).downloadAsync();
    },
    remove(uri) {
      const file = fileAt(uri);
      if (file.exists) file.delete();
    },
    canShare: isAvailableAsync,
    share: (uri, { mimeType, uti, title }) =>
      shareAsync(fileAt(uri).uri, { mimeType, UTI: uti, dialogTitle: title }),
  };
}
