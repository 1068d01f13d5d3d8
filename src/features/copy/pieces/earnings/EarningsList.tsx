import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { PagedList } from '@/components/lists/PagedList';
import type { ListPage } from '@/components/lists/pagedListState';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { Card } from '@/components/widgets/Card';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { PageQuery } from '@/core/api/shapes';
import { timestampToFullDateTime } from '@/core/format/date';

import { Figures, type Figure } from '../Figures';

import { Follower, SharedCopyHead, type RelationTexts, type SharedCopy } from './SharedCopyHead';

/** By the way the member earns; the first one shows all. */
const TABS = [{ key: 'all' }, { key: 'share', type: 1 }, { key: 'recommend', type: 2 }] as const;

export interface EarningsQuery extends PageQuery {
  type?: 1 | 2;
  /** Unix seconds; both or none. */
  start_time?: number;
  end_time?: number;
}

interface EarningsListProps<Row> {
  title: string;
  texts: Record<(typeof TABS)[number]['key'] | 'dates', string>;
  relations: RelationTexts;
  load: (query: EarningsQuery) => Promise<{ data: { list?: ListPage<Row>['rows'] } | null }>;
  keyOf: (row: Row) => string | number;
  read: (
    row: Row,
  ) => SharedCopy & { startedAt?: number; amount: Figure; earned: readonly Figure[] };
  onOpen: (row: Row) => void;
}

/** The copies of others on which the member earns. */
export function EarningsList<Row>({
  title,
  texts,
  relations,
  load,
  keyOf,
  read,
  onOpen,
}: EarningsListProps<Row>) {
  const [active, setActive] = useState(0);
  const [range, setRange] = useState(NO_DATES);
  const type = TABS[active] && 'type' in TABS[active] ? TABS[active].type : undefined;
  const list = usePagedList({
    query: { type, ...(range.start && periodOf(range)) } as Omit<EarningsQuery, keyof PageQuery>,
    load: async (query, { page, pageSize }) => {
      const { data } = await load({ ...query, page, page_size: pageSize });
      return { rows: data?.list };
    },
    keyOf,
  });

  return (
    <Page title={title} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <ScrollableTabBar
        tabs={TABS.map(({ key }) => ({ key, title: texts[key] }))}
        activeTab={active}
        onTabChange={(index) => (index === active ? list.reload() : setActive(index))}
        isShowDivider={false}
        className="bg-background-0"
        rightSlot={
          <DateRangeButton
            range={range}
            onChange={setRange}
            placeholder=""
            label={texts.dates}
            glyph="date-icon"
            className="px-3"
          />
        }
      />
      <PagedList
        list={list}
        contentClassName="gap-3 p-3"
        renderItem={(row) => {
          const copy = read(row);
          return (
            <Pressable role="button" onPress={() => onOpen(row)} className="active:opacity-70">
              <Card className="gap-3">
                <SharedCopyHead copy={copy} relations={relations} />
                <Figures figures={[copy.amount]} />
                <Figures figures={copy.earned} />
                <View className="flex-row items-center justify-between gap-2 border-t border-border-50 pt-2">
                  <Follower {...copy.follower} />
                  <Text className="text-xs text-text-500">
                    {timestampToFullDateTime(copy.startedAt)}
                  </Text>
                </View>
              </Card>
            </Pressable>
          );
        }}
      />
    </Page>
  );
}
