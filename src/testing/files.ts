import { openFileCache } from '@/platform/fileCache';
import type { FileCache, FileSharing } from '@/platform/fileCache.types';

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
