import { useState, type ReactElement } from 'react';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import type { ListPage } from '@/components/lists/pagedListState';
import { usePagedList } from '@/components/lists/usePagedList';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { Id, PageQuery } from '@/core/api/shapes';

/** A way to sort or choose, named by what it adds to the request. */
export interface SortTab<Sort> {
  key: string;
  title: string;
  sort: Sort;
}

interface SignalListProps<Row, Sort> {
  tabs: readonly SortTab<Sort>[];
  load: (query: Sort & PageQuery) => Promise<{ data: { list?: ListPage<Row>['rows'] } | null }>;
  idOf: (row: Row) => Id | undefined;
  renderItem: (row: Row, tab: SortTab<Sort>) => ReactElement;
  /** Has the active tab load anew when it is pressed again. */
  reloadsActiveTab?: boolean;
  /** How near the end the next page is asked for, as a part of the visible height. */
  endThreshold: number;
}

/** The products to copy, under tabs that sort them. */
export function SignalList<Row, Sort extends object>({
  tabs,
  load,
  idOf,
  renderItem,
  reloadsActiveTab = false,
  endThreshold,
}: SignalListProps<Row, Sort>) {
  const [active, setActive] = useState(0);
  const tab = tabs[active]!;
  const list = usePagedList({
    query: tab.sort,
    load: async (sort, { page, pageSize }) => {
      const { data } = await load({ ...sort, page, page_size: pageSize });
      return { rows: data?.list };
    },
    idOf,
  });
  return (
    <View className="flex-1 bg-background-0">
      <ScrollableTabBar
        tabs={tabs}
        activeTab={active}
        onTabChange={(next) => {
          setActive(next);
          if (next === active && reloadsActiveTab) list.reload();
        }}
        isShowBottomLine={false}
        isShowDivider={false}
        activeTabBgClass="bg-background-100"
      />
      <PagedList
        list={list}
        renderItem={(row) => renderItem(row, tab)}
        endThreshold={endThreshold}
        className="bg-background-0"
      />
    </View>
  );
}
