/*
 * Shows one list of orders or money movements at a time under a shared tab bar. The route's params
 * go into useOrderTabs, which gives back the tab in front, the pages for positions and pending
 * orders, and a load counter for the closed and funds lists. A list opens its sheets through the
 * stack held here, and OrderSheetsHost draws them beside the lists, so a sheet does not hang on
 * the list that opened it.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useSheetStack } from '@/components/sheets/sheetStack';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { ORDER_TABS, PAGE_SOURCE } from '@/core/trading/constants';
import { AccountBar } from '@/shared/accounts/AccountBar';
import { ClosedOrderList } from '@/shared/orders/ClosedOrderList';
import { FundFlowList, INCOME, type Direction } from '@/shared/orders/FundFlowList';
import { NetWorth } from '@/shared/orders/NetWorth';
import type { OrderSheet } from '@/shared/orders/orderSheets';
import { OrderSheetsHost } from '@/shared/orders/OrderSheetsHost';
import { PendingOrderList, PositionList } from '@/shared/orders/PositionList';
import { useOrderCounts } from '@/shared/orders/useOrderCounts';
import { useOrderTabs } from '@/shared/orders/useOrderTabs';

const SOURCE = PAGE_SOURCE.ACCOUNTS;
/**
 * The bar speaks in indexes and the rest of the screen in keys. Both directions go through this
 * one array, so its order is also the order of the tabs.
 */
const TABS = Object.values(ORDER_TABS);

export default function OrdersScreen() {
  const { t } = useTranslation('order', { keyPrefix: 'tabs' });
  const { params } = useAppRoute('orders');
  const { tradeAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  // The country permission is handed over as onRefresh, so a refresh of the orders also renews
  // whether trading is allowed.
  const { tab, loads, openings, positions, pending, show } = useOrderTabs(SOURCE, {
    asked: params,
    onRefresh: fetchCountryBusinessPermission,
  });
  /** Which movements are listed, also after a look at another tab. */
  const [from, setFrom] = useState<Direction>(INCOME);
  const counts = useOrderCounts(SOURCE);

  const stack = useSheetStack<OrderSheet>();
  // Cards must not be drawn again for each sheet that comes or goes.
  const { open, close, closeAll } = stack;
  // Spread into whichever list is in front, so that they share one source, one header and the same
  // three sheet actions. The stack itself stays out of it.
  const parts = {
    pageSource: SOURCE,
    header: <NetWorth pageSource={SOURCE} />,
    sheets: { open, close, closeAll },
  };

  // A list is mounted only while its tab is in front and loses its own state afterwards, which is
  // why the direction of the funds list lives up here. An index without a tab falls back to the
  // present one, so show() gets a real key.
  return (
    <View className="flex-1 bg-background-50">
      <AccountBar />
      <ScrollableTabBar
        tabs={TABS.map((key) => ({ key, title: t(key), count: counts[key] }))}
        activeTab={TABS.indexOf(tab)}
        onTabChange={(index) => show(TABS[index] ?? tab)}
        isShowCount
        leastCount={0}
        isShowComponent={false}
        activeTitleClass="text-primary-950"
        activeBottomLineColor="bg-primary-950"
        className="bg-background-0"
      />
      {!tradeAllowed && <TradeRegionWarning />}
      {tab === ORDER_TABS.POSITIONS && (
        <PositionList pages={positions} tradeAllowed={tradeAllowed} {...parts} />
      )}
      {tab === ORDER_TABS.PENDING && (
        <PendingOrderList pages={pending} tradeAllowed={tradeAllowed} {...parts} />
      )}
      {/* The first focus wants them loaded, so they wait for it. */}
      {loads > 0 && tab === ORDER_TABS.CLOSED && (
        <ClosedOrderList loads={loads} openings={openings} {...parts} />
      )}
      {loads > 0 && tab === ORDER_TABS.FUNDS && (
        <FundFlowList from={from} onFrom={setFrom} loads={loads} {...parts} />
      )}
      <OrderSheetsHost stack={stack} tradeAllowed={tradeAllowed} />
    </View>
  );
}
