import type { ReactElement } from 'react';

import type { Loaded } from '@/components/lists/useLoaded';
import { usePagedList } from '@/components/lists/usePagedList';
import type { Id, Page, PageQuery } from '@/core/api/shapes';
import { useAppEvent } from '@/core/hooks/useAppEvent';

import { pulledWith } from '../../pieces/pulledWith';
import type { TwinProduct } from '../product';

import type { PublisherFilters } from './usePublisherFilters';

export interface PublisherTabProps {
  product: TwinProduct;
  filters: PublisherFilters;
  /** What all signals of the member have earned, and how it is shown above each list. */
  totals: Loaded<unknown>;
  totalsCard: ReactElement;
}

interface PublisherListOptions<Query, Row, Extra> extends Pick<
  PublisherTabProps,
  'product' | 'totals'
> {
  query: Query;
  load: (query: Query & PageQuery) => Promise<{ data: (Page<Row> & Extra) | null }>;
  idOf: (row: Row) => Id | undefined;
}

/** One of a publisher's lists. It starts again when something that it shows was changed. */
export function usePublisherList<Query, Row, Extra>({
  product,
  totals,
  query,
  load,
  idOf,
}: PublisherListOptions<Query, Row, Extra>) {
  const list = usePagedList({
    query,
    load: async (query, { page, pageSize }) => {
      const { data } = await load({ ...query, page, page_size: pageSize });
      return { rows: data?.list, total: data?.total ?? 0, reply: data };
    },
    idOf,
  });
  useAppEvent(product.events.releases, list.reload);
  return pulledWith(list, totals);
}
