import type { Id, List, PageQuery } from './shapes';

/** No server gives less at once, and some give no more, whatever they are asked for. */
const PAGE_SIZE = 10;

/** Looks through all pages of a list, until one is not full or brings nothing new. */
export async function findRow<Row>(
  load: (page: PageQuery) => Promise<{ data: List<Row> }>,
  idOf: (row: Row) => Id | undefined,
  isMeant: (row: Row) => boolean,
): Promise<Row | undefined> {
  const seen = new Set<string>();
  for (let page = 1; ; page += 1) {
    const { list } = (await load({ page, page_size: PAGE_SIZE })).data;
    const found = list.find(isMeant);
    const { size } = seen;
    for (const row of list) seen.add(String(idOf(row)));
    if (found || list.length < PAGE_SIZE || seen.size === size) return found;
  }
}
