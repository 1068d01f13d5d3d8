import { forgetMember } from '@/core/memberData';
import { keepFiles } from '@/testing/files';

import { handOver } from './handOver';

jest.mock('@/platform/fileCache', () => ({ openFileCache: jest.fn() }));

test('a file stays for whoever reads it late, until the next one or the end of the login; what nobody got goes at once', async () => {
  const { files } = keepFiles();
  const bytes = new Uint8Array(1);
  await handOver('first.pdf', bytes);
  expect([...files.keys()]).toEqual(['file:///cache/first.pdf']);
  await handOver('second.pdf', bytes);
  expect([...files.keys()]).toEqual(['file:///cache/second.pdf']);
  forgetMember();
  expect(files.size).toBe(0);
  await handOver('third.pdf', bytes, { isWanted: () => false });
  expect(files.size).toBe(0);
});

test('a phone loads what lies at an address by itself, and keeps no part of what breaks off', async () => {
  const { files, shared } = keepFiles({
    download: async (address, uri) => {
      files.set(uri, Buffer.from('part'));
      if (address.endsWith('broken.mp4')) throw new Error('offline');
    },
  });
  await handOver('a.mp4', 'https://a.example/a.mp4');
  expect(shared).toMatchObject([{ name: 'a.mp4', mimeType: 'video/mp4' }]);
  await expect(handOver('b.mp4', 'https://a.example/broken.mp4')).rejects.toThrow('offline');
  expect(files.size).toBe(0);
});
