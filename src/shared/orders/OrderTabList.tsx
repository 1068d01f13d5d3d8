import { Fragment, useRef, useState, type ComponentProps, type ReactNode } from 'react';
import { View } from 'react-native';

import { ORDER_TABS, type OrderTab } from '@/core/trading/constants';

import { ClosedItem, useClosedHistory } from './ClosedOrderList';
import { FundItem, useFundFlow } from './FundFlowList';
import { OrderList } from './OrderList';
import type { OrderSheets } from './orderSheets';
import { OrderTabs } from './OrderTabs';
import { PeddingItem } from './PeddingItem';
import { CloseAllRow } from './PositionList';
import { PositonItem } from './PositonItem';
import type { OrderTabsView } from './useOrderTabs';
import { useStoredOrders } from './useStoredOrders';

interface OrderTabListProps {
  view: OrderTabsView;
  sheets: OrderSheets;
  tradeAllowed: boolean;
  /** Stands above the tabs, and scrolls away with them. Without it the tabs stay where they are. */
  form?: ReactNode;
  /** Another one leads to the form, wherever the list was scrolled to. */
  visit?: object;
}

/** The order lists of an account, one at a time under their tabs. */
export function OrderTabList({ view, sheets, tradeAllowed, form, visit }: OrderTabListProps) {
  const { pageSource, tab, loads, openings, show } = view;
  const positions = useStoredOrders('positions', pageSource, view.positions);
  const pending = useStoredOrders('pending', pageSource, view.pending);
  const closed = useClosedHistory({
    loads,
    openings,
    isWanted: loads > 0 && tab === ORDER_TABS.CLOSED,
  });
  const funds = useFundFlow({ loads, isWanted: loads > 0 && tab === ORDER_TABS.FUNDS });

  /** How much of the list has been above the lower edge of its window. */
  const seenRef = useRef(0);
  /** How much that was when a tab was pressed last. */
  const [seen, setSeen] = useState(0);
  function choose(next: OrderTab): void {
    setSeen(seenRef.current);
    show(next);
  }

  const card = { pageSource, sheets, tradeAllowed };
  const tabs = (
    <View className={form ? 'pb-3' : 'bg-background-50 px-3 pb-3'}>
      <OrderTabs pageSource={pageSource} activeTabId={tab} onTabChange={choose} />
      {tradeAllowed && tab === ORDER_TABS.POSITIONS && <CloseAllRow {...card} />}
    </View>
  );
  const frame = {
    // The same whatever the tab, or the form would begin anew with each.
    header: (
      <>
        {form}
        {form && tabs}
        {tab === ORDER_TABS.CLOSED && closed.sums}
      </>
    ),
    endThreshold: form ? 0.1 : 0.5,
    hasFields: Boolean(form),
    visit,
    // The tabs stay below the finger that has pressed one.
    leastHeight: form ? seen : undefined,
    onScroll({ nativeEvent }) {
      seenRef.current = nativeEvent.contentOffset.y + nativeEvent.layoutMeasurement.height;
    },
  } satisfies Partial<ComponentProps<typeof OrderList>>;

  // One list for all, for the same reason.
  function list() {
    switch (tab) {
      case ORDER_TABS.POSITIONS:
        return (
          <OrderList
            {...frame}
            list={positions}
            renderItem={(item) => <PositonItem item={item} {...card} />}
          />
        );
      case ORDER_TABS.PENDING:
        return (
          <OrderList
            {...frame}
            list={pending}
            renderItem={(item) => <PeddingItem item={item} {...card} />}
          />
        );
      case ORDER_TABS.CLOSED:
        return (
          <OrderList
            {...frame}
            list={closed.list}
            renderItem={(row) => <ClosedItem row={row} {...card} />}
          />
        );
      case ORDER_TABS.FUNDS:
        return (
          <OrderList
            {...frame}
            list={funds}
            renderItem={(record) => <FundItem record={record} sheets={sheets} />}
          />
        );
    }
  }
  return (
    <>
      {!form && tabs}
      {/* Without a form each list begins at its top. */}
      <Fragment key={form ? undefined : openings}>{list()}</Fragment>
    </>
  );
}
