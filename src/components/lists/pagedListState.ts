import type { IdOf } from './rowKeys';

/** A page as the server gave it, with whatever else the screen reads of the reply. */
export interface ListPage<Row> {
  /** A missing list counts as empty. */
  rows: readonly Row[] | null | undefined;
  /** How many rows there are in all. Without it another page is expected after a full one. */
  total?: number;
  /** Whether more rows follow, where the server says so itself. */
  hasMore?: boolean;
  /** Handed to the next request, for lists that do not go by page number. */
  cursor?: Cursor;
}

export type Cursor = string | number | null;

export interface PagedListState<Row, Page> {
  /** "failed" is about the last request. */
  status: 'loading' | 'refreshing' | 'loadingMore' | 'idle' | 'failed';
  rows: readonly Row[];
  firstPage?: Page;
  /** The one that came last, for lists whose sums are renewed with every page. */
  newestPage?: Page;
  cursor?: Cursor;
  /** The number of the last page loaded; 0 before the first. */
  page: number;
  hasMore: boolean;
}

/** The first page replaces the rows, a later one follows them. */
export function addPage<Row, Page extends ListPage<Row>>(
  state: PagedListState<Row, Page>,
  reply: Page,
  page: number,
  pageSize: number,
  idOf: IdOf<Row>,
): PagedListState<Row, Page> {
  const incoming = reply.rows ?? [];
  return {
    status: 'idle',
    rows: page === 1 ? incoming : addRows(state.rows, incoming, idOf),
    firstPage: page === 1 ? reply : state.firstPage,
    newestPage: reply,
    cursor: reply.cursor,
    page,
    hasMore:
      reply.hasMore ?? (reply.total ? page * pageSize < reply.total : incoming.length >= pageSize),
  };
}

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
