import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useSheetStack } from '@/components/sheets/sheetStack';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { OrderSheet } from '@/shared/orders/orderSheets';
import { OrderSheetsHost } from '@/shared/orders/OrderSheetsHost';
import { OrderTabList } from '@/shared/orders/OrderTabList';
import { useOrderTabs } from '@/shared/orders/useOrderTabs';
import { TradeHeader } from '@/shared/trading/TradeHeader';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { useTradedSymbol } from '../useTradedSymbol';

import { sideOf } from './orderForm';
import { SymbolHeader } from './SymbolHeader';
import { TradeSectionHeader } from './TradeSectionHeader';

const SOURCE = PAGE_SOURCE.TRADE;

/** Places orders for a symbol, above the orders that the account has. */
export default function TradeScreen() {
  const { params } = useAppRoute('trade');
  const { top } = useSafeAreaInsets();
  const { symbol = '', refresh, ...subject } = useTradedSymbol(params.symbolName, SOURCE);
  const { info, digits } = subject;
  const { tradeAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  const view = useOrderTabs(SOURCE, {
    symbol,
    onRefresh() {
      refresh();
      void fetchCountryBusinessPermission();
      // A socket that opens later asks by itself.
      if (webSocketManager.isConnected()) webSocketManager.send('marginquery');
    },
  });
  const stack = useSheetStack<OrderSheet>();
  // Cards must not be drawn again for each sheet that comes or goes.
  const { open, close, closeAll } = stack;

  // Whoever comes back to this screen finds the order that they have begun, unless they ask for so many
  // lots: that is another one.
  const [visit, setVisit] = useState({ params, number: 0 });
  const [side, setSide] = useState(() => sideOf(params.SellBuy));
  if (visit.params !== params) {
    setVisit({ params, number: params.volume ? visit.number + 1 : visit.number });
    // A press on a price of the chart leads back to the form, and changes nothing but the side.
    if (params.SellBuy !== undefined) setSide(sideOf(params.SellBuy));
  }

  const about = { currentSymbol: symbol, info, digits, side };
  return (
    <View className="flex-1 bg-background-50">
      <View className="bg-background-0" style={{ paddingTop: top }}>
        <TradeHeader pageSource={SOURCE} />
      </View>
      {!tradeAllowed && <TradeRegionWarning />}
      <SymbolHeader {...about} isKnown={subject.isKnown} isLoading={subject.isLoading} />
      <OrderTabList
        view={view}
        tradeAllowed={tradeAllowed}
        sheets={{ open, close, closeAll }}
        visit={visit}
        form={
          <View className="py-3">
            <TradeSectionHeader
              key={`${symbol} ${tradeAllowed} ${visit.number}`}
              {...about}
              onSide={setSide}
              tradeAllowed={tradeAllowed}
            />
          </View>
        }
      />
      <OrderSheetsHost stack={stack} tradeAllowed={tradeAllowed} />
    </View>
  );
}
