import { useState, type ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import { DateRangeButton } from '@/components/forms/DateRangeButton';
import { PagedList } from '@/components/lists/PagedList';
import type { ListPage } from '@/components/lists/pagedListState';
import { usePagedList } from '@/components/lists/usePagedList';
import { Page } from '@/components/page/Page';
import { Card } from '@/components/widgets/Card';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { Id, PageQuery } from '@/core/api/shapes';
import { timestampToFullDateTime } from '@/core/format/date';
import type { Numeric } from '@/core/trading/types';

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

interface EarningsListProps<Row, Reply> {
  title: string;
  /** Goes back one screen without it. */
  onBackPress?: () => void;
  /** Stands at the end of the title bar. */
  action?: ReactNode;
  texts: Record<(typeof TABS)[number]['key'] | 'dates', string>;
  relations: RelationTexts;
  load: (
    query: EarningsQuery,
  ) => Promise<{ data: ({ list?: ListPage<Row>['rows'] } & Reply) | null }>;
  /** A further filter: what `load` makes of it, and how it is chosen. */
  filter?: { value: string; view: ReactNode };
  /** Stands above the list, with the first page once that has come. */
  totals?: (reply: Reply | undefined, rows: readonly Row[]) => ReactNode;
  idOf: (row: Row) => Id | undefined;
  read: (row: Row) => SharedCopy & {
    startedAt?: Numeric;
    amount: Figure;
    /** What the member's part is. */
    terms?: readonly Figure[];
    earned: readonly Figure[];
  };
  onOpen: (row: Row) => void;
}

/** The copies of others on which the member earns. */
export function EarningsList<Row, Reply>({
  title,
  onBackPress,
  action,
  texts,
  relations,
  load,
  filter,
  totals,
  idOf,
  read,
  onOpen,
}: EarningsListProps<Row, Reply>) {
  const [active, setActive] = useState(0);
  const [range, setRange] = useState(NO_DATES);
  const type = TABS[active] && 'type' in TABS[active] ? TABS[active].type : undefined;
  const list = usePagedList({
    query: {
      own: { type, ...(range.start && periodOf(range)) } as Omit<EarningsQuery, keyof PageQuery>,
      filter: filter?.value,
    },
    load: async ({ own }, { page, pageSize }) => {
      const { data } = await load({ ...own, page, page_size: pageSize });
      const rows = data?.list;
      // It can be asked for again.
      if (!rows && page > 1) throw new Error('A page without a list');
      return { rows, hasMore: rows?.length === pageSize, reply: (rows && data) ?? undefined };
    },
    idOf,
  });

  return (
    <Page
      title={title}
      onBackPress={onBackPress}
      showRight={Boolean(action)}
      rightSlot={action}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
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
      {filter?.view}
      {totals?.(list.firstPage?.reply, list.rows)}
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
                {copy.terms && <Figures figures={copy.terms} />}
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
