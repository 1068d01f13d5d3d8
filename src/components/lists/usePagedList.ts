import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useLatest } from '@/core/hooks/useLatest';
import { tellRefusal } from '@/core/http/client';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

import {
  addKnownRows,
  addPage,
  type Cursor,
  type ListPage,
  type PagedListState,
} from './pagedListState';
import { idText, type Rows } from './rowKeys';

/** How many pages `renewsTop` asks for. */
const TOP_PAGES = 3;

interface PageRequest {
  /** From 1. */
  page: number;
  pageSize: number;
  /** The one that came with the page before. */
  cursor?: Cursor;
  /** Nobody waits for it, so its failure is not worth a message. */
  isRenewal?: boolean;
}

interface PagedListOptions<Query, Row, Extra> {
  /**
   * What the list shows, such as its account and filters, as plain data. Another query starts again
   * from the first page; null loads nothing.
   */
  query: Query | null;
  load: (query: Query, request: PageRequest) => Promise<ListPage<Row> & Extra>;
  /**
   * Gives a row's own number, if it has one: never that of what it is about, which others can share.
   * What comes again under it takes the row's place.
   */
  idOf?: (row: Row) => string | number | null | undefined;
  pageSize?: number;
  /** The server gives as many rows at once as it is asked for. */
  renewsAtOnce?: boolean;
  /**
   * A renewal asks for the first pages alone, and the known rows follow them. Not for lists that are
   * renewed because rows were changed, which may stand further down.
   */
  renewsTop?: boolean;
  /** Leaves the rows on screen until those of another query have come. */
  keepsRows?: boolean;
  /** Whether a later page that failed may be asked for again; else the list ends there. */
  canRetry?: boolean;
}

export interface PagedListResult<Row, Page = ListPage<Row>>
  extends
    Rows<Row>,
    Pick<PagedListState<Row, Page>, 'status' | 'firstPage' | 'newestPage' | 'hasMore'> {
  /** Starts again from the first page, as another query does. */
  reload: () => void;
  /** Renews the list from its first page on; the rows stay until then. */
  refresh: () => Promise<void>;
  /** Does nothing while a page loads or when there is none. */
  loadMore: () => void;
  /** Asks again for what failed, where that is possible. */
  retry?: () => void;
}

interface Renewable {
  /**
   * Renews the loaded rows, all or those on top, without a word and with the list as long as it is.
   * Whatever else changes the list meanwhile counts more.
   */
  renew: () => Promise<void>;
}

/**
 * The rows of a list that the server gives page by page. A reply that another query, page or member
 * has overtaken is dropped, and a page that fails leaves the others alone.
 */
export function usePagedList<Query, Row, Extra = unknown>(
  options: PagedListOptions<Query, Row, Extra>,
): PagedListResult<Row, ListPage<Row> & Extra> & Renewable {
  type State = PagedListState<Row, ListPage<Row> & Extra>;
  const { query, keepsRows = false, canRetry = true } = options;
  const idOf = (row: Row) => idText(options.idOf?.(row));
  const memberId = useAppSelector(selectUserId);
  const [reloads, setReloads] = useState(0);
  const source = JSON.stringify([query, reloads]);

  // What was loaded for another member or query is no longer the list's state, whatever comes next.
  const [loaded, setLoaded] = useState<{
    memberId: typeof memberId;
    source: string;
    state: State;
  }>();
  const ownState = loaded?.memberId === memberId ? loaded?.state : undefined;
  const kept = keepsRows && query !== null ? ownState : undefined;
  const state: State =
    ownState && loaded?.source === source
      ? ownState
      : {
          status: query === null ? 'idle' : 'loading',
          rows: kept?.rows ?? [],
          firstPage: kept?.firstPage,
          newestPage: kept?.newestPage,
          page: 0,
          hasMore: false,
        };

  const latestRef = useLatest({ ...options, idOf, state, memberId, source });
  /** The request whose reply counts, while it runs. */
  const runningRef = useRef<symbol>(undefined);

  async function request(page: number, status?: State['status']): Promise<void> {
    const { query, load, idOf, pageSize = 10, state, memberId, source } = latestRef.current;
    if (query === null) return;
    const running = Symbol();
    runningRef.current = running;
    const settle = (next: State) => {
      if (runningRef.current !== running) return;
      runningRef.current = undefined;
      setLoaded({ memberId, source, state: next });
    };

    if (status) setLoaded({ memberId, source, state: { ...state, status } });
    try {
      const cursor = page > 1 ? state.cursor : undefined;
      settle(addPage(state, await load(query, { page, pageSize, cursor }), page, pageSize, idOf));
    } catch (failure) {
      if (runningRef.current === running) tellRefusal(failure);
      // Rows that could not be renewed go on as before, but nobody should take those of another
      // query for this one's.
      if (state.page === 0) {
        settle({
          ...state,
          status: 'failed',
          rows: [],
          firstPage: undefined,
          newestPage: undefined,
        });
      } else settle({ ...state, status: page === 1 ? 'idle' : 'failed' });
    }
  }

  async function renew(): Promise<void> {
    const { query, load, idOf, pageSize = 10, state, memberId, source } = latestRef.current;
    if (query === null || state.page === 0 || runningRef.current) return;
    const pagesAtOnce = options.renewsAtOnce ? state.page : 1;
    const size = pagesAtOnce * pageSize;
    let renewed = state;
    try {
      for (let page = 1; page * pagesAtOnce <= state.page; page += 1) {
        const cursor = page > 1 ? renewed.cursor : undefined;
        const reply = await load(query, { page, pageSize: size, cursor, isRenewal: true });
        if (!reply.rows || runningRef.current || latestRef.current.state !== state) return;
        renewed = addPage(renewed, reply, page, size, idOf);
        if (!renewed.hasMore) break;
        const isTop = options.renewsTop && page >= TOP_PAGES;
        const joined = isTop && addKnownRows(renewed, state, size, idOf);
        if (joined) {
          renewed = joined;
          break;
        }
      }
      const page = renewed.page * pagesAtOnce;
      setLoaded({ memberId, source, state: { ...renewed, page, status: state.status } });
    } catch {
      // The rows go on as before.
    }
  }

  const start = useEffectEvent(() => void request(1));
  useEffect(() => {
    start();
    return () => {
      runningRef.current = undefined;
    };
  }, [memberId, source]);

  const reload = () => setReloads((count) => count + 1);
  const loadNext = () => void request(latestRef.current.state.page + 1, 'loadingMore');
  const retryNext = canRetry ? loadNext : undefined;
  const retry = state.page === 0 ? reload : retryNext;
  return {
    status: state.status,
    rows: state.rows,
    firstPage: state.firstPage,
    newestPage: state.newestPage,
    hasMore: state.hasMore,
    idOf,
    reload,
    // Until a page has come, nobody knows that there are no rows.
    refresh: () => request(1, latestRef.current.state.page === 0 ? 'loading' : 'refreshing'),
    renew,
    loadMore() {
      const { status, hasMore } = latestRef.current.state;
      if (status === 'idle' && hasMore && !runningRef.current) loadNext();
    },
    retry: state.status === 'failed' ? retry : undefined,
  };
}
