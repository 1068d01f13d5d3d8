import { View } from 'react-native';

import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE, SELL_BUY, TRADE_MODE } from '@/core/trading/constants';
import { openOrder } from '@/shared/trading/orderCommands';
import { PriceButton } from '@/shared/trading/PriceButton';
import { useMayTrade } from '@/shared/trading/useMayTrade';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectTradeMode } from '@/store/slice/AccountSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

interface SellBuyBtnProps {
  currentSymbol: string;
  digits: number;
  /** What a press trades at once; "" while none are entered. */
  lots: number | '';
  tradeAllowed: boolean;
}

const SIDES = ['sell', 'buy'] as const;

/** Two buttons that open an order at once, or the page for it, as the member has chosen. */
export function SellBuyBtn({ currentSymbol, digits, lots, tradeAllowed }: SellBuyBtnProps) {
  const { navigate } = useAppNavigation();
  const hasAccount = Number(useAppSelector(selectAccountLoginId)) !== 0;
  const isQuick = useAppSelector(selectTradeMode) === TRADE_MODE.QUICK && hasAccount;
  const { ifAllowed, isAsking } = useMayTrade({
    isAllowed: tradeAllowed,
    needsTradePermission: true,
    isOrder: isQuick,
  });

  function press(side: (typeof SIDES)[number]): void {
    // Who trades without a connection to see the prices by sends nothing.
    const isConnected = webSocketManager.isConnected();
    ifAllowed((account) => {
      const cmd = side === 'sell' ? SELL_BUY.SELL : SELL_BUY.BUY;
      if (!isQuick) {
        navigate('trade', { SellBuy: cmd, symbolName: currentSymbol });
      } else if (isConnected && lots) {
        openOrder(account, { cmd, symbol: currentSymbol, lots });
      }
    });
  }

  const state = isAsking ? 'paused' : 'ready';
  return (
    <View className="flex-row gap-2">
      {SIDES.map((side) => (
        <PriceButton
          key={side}
          side={side}
          symbol={currentSymbol}
          source={PAGE_SOURCE.QUOTECHAT}
          digits={digits}
          state={tradeAllowed ? state : 'barred'}
          glyph="a-kline_down1"
          onPress={() => press(side)}
          className="flex-1"
        />
      ))}
    </View>
  );
}
