import { Directory, File, Paths } from 'expo-file-system';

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

export const removeAllCopies = (): void =>
  FOLDERS.forEach((folder) => remove(new Directory(Paths.cache, folder)));
