import type { IdOf } from './rowKeys';

/** A page as the server gave it, with whatever else the screen reads of the reply. */
export interface ListPage<Row> {
  /** Without a list the rows stay as they are, and the same page can be asked for again. */
  rows: readonly Row[] | null | undefined;
  /** How many rows there are in all. Without it another page is expected after a full one. */
  total?: number;
  /** Whether more rows follow, where the server says so itself. */
  hasMore?: boolean;
  /** What the next request takes over, for lists that do not go by page number. */
  cursor?: Cursor;
}

export type Cursor = Readonly<Record<string, string | number | null>>;

export interface PagedListState<Row, Page> {
  /** "failed" is about the last request. */
  status: 'loading' | 'refreshing' | 'loadingMore' | 'idle' | 'failed';
  rows: readonly Row[];
  /** The first page, and what only later ones have brought. */
  firstPage?: Page;
  /** All that came last, for lists whose sums are renewed with every page. */
  newestPage?: Page;
  cursor?: Cursor;
  /** The number of the last page loaded; 0 before the first. */
  page: number;
  hasMore: boolean;
}

/** Lays one reply over another, for the same query: what the upper one lacks stays known. */
const over = <Page extends object>(upper: Page, lower: Page | undefined): Page => ({
  ...lower,
  ...(Object.fromEntries(
    Object.entries(upper).filter(([, value]) => (value ?? undefined) !== undefined),
  ) as Page),
});

/** The first page replaces the rows, a later one follows them. */
export function addPage<Row, Page extends ListPage<Row>>(
  state: PagedListState<Row, Page>,
  reply: Page,
  page: number,
  pageSize: number,
  idOf: IdOf<Row>,
): PagedListState<Row, Page> {
  const isFirst = page === 1;
  // What another query has left on screen says nothing about this one.
  const known = state.page > 0 ? state : undefined;
  const firstPage = known?.firstPage;
  const next = {
    ...state,
    status: 'idle',
    firstPage: isFirst || !firstPage ? over(reply, firstPage) : over(firstPage, reply),
    newestPage: over(reply, known?.newestPage),
  } as const;
  if (!reply.rows && known) {
    return { ...next, hasMore: isFirst ? state.hasMore : (reply.hasMore ?? false) };
  }
  const incoming = reply.rows ?? [];
  const isRepeated = !isFirst && isSame(incoming, known?.newestPage?.rows);
  return {
    ...next,
    rows: isFirst ? incoming : isRepeated ? state.rows : addRows(state.rows, incoming, idOf),
    cursor: reply.cursor,
    page,
    hasMore:
      !isRepeated &&
      (reply.hasMore ??
        (reply.total ? page * pageSize < reply.total : incoming.length >= pageSize)),
  };
}

/** Servers that know no pages give the same one again and again. */
const isSame = (page: readonly unknown[], before: readonly unknown[] | null | undefined): boolean =>
  page.length > 0 && JSON.stringify(page) === JSON.stringify(before);

/** A row that an earlier page has brought is renewed in its place. */
function addRows<Row>(earlier: readonly Row[], incoming: readonly Row[], idOf: IdOf<Row>): Row[] {
  const rows = [...earlier];
  const places = new Map(earlier.map((row, place) => [idOf(row), place]));
  places.delete(undefined);
  for (const row of incoming) {
    const place = places.get(idOf(row));
    if (place === undefined) rows.push(row);
    else rows[place] = row;
    // What the same page brings under this number once more is another row.
    places.delete(idOf(row));
  }
  return rows;
}

/**
 * Lets the known rows follow renewed first pages. Undefined where only further pages tell what has
 * become of them.
 */
export function addKnownRows<Row, Page>(
  renewed: PagedListState<Row, Page>,
  known: PagedListState<Row, Page>,
  pageSize: number,
  idOf: IdOf<Row>,
): PagedListState<Row, Page> | undefined {
  const places = new Map(known.rows.map((row, place) => [idOf(row), place]));
  places.delete(undefined);
  // Some have no number of their own.
  if (places.size < known.rows.length) return undefined;

  const ids = renewed.rows.map(idOf);
  const end = places.get(ids.at(-1));
  // Other new rows may follow a new one, so the list ends there and loads on.
  if (end === undefined) return renewed;
  for (const id of ids) places.delete(id);
  const behind = [...places.values()];
  // One that stood among the first is further down now, or gone.
  if (behind.some((place) => place < end)) return undefined;

  const rows = [...renewed.rows, ...behind.map((place) => known.rows[place]!)];
  return {
    ...renewed,
    rows,
    cursor: known.cursor,
    // New rows have pushed the others on to later pages. Pages that share a row have brought fewer.
    page: known.cursor ? known.page : Math.max(known.page, Math.floor(rows.length / pageSize)),
    hasMore: known.hasMore,
  };
}
