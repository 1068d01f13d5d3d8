import { View } from 'react-native';

import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { PAGE_SOURCE, SELL_BUY, TRADE_MODE } from '@/core/trading/constants';
import { openOrder } from '@/shared/trading/orderCommands';
import { NEW_ORDER } from '@/shared/trading/presses';
import { PriceButton } from '@/shared/trading/PriceButton';
import { useTradePress } from '@/shared/trading/useTradePress';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId, selectTradeMode } from '@/store/slice/AccountSlice';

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
  const { press, isBusy } = useTradePress({ tickets: NEW_ORDER, isAllowed: tradeAllowed });

  function trade(side: (typeof SIDES)[number]): void {
    const cmd = side === 'sell' ? SELL_BUY.SELL : SELL_BUY.BUY;
    press({
      aim: 'open',
      isOrder: isQuick,
      asks: ['deposit', 'restriction'],
      act(account) {
        if (!isQuick) return navigate('trade', { SellBuy: cmd, symbolName: currentSymbol });
        return lots && openOrder(account, { cmd, symbol: currentSymbol, lots });
      },
    });
  }

  const state = isBusy ? 'paused' : 'ready';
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
          onPress={() => trade(side)}
          className="flex-1"
        />
      ))}
    </View>
  );
}
