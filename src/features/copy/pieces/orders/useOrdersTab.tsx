import { useState } from 'react';
import { View } from 'react-native';

import { NO_DATES } from '@/components/forms/dateRange';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { InfoMessage } from '@/components/widgets/InfoMessage';
import type { CopySignalDetail } from '@/core/api/followSignalsApi';
import type { Numeric } from '@/core/trading/types';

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
  delayed_show_open,
  delayed_show,
  mt_server_ver,
}: OrdersTabOptions): TabContent {
  const [view, setView] = useState(START);
  if (!isShown && view !== START) setView(START);
  const { range, opened } = view;
  const { ownCopy, words } = source;
  // A copy that has ended holds nothing.
  const tab = ownCopy?.hasEnded ? 1 : view.tab;
  const groups = usePositionGroups(source, isShown && tab === 0);
  const closed = useClosedTrades(source, range, isShown && tab === 1);

  const card = (index: number) => {
    const isOpen = opened.includes(index);
    const others = opened.filter((one) => one !== index);
    return {
      currency,
      isCopy: ownCopy !== undefined,
      isOpen,
      onToggle: () => setView({ ...view, opened: isOpen ? others : [...others, index] }),
    };
  };
  const tabs = !ownCopy?.hasEnded && (
    <SegmentedControl
      values={[words.open, words.closed]}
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
          {words.openDelay && <Delay hours={delayed_show_open} text={words.openDelay} />}
        </View>
      }
      list={groups}
      renderItem={(group, index) => (
        <OpenPositionCard
          words={words.openTrade}
          group={group}
          getPositions={source.getPositions}
          {...card(index)}
        />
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
              words={words.sums}
              summary={closed.summary}
              range={range}
              onRangeChange={(range) => setView({ ...START, tab, range })}
            />
          )}
          {words.closedDelay && Number(mt_server_ver) === 5 && (
            <Delay hours={delayed_show} text={words.closedDelay} />
          )}
        </View>
      }
      list={closed.list}
      renderItem={(trade, index) => (
        <ClorsPositionCard
          words={words.closedTrade}
          trade={trade}
          serverType={closed.summary?.server_type || mt_server_ver}
          {...card(index)}
        />
      )}
    />
  );
  return tab === 0 ? openPositions : closedTrades;
}

interface DelayProps {
  hours?: Numeric;
  text: (hours: Numeric) => string;
}

/** Says how much later trades show, where that is known. */
const Delay = ({ hours, text }: DelayProps) =>
  hours !== undefined && Number(hours) > 0 && <InfoMessage message={text(hours)} />;
