import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

const EXTENSIONS = /(\.web)?\.[a-z]+$/;

const entries = ['src', 'sandbox', 'e2e', 'scripts'].flatMap((root) =>
  readdirSync(root, { recursive: true, withFileTypes: true }),
);

test('no names differ only in case: ordinary Macs and Windows take one for the other', () => {
  const spellings = new Map<string, Set<string>>();
  for (const entry of entries) {
    const name = entry.isDirectory() ? `${entry.name}/` : entry.name.replace(EXTENSIONS, '');
    const path = join(entry.parentPath, name);
    const key = path.toLowerCase();
    spellings.set(key, (spellings.get(key) ?? new Set()).add(path));
  }
  expect(spellings.size).toBeGreaterThan(500);
  const pairs = [...spellings.values()].filter((paths) => paths.size > 1);
  expect(pairs.map((paths) => [...paths])).toEqual([]);
});

test('no module hides its twin for browsers: the bundler looks for every .ts before any .tsx', () => {
  const hidden = entries
    .map(({ parentPath, name }) => join(parentPath, name))
    .filter((path) => path.endsWith('.web.tsx') && existsSync(path.replace('.web.tsx', '.ts')));
  expect(hidden).toEqual([]);
});
