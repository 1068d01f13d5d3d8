import { useState } from 'react';

import type { PagedListResult } from '@/components/lists/usePagedList';
import type { PageSource } from '@/core/trading/constants';
import type { OpenOrderRecord } from '@/core/trading/types';
import type { OrderKind } from '@/shared/trading/loadOrders';
import type { OrderPages } from '@/shared/trading/useOrderPages';
import { useAppSelector } from '@/store/hooks';
import { selectOrderListBySource, selectPeddingOrderListBySource } from '@/store/slice/OrderSlice';

const SELECT = { positions: selectOrderListBySource, pending: selectPeddingOrderListBySource };

const idOf = ({ TICKET }: OpenOrderRecord): string => String(TICKET);

/** The open or the pending orders of a trading view, for `OrderList`. */
export function useStoredOrders(
  kind: OrderKind,
  source: PageSource,
  pages: OrderPages,
): PagedListResult<OpenOrderRecord> {
  const rows = useAppSelector(SELECT[kind](source));
  const [isPulled, setIsPulled] = useState(false);

  function status(): PagedListResult<OpenOrderRecord>['status'] {
    if (pages.isLoading && rows.length === 0) return 'loading';
    if (isPulled) return 'refreshing';
    if (pages.isLoadingMore) return 'loadingMore';
    // Orders that are loaded anew unasked stay as they are until then.
    return pages.hasFailed ? 'failed' : 'idle';
  }

  const reload = () => void pages.reload();
  return {
    status: status(),
    rows,
    hasMore: pages.hasMore,
    idOf,
    reload,
    async refresh() {
      // Where there are no orders, it loads like the first time.
      setIsPulled(rows.length > 0);
      await pages.reload();
      setIsPulled(false);
    },
    loadMore: pages.loadMore,
    retry: pages.hasFailed ? (pages.hasMore ? pages.loadMore : reload) : undefined,
  };
}
