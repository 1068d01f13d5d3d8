import { useRef } from 'react';

import { useSyncedState } from '@/core/hooks/useSyncedState';
import type { PageSource } from '@/core/trading/constants';
import { store } from '@/store';
import { selectIsAccountAwaited } from '@/store/slice/AccountSlice';

import { countOrders, loadOrders, PAGE_SIZE, type OrderKind } from './loadOrders';

interface Progress {
  /** The page on its way. */
  loading?: number;
  hasFailed: boolean;
  /** None after the last page, nor before the first. */
  nextPage?: number;
}

/** Loads the open or the pending orders of a trading view into the store, page by page. */
export function useOrderPages(source: PageSource, kind: OrderKind) {
  // Nobody may read an empty list before anything was asked for.
  const [progress, setProgress, newestRef] = useSyncedState<Progress>({
    loading: 1,
    hasFailed: false,
  });
  const latest = useRef(0);
  /** How many orders there were with the last page. */
  const countThen = useRef(0);

  async function load(page: number, isBackground = false): Promise<void> {
    latest.current += 1;
    const request = latest.current;
    const isCurrent = () => request === latest.current;
    if (!isBackground) {
      setProgress(({ nextPage }) => ({ loading: page, hasFailed: false, nextPage }));
    }
    const outcome = await loadOrders(kind, source, page, isCurrent, { isBackground });
    if (!isCurrent() || (isBackground && outcome.hasFailed)) return;
    // The account's coming has them loaded anew.
    if (selectIsAccountAwaited(store.getState())) return;
    if (!outcome.hasFailed) countThen.current = countOrders(kind, source);
    setProgress(outcome);
  }

  const isLoading = progress.loading !== undefined;
  return {
    isLoading,
    isLoadingMore: isLoading && progress.loading !== 1,
    hasFailed: progress.hasFailed,
    hasMore: progress.nextPage !== undefined,
    /** Loads the first page anew. The orders held stay until it is there. */
    reload: () => load(1),
    /** Does so without a word: a failure stays on screen until the orders are there. */
    renew: () => load(1, true),
    loadMore(): void {
      // A list can reach its end twice before it is drawn again.
      const { loading, nextPage } = newestRef.current;
      if (loading || !nextPage) return;
      const count = countOrders(kind, source);
      // Those behind an order that has gone since have moved up, perhaps to the page before.
      const hasShrunk = count < countThen.current;
      void load(hasShrunk ? Math.floor(count / PAGE_SIZE) + 1 : nextPage);
    },
    /** Drops what is on its way. */
    cancel(): void {
      latest.current += 1;
    },
  };
}

export type OrderPages = ReturnType<typeof useOrderPages>;
