import type { ReactElement } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import type { PagedListResult } from '@/components/lists/usePagedList';

import { pulledWith } from '../../pieces/pulledWith';
import type { TwinProduct } from '../product';

import { MyCopySummaryHeader } from './MyCopySummaryHeader';

/** What all copies of the member come to, above each of the lists about them. */
export function useCopyTotals(product: TwinProduct) {
  const totals = useLoaded([], product.api.getCopyTotals);
  return {
    header: (<MyCopySummaryHeader product={product} totals={totals} />) as ReactElement,
    refresh: totals.refresh,
    pulledWith: <List extends Pick<PagedListResult<unknown>, 'refresh'>>(list: List): List =>
      pulledWith(list, totals),
  };
}
