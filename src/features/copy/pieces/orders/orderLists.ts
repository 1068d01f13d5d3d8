import { useState } from 'react';

import { periodOf, type DateRange } from '@/components/forms/dateRange';
import { usePagedList } from '@/components/lists/usePagedList';
import type {
  ClosedSignalTrades,
  SignalOpenPosition,
  SignalPositionGroup,
} from '@/core/api/followSignalsApi';
import type { Id, List, PageQuery, TimeBound } from '@/core/api/shapes';

import { shouldShowOrderStatistics } from './trades';
import type { OrderWords } from './words';

type Reply<Data> = Promise<{ data: Data }>;

/** Where the trades of a product come from. */
export interface OrderSource {
  /** The product's. */
  id: Id;
  words: OrderWords;
  /** Set where the member owns the copy that trades: nothing delays what it shows. */
  ownCopy?: { hasEnded: boolean };
  getGroups: (page: PageQuery) => Reply<List<SignalPositionGroup>>;
  getPositions: (
    group: PageQuery & Pick<SignalPositionGroup, 'symbol' | 'cmd'>,
  ) => Reply<List<SignalOpenPosition>>;
  getClosedTrades: (
    page: PageQuery & { start_time?: TimeBound; end_time?: TimeBound },
  ) => Reply<ClosedSignalTrades>;
}

/** The open positions by symbol and side. */
export const usePositionGroups = ({ id, getGroups }: OrderSource, isWanted: boolean) =>
  usePagedList({
    query: isWanted ? { id } : null,
    async load(_, { page, pageSize }) {
      const { data } = await getGroups({ page, page_size: pageSize });
      return { rows: data.list, hasMore: data.list.length === pageSize };
    },
    idOf: ({ symbol, cmd }) => `${symbol}/${cmd}`,
  });

export function useClosedTrades(
  { id, getClosedTrades }: OrderSource,
  range: DateRange,
  isWanted: boolean,
) {
  const list = usePagedList({
    query: isWanted ? { id, period: range.start ? periodOf(range) : {} } : null,
    async load({ period }, { page, pageSize }) {
      const { data } = await getClosedTrades({ page, page_size: pageSize, ...period });
      const { list: rows } = data.data;
      return {
        rows,
        hasMore: rows.length === pageSize,
        summary: data.summary,
        hasStatistics: shouldShowOrderStatistics(data.show_order_statistics),
      };
    },
  });

  // The range stays in reach while its trades load, and when they could not be loaded.
  const [last, setLast] = useState(false);
  const hasStatistics = list.firstPage?.hasStatistics ?? last;
  if (hasStatistics !== last) setLast(hasStatistics);
  return { list, summary: list.firstPage?.summary, hasStatistics };
}
