import { File } from 'expo-file-system';

import { openFileCache } from './fileCache';

jest.mock('expo-sharing', () => ({}));

/** Android reads addresses of the web and of files alike, and refuses any with one of these. */
const REFUSED = /[\s"<>[\]\\^`{|}]|%(?![\da-f]{2})/i;

test('keeps and loads files whose names Android takes in no address', async () => {
  const cache = openFileCache()!;
  const uri = `${cache.folder}100% [1] {a}^\`.pdf`;
  const load = jest.spyOn(File, 'createDownloadTask').mockReturnValue({
    downloadAsync: async () => null,
  } as never);
  await cache.download!('https://a.example/a%20b [1] 100%.mp4?key=a%2Fb', uri);
  const [address, file] = load.mock.lastCall!;
  expect(address).toBe('https://a.example/a%20b%20%5B1%5D%20100%25.mp4?key=a%2Fb');
  expect(file.uri).not.toMatch(REFUSED);
  expect(file.name).toBe('100% [1] {a}^`.pdf');

  cache.append(uri, btoa('text'));
  expect((file as File).textSync()).toBe('text');
  cache.remove(uri);
  expect(file.exists).toBe(false);
});
