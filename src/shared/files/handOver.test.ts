import { keepFiles } from '@/testing/files';

import { handOver } from './handOver';

jest.mock('@/platform/fileCache', () => ({ openFileCache: jest.fn() }));

test('a file stays for whoever reads it late, until the next one; what nobody got goes at once', async () => {
  const { files } = keepFiles();
  const bytes = new Uint8Array(1);
  await handOver('first.pdf', bytes);
  expect([...files.keys()]).toEqual(['file:///cache/first.pdf']);
  await handOver('second.pdf', bytes);
  expect([...files.keys()]).toEqual(['file:///cache/second.pdf']);
  await handOver('third.pdf', bytes, { isWanted: () => false });
  expect(files.size).toBe(0);
});
