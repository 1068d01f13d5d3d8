import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const EXTENSIONS = /(\.web)?\.[a-z]+$/;

/** What an import can name under these folders, as sets of spellings that differ only in case. */
function spellings(roots: readonly string[]): string[][] {
  const found = new Map<string, Set<string>>();
  for (const root of roots) {
    for (const entry of readdirSync(root, { recursive: true, withFileTypes: true })) {
      const name = entry.isDirectory() ? `${entry.name}/` : entry.name.replace(EXTENSIONS, '');
      const path = join(entry.parentPath, name);
      const key = path.toLowerCase();
      found.set(key, (found.get(key) ?? new Set()).add(path));
    }
  }
  return [...found.values()].map((paths) => [...paths]);
}

test('no names differ only in case: ordinary Macs and Windows take one for the other', () => {
  const names = spellings(['src', 'sandbox', 'e2e', 'scripts']);
  expect(names.length).toBeGreaterThan(500);
  expect(names.filter((paths) => paths.length > 1)).toEqual([]);
});
