import { Directory, File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';

import { HANDED_OVER } from './fileCache';
import type { PickedFile } from './filePicker';

const DOCUMENTS = 'DocumentPicker';

/** What the system's pickers hand over, and what a picture is made into, are copies in these folders of the cache. */
const FOLDERS = ['ImagePicker', DOCUMENTS, 'ImageManipulator'];

/** Fetches a file that still lies elsewhere on the phone, or in a cloud. Any other stays as it is. */
export async function copyPicked(file: PickedFile): Promise<PickedFile> {
  if (!file.uri.startsWith('content:')) return file;
  const folder = new Directory(Paths.cache, DOCUMENTS);
  folder.create({ idempotent: true });
  const copy = new File(folder, String(Date.now()));
  await new File(file.uri).copy(copy);
  // A file that comes as a stream tells no size, and this copies nothing of it. The older way reads to
  // the end, but holds up the library's other work.
  if (!copy.size) await copyAsync({ from: file.uri, to: copy.uri });
  return { ...file, uri: copy.uri, size: copy.size };
}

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
