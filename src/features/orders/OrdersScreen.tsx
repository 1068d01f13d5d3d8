import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useSheetStack } from '@/components/sheets/sheetStack';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { ORDER_TABS, PAGE_SOURCE, type OrderTab } from '@/core/trading/constants';
import { AccountBar } from '@/shared/accounts/AccountBar';
import { ClosedOrderList } from '@/shared/orders/ClosedOrderList';
import { FundFlowList } from '@/shared/orders/FundFlowList';
import { NetWorth } from '@/shared/orders/NetWorth';
import type { OrderSheet } from '@/shared/orders/orderSheets';
import { OrderSheetsHost } from '@/shared/orders/OrderSheetsHost';
import { PendingOrderList, PositionList } from '@/shared/orders/PositionList';
import { useTradingView } from '@/shared/trading/useTradingView';
import { useAppSelector } from '@/store/hooks';
import {
  selectOrderNumberBySource,
  selectPeddingOrderNumberBySource,
} from '@/store/slice/OrderSlice';

import { useOrderTab } from './useOrderTab';

const SOURCE = PAGE_SOURCE.ACCOUNTS;
const TABS = Object.values(ORDER_TABS);

export default function OrdersScreen() {
  const { t } = useTranslation('order', { keyPrefix: 'tabs' });
  const { tab, setTab } = useOrderTab();
  const stack = useSheetStack<OrderSheet>();
  // Cards must not be drawn again for each sheet that comes or goes.
  const { open, close, closeAll } = stack;
  const sheets = { open, close, closeAll };
  const { tradeAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  const counts = {
    positions: useAppSelector(selectOrderNumberBySource(SOURCE)),
    pending: useAppSelector(selectPeddingOrderNumberBySource(SOURCE)),
    closed: undefined,
    funds: undefined,
  };

  /** How often the lists that nothing keeps up to date were wanted afresh. */
  const [loads, setLoads] = useState(0);
  const reload = () => setLoads((count) => count + 1);
  const { positions, pending, loadTab } = useTradingView(SOURCE, {
    tab,
    onRefresh() {
      reload();
      void fetchCountryBusinessPermission();
    },
  });

  function show(next: OrderTab): void {
    // The lists load by themselves when they come; this one is there already.
    if (next === tab) loadTab();
    reload();
    setTab(next);
  }

  const parts = { pageSource: SOURCE, header: <NetWorth pageSource={SOURCE} />, sheets };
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
      {loads > 0 && tab === ORDER_TABS.CLOSED && <ClosedOrderList loads={loads} {...parts} />}
      {loads > 0 && tab === ORDER_TABS.FUNDS && <FundFlowList loads={loads} {...parts} />}
      <OrderSheetsHost stack={stack} tradeAllowed={tradeAllowed} />
    </View>
  );
}
