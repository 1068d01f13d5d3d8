import { Directory, File, Paths } from 'expo-file-system';

import { HANDED_OVER } from './fileCache';

/** What the system's pickers hand over, and what a picture is made into, are copies in these folders of the cache. */
const FOLDERS = ['ImagePicker', 'DocumentPicker', 'ImageManipulator'];

function remove(entry: File | Directory): void {
  try {
    if (entry.exists) entry.delete();
  } catch {
    // The next start tries again.
  }
}

/** Leaves alone what is no such copy. */
export function removeCopy(uri: string): void {
  if (FOLDERS.some((folder) => uri.includes(`/${folder}/`))) remove(new File(uri));
}

/** Also of files that the app has handed to others. */
export const removeAllCopies = (): void =>
  [...FOLDERS, HANDED_OVER].forEach((folder) => remove(new Directory(Paths.cache, folder)));
