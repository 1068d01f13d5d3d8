import type { ReactElement } from 'react';

import type { Loaded } from '@/components/lists/useLoaded';
import { useSearchedList } from '@/components/lists/useSearchedList';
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

interface PublisherListOptions<Query, Search, Row, Extra> extends Pick<
  PublisherTabProps,
  'product' | 'totals'
> {
  query: Query;
  /** What the search field adds to it, where there is one. */
  search?: Search;
  load: (query: Query & Search & PageQuery) => Promise<{ data: (Page<Row> & Extra) | null }>;
  idOf: (row: Row) => Id | undefined;
}

/** One of a publisher's lists. It starts again when something that it shows was changed. */
export function usePublisherList<Query extends object, Search extends object, Row, Extra>({
  product,
  totals,
  query,
  search = {} as Search,
  load,
  idOf,
}: PublisherListOptions<Query, Search, Row, Extra>) {
  const list = useSearchedList({
    query: { filter: query },
    search,
    load: async ({ filter, search }, { page, pageSize }) => {
      const { data } = await load({ ...filter, ...search, page, page_size: pageSize });
      return { rows: data?.list, total: data?.total ?? 0, reply: data };
    },
    idOf,
  });
  useAppEvent(product.events.releases, list.reload);
  return pulledWith(list, totals);
}
