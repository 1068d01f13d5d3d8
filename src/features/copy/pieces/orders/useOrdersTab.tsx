import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { NO_DATES } from '@/components/forms/dateRange';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { InfoMessage } from '@/components/widgets/InfoMessage';
import type { CopySignalDetail } from '@/core/api/followSignalsApi';

import { DetailList, type TabContent } from '../detail/DetailList';

import { ClorsPositionCard } from './ClorsPositionCard';
import { OpenPositionCard } from './OpenPositionCard';
import { useClosedTrades, usePositionGroups, type OrderSource } from './orderLists';
import { OrderStatistics } from './OrderStatistics';

/** What the record of a product says of them. */
type OrderFacts = Pick<
  CopySignalDetail,
  'currency' | 'delayed_show_open' | 'delayed_show' | 'mt_server_ver'
>;

interface OrdersTabOptions extends OrderFacts {
  source: OrderSource;
  /** Loads nothing before, and begins anew each time. */
  isShown: boolean;
}

/** What small parts of a trade bring shows only then. */
const COPY_DECIMALS = 5;

const START = {
  tab: 0,
  range: NO_DATES,
  /** The cards that are open, by their place in the list. */
  opened: [] as readonly number[],
};

/** What the publisher of a product trades, or a copy of the member's. */
export function useOrdersTab({
  source,
  isShown,
  currency = '-',
  delayed_show_open = '-',
  delayed_show = '-',
  mt_server_ver,
}: OrdersTabOptions): TabContent {
  const { t } = useTranslation('pamm');
  const [view, setView] = useState(START);
  if (!isShown && view !== START) setView(START);
  const { range, opened } = view;
  const { ownCopy } = source;
  // A copy that has ended holds nothing.
  const tab = ownCopy?.hasEnded ? 1 : view.tab;
  const groups = usePositionGroups(source, isShown && tab === 0);
  const closed = useClosedTrades(source, range, isShown && tab === 1);

  const card = (index: number) => {
    const isOpen = opened.includes(index);
    const others = opened.filter((one) => one !== index);
    return {
      currency,
      precision: ownCopy ? COPY_DECIMALS : undefined,
      isOpen,
      onToggle: () => setView({ ...view, opened: isOpen ? others : [...others, index] }),
    };
  };
  const tabs = !ownCopy?.hasEnded && (
    <SegmentedControl
      values={[t('orderCopy.tabs.open'), t('orderCopy.tabs.close')]}
      selectedIndex={tab}
      onChange={(tab) => setView({ ...START, tab })}
    />
  );

  const openPositions: TabContent = (frame) => (
    <DetailList
      frame={frame}
      header={
        <View className="gap-2 p-3">
          {tabs}
          {!ownCopy && (
            <InfoMessage
              message={t('openPosition.messages.delayInfo', { time: delayed_show_open })}
            />
          )}
        </View>
      }
      list={groups}
      renderItem={(group, index) => (
        <OpenPositionCard group={group} getPositions={source.getPositions} {...card(index)} />
      )}
    />
  );
  const closedTrades: TabContent = (frame) => (
    <DetailList
      frame={frame}
      header={
        <View className="gap-2 p-3">
          {tabs}
          {closed.hasStatistics && (
            <OrderStatistics
              summary={closed.summary}
              range={range}
              onRangeChange={(range) => setView({ ...START, tab, range })}
            />
          )}
          {Number(mt_server_ver) === 5 && (
            <InfoMessage message={t('closePosition.messages.delayInfo', { time: delayed_show })} />
          )}
        </View>
      }
      list={closed.list}
      renderItem={(trade, index) => (
        <ClorsPositionCard trade={trade} summary={closed.summary} {...card(index)} />
      )}
    />
  );
  return tab === 0 ? openPositions : closedTrades;
}
