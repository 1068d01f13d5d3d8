import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useSheetStack } from '@/components/sheets/sheetStack';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { ORDER_TABS, PAGE_SOURCE } from '@/core/trading/constants';
import { AccountBar } from '@/shared/accounts/AccountBar';
import { ClosedOrderList } from '@/shared/orders/ClosedOrderList';
import { FundFlowList } from '@/shared/orders/FundFlowList';
import { NetWorth } from '@/shared/orders/NetWorth';
import type { OrderSheet } from '@/shared/orders/orderSheets';
import { OrderSheetsHost } from '@/shared/orders/OrderSheetsHost';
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
  useTradingView(SOURCE, {
    tab,
    onRefresh() {
      reload();
      void fetchCountryBusinessPermission();
    },
  });

  const parts = { pageSource: SOURCE, header: <NetWorth pageSource={SOURCE} />, sheets };
  return (
    <View className="flex-1 bg-background-50">
      <AccountBar />
      <ScrollableTabBar
        tabs={TABS.map((key) => ({ key, title: t(key), count: counts[key] }))}
        activeTab={TABS.indexOf(tab)}
        onTabChange={(index) => {
          setTab(TABS[index] ?? tab);
          reload();
        }}
        isShowCount
        leastCount={0}
        isShowComponent={false}
        className="bg-background-0"
      />
      {!tradeAllowed && <TradeRegionWarning />}
      {loads > 0 && tab === ORDER_TABS.CLOSED && <ClosedOrderList key={loads} {...parts} />}
      {loads > 0 && tab === ORDER_TABS.FUNDS && <FundFlowList key={loads} {...parts} />}
      <OrderSheetsHost stack={stack} tradeAllowed={tradeAllowed} />
    </View>
  );
}
