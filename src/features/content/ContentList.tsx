import type { ReactElement } from 'react';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { usePagedList, type PagedListResult } from '@/components/lists/usePagedList';
import type { Id, Page, PageQuery } from '@/core/api/shapes';
import type { ApiEnvelope } from '@/core/http/envelope';

export interface Published {
  id: Id;
}

export type LoadContent<Filter, Row> = (
  params: Filter & PageQuery,
) => Promise<ApiEnvelope<Partial<Page<Row>>>>;

/** What the broker has published of one kind. Another filter starts a new list. */
export const useContentList = <Filter extends object, Row extends Published>(
  load: LoadContent<Filter, Row>,
  filter: Filter,
) =>
  usePagedList({
    query: filter,
    idOf: ({ id }: Row) => id,
    async load(filter, { page, pageSize }) {
      const { data } = await load({ ...filter, page, page_size: pageSize });
      const { list: rows, total = 0 } = data;
      // A later page that did not come can be asked for again.
      const hasMore = rows ? rows.length === pageSize && page * pageSize < total : page > 1;
      return { rows, hasMore };
    },
  });

interface ContentListProps<Row> {
  list: PagedListResult<Row>;
  renderItem: (row: Row, index: number) => ReactElement;
}

export const ContentList = <Row,>({ list, renderItem }: ContentListProps<Row>) => (
  <PagedList
    list={list}
    contentClassName="px-3 pt-3"
    renderItem={(row, index) => <View className="pb-3">{renderItem(row, index)}</View>}
  />
);
