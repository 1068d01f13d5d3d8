import type { FileCache } from './fileCache.types';

/** In pieces, since to copy a large file at once would stop the page. */
const files = new Map<string, Blob[]>();

const cache: FileCache = {
  folder: 'memory:/',
  append(uri, base64) {
    const part = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
    files.set(uri, [...(files.get(uri) ?? []), new Blob([part])]);
  },
  remove: (uri) => void files.delete(uri),
  canShare: async () => true,
  /** Browsers keep the file among the downloads. */
  async share(uri, { name, mimeType }) {
    const content = new Blob(files.get(uri), { type: mimeType });
    files.delete(uri);
    const href = URL.createObjectURL(content);
    Object.assign(document.createElement('a'), { href, download: name }).click();
    // The browser reads it after the press.
    setTimeout(() => URL.revokeObjectURL(href), 60_000);
  },
};

export const openFileCache = (): FileCache | null => cache;
