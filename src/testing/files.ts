import axios from 'axios';

import { openFileCache } from '@/platform/fileCache';
import type { FileCache, FileSharing } from '@/platform/fileCache.types';

/** Lets the app fetch files from the sandbox: a phone's own `fetch` needs the phone. */
export function runFetch(): void {
  globalThis.fetch = async (address) => {
    const options = { responseType: 'arraybuffer', validateStatus: null } as const;
    const { status, data } = await axios.get<Buffer>(String(address), options);
    return { ok: status === 200, status, arrayBuffer: async () => data } as unknown as Response;
  };
}

/** A phone's folder, with what was shared from it. The test file mocks `openFileCache`. */
export function keepFiles(options: Partial<FileCache> = {}) {
  const files = new Map<string, Buffer>();
  const shared: (FileSharing & { content: Buffer })[] = [];
  jest.mocked(openFileCache).mockReturnValue({
    folder: 'file:///cache/',
    append: (uri, base64) =>
      void files.set(
        uri,
        Buffer.concat([files.get(uri) ?? Buffer.alloc(0), Buffer.from(base64, 'base64')]),
      ),
    remove: (uri) => void files.delete(uri),
    canShare: async () => true,
    share: async (uri, sharing) => void shared.push({ ...sharing, content: files.get(uri)! }),
    ...options,
  });
  return { files, shared };
}
