import { Directory, File, Paths } from 'expo-file-system';

import { removeAllCopies, removeCopy } from './pickedCopies';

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
