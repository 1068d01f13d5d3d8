import { useRef, useState } from 'react';

import type { PageSource } from '@/core/trading/constants';

import { loadOrders, type OrderKind } from './loadOrders';

interface Progress {
  isLoading: boolean;
  hasFailed: boolean;
  /** None after the last page, nor before the first. */
  nextPage?: number;
}

/** Loads the open or the pending orders of a trading view into the store, page by page. */
export function useOrderPages(source: PageSource, kind: OrderKind) {
  // Nobody may read an empty list before anything was asked for.
  const [progress, setProgress] = useState<Progress>({ isLoading: true, hasFailed: false });
  const latest = useRef(0);

  async function load(page: number): Promise<void> {
    latest.current += 1;
    const request = latest.current;
    const isCurrent = () => request === latest.current;
    setProgress({ isLoading: true, hasFailed: false });
    const outcome = await loadOrders(kind, source, page, isCurrent);
    if (isCurrent()) setProgress({ isLoading: false, ...outcome });
  }

  return {
    isLoading: progress.isLoading,
    hasFailed: progress.hasFailed,
    hasMore: progress.nextPage !== undefined,
    /** Loads the first page anew. The orders held stay until it is there. */
    reload: () => load(1),
    loadMore(): void {
      if (!progress.isLoading && progress.nextPage) void load(progress.nextPage);
    },
    /** Drops what is on its way. */
    cancel(): void {
      latest.current += 1;
    },
  };
}

export type OrderPages = ReturnType<typeof useOrderPages>;
