import type { ReactElement } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import type { PagedListResult } from '@/components/lists/usePagedList';

import type { TwinProduct } from '../product';

import { MyCopySummaryHeader } from './MyCopySummaryHeader';

/** What all copies of the member come to, above each of the lists about them. */
export function useCopyTotals({ api }: TwinProduct) {
  const totals = useLoaded([], api.getCopyTotals);
  return {
    header: (<MyCopySummaryHeader totals={totals} />) as ReactElement,
    refresh: totals.refresh,
    /** Has a pull of the list renew the totals too. */
    pulledWith: <List extends Pick<PagedListResult<unknown>, 'refresh'>>(list: List): List => ({
      ...list,
      refresh: async () => void (await Promise.all([list.refresh(), totals.refresh()])),
    }),
  };
}
