import { Directory, File, Paths } from 'expo-file-system';
import { copyAsync } from 'expo-file-system/legacy';

import { copyPicked, removeAllCopies, removeCopy } from './pickedCopies';

const inCache = (folder: string, name: string): File => {
  new Directory(Paths.cache, folder).create({ idempotent: true });
  const file = new File(Paths.cache, folder, name);
  file.create();
  return file;
};

test('copies go one by one, and all at the start, but nothing else does', () => {
  const [passport, bill, report] = [
    inCache('ImagePicker', 'passport.jpg'),
    inCache('ImageManipulator', 'bill.jpg'),
    inCache('reports', 'report.csv'),
  ];
  const left = () => [passport, bill, report].map(({ exists }) => exists);
  removeCopy(report.uri);
  removeCopy(passport.uri);
  expect(left()).toEqual([false, true, true]);
  removeAllCopies();
  expect(left()).toEqual([false, false, true]);
});

test('a document that lies elsewhere becomes a copy, also one that comes as a stream', async () => {
  const picked = { uri: 'content://cloud/document/1', name: 'bill.pdf' };
  const inside = jest.spyOn(File.prototype, 'copy').mockImplementation(async (copy) => {
    (copy as File).write('');
  });
  jest.mocked(copyAsync).mockImplementation(async ({ to }) => new File(to).write('whole'));
  const copy = await copyPicked(picked);
  expect(copy).toMatchObject({ name: 'bill.pdf', size: 5 });
  removeCopy(copy.uri);
  expect(new File(copy.uri).exists).toBe(false);
  inside.mockRestore();
});
