import type { Documents, StoredDocument } from '@/platform/documents.types';

import { installChartPage, newestChartPage } from './chartPage';

function folderWith(names: string[], copyFails = false) {
  const files = new Map<string, StoredDocument>(
    names.map((name, modifiedAt) => [name, { name, uri: `docs/${name}`, modifiedAt }]),
  );
  const folder: Documents = {
    list: () => [...files.values()],
    async copyIn(_, name) {
      if (copyFails) throw new Error('disk full');
      files.set(name, { name, uri: `docs/${name}`, modifiedAt: 99 });
      return `docs/${name}`;
    },
    remove: (name) => void files.delete(name),
  };
  return { folder, names: () => [...files.keys()] };
}

test('the new copy replaces the older ones and nothing else', async () => {
  const { folder, names } = folderWith(['kline-old.html', 'kline.html', 'report.pdf']);
  const uri = await installChartPage(folder, { uri: 'asset', hash: 'ab/1+2' });
  expect(uri).toBe('docs/kline-ab12.html');
  expect(names()).toEqual(['kline.html', 'report.pdf', 'kline-ab12.html']);
});

test('when the copy fails, the newest earlier one serves', async () => {
  const { folder } = folderWith(['kline.html', 'kline-a.html', 'kline-b.html', 'other.html'], true);
  await expect(installChartPage(folder, { uri: 'asset', hash: 'c' })).rejects.toThrow();
  expect(newestChartPage(folder)).toBe('docs/kline-b.html');
});
