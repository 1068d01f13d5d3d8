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

/** The first page replaces the rows, a later one follows them. A row that comes again is renewed in its place. */
export function addPage<Row, Page extends ListPage<Row>>(
  state: PagedListState<Row, Page>,
  reply: Page,
  page: number,
  pageSize: number,
  keyOf: (row: Row) => string | number,
): PagedListState<Row, Page> {
  const incoming = reply.rows ?? [];
  const rows = page === 1 ? incoming : [...state.rows, ...incoming];
  return {
    status: 'idle',
    // Rows without a key are all there is to tell them apart.
    rows: [...new Map(rows.map((row) => [keyOf(row) === '' ? row : keyOf(row), row])).values()],
    firstPage: page === 1 ? reply : state.firstPage,
    newestPage: reply,
    cursor: reply.cursor,
    page,
    hasMore:
      reply.hasMore ?? (reply.total ? page * pageSize < reply.total : incoming.length >= pageSize),
  };
}

/** The rows of all pages so far, as one request of that size has given them anew. */
export function renewRows<Row, Page extends ListPage<Row>>(
  state: PagedListState<Row, Page>,
  reply: Page,
  size: number,
  pageSize: number,
  keyOf: (row: Row) => string | number,
): PagedListState<Row, Page> {
  const renewed = addPage(state, reply, 1, size, keyOf);
  const page = Math.max(1, Math.ceil(renewed.rows.length / pageSize));
  return { ...renewed, page, status: state.status };
}
