import { findRow } from './findRow';
import type { PageQuery } from './shapes';

interface Row {
  id: number;
  /** Another one each time. */
  equity: number;
}

const ROWS: Row[] = Array.from({ length: 25 }, (_, index) => ({ id: index + 1, equity: 0 }));

test.each([
  ['stands on a later page', 24, 25, 3],
  ['is nowhere', 99, 25, 3],
  ['is nowhere, after a last page that is full', 99, 20, 3],
  ['is nowhere on a server without pages', 99, undefined, 2],
])('a row that %s is looked for page by page', async (_, id, length, requests) => {
  const load = jest.fn(async ({ page, page_size }: PageQuery) => {
    const start = length ? (page - 1) * page_size : 0;
    const list = ROWS.slice(start, Math.min(start + page_size, length ?? Infinity));
    return { data: { list: list.map((row) => ({ ...row, equity: Math.random() })) } };
  });
  const found = await findRow(
    load,
    (row) => row.id,
    (row) => row.id === id,
  );
  expect(found?.id).toBe(id <= (length ?? 0) ? id : undefined);
  expect(load).toHaveBeenCalledTimes(requests);
});
