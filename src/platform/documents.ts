import { Directory, File, Paths } from 'expo-file-system';

import type { Documents } from './documents.types';

export const documents: Documents | null = {
  list() {
    return new Directory(Paths.document)
      .list()
      .filter((entry): entry is File => entry instanceof File)
      .map((file) => ({
        name: file.name,
        uri: file.uri,
        modifiedAt: file.modificationTime ?? 0,
      }));
  },
  async copyIn(sourceUri, name) {
    const target = new File(Paths.document, name);
    if (target.exists) target.delete();
    await new File(sourceUri).copy(target);
    if (!target.exists) throw new Error(`${name} was not copied`);
    return target.uri;
  },
  remove: (name) => new File(Paths.document, name).delete(),
};
