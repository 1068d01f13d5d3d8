import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { SubtractPlus } from '@/components/forms/DecimalStepper';
import { formatAmount } from '@/core/trading/format';
import { getBuySellType } from '@/core/trading/orderTexts';
import { calcPoint } from '@/core/trading/stops';
import { store } from '@/store';
import { selectMarketDataBySymbol } from '@/store/slice/MarketDataSlice';
import type { RootState } from '@/store/types';
import { useLiveSelector } from '@/store/useLiveSelector';

import { ChangeSheet } from './ChangeSheet';
import { readBasis } from './levelBasis';
import { LevelFields } from './LevelFields';
import { findLevelChange } from './levels';
import type { OneOrderProps } from './orderSheets';
import { isPendingPrice, movePendingPrice, pendingBound, sideOfBound } from './pendingPrice';
import { PointButtons } from './PointButtons';
import { useTradeAllowed } from './tradeAllowed';
import { UnitBox } from './UnitBox';
import { useOrderChange } from './useOrderChange';
import { useOrderDigits } from './useOrderDigits';
import { useSymbolInfo } from './useSymbolInfo';

/** Changes the price and the levels of a pending order. */
export function PendingModifySheet(sheet: OneOrderProps<'changePending'>) {
  const { order, source } = sheet;
  const { SYMBOL, CMD, OPEN_PRICE } = order;
  const { t } = useTranslation('order', { keyPrefix: 'targetProfit' });
  const tradeAllowed = useTradeAllowed();
  const info = useSymbolInfo(SYMBOL);
  const digits = useOrderDigits(order, source, info);
  const stopLevel = Number(info?.stop_level) || 0;

  const selectBound = (state: RootState) =>
    pendingBound(CMD, selectMarketDataBySymbol(SYMBOL, source)(state), { digits, stopLevel });
  const bound = useLiveSelector(selectBound);
  const rules = { symbol: SYMBOL, source, side: getBuySellType(CMD), digits, stopLevel };

  const { values, set, isBusy, submit } = useOrderChange(
    sheet,
    ({ price = OPEN_PRICE, ...levels }) => {
      if (!isPendingPrice(CMD, price, selectBound(store.getState()))) return 'price';
      const isMoved = Number(price) !== Number(OPEN_PRICE);
      const basis = readBasis({ ...rules, pendingPrice: price });
      const change = findLevelChange(levels, order, basis, isMoved);
      return typeof change === 'string' ? change : { ...(isMoved && { price }), ...change };
    },
  );
  const { price = OPEN_PRICE } = values;

  const side = sideOfBound(CMD);
  const distances = {
    10: t('quickSet.tenPoints'),
    100: t('quickSet.hundredPoints'),
    500: t('quickSet.fiveHundredPoints'),
  };
  return (
    <ChangeSheet
      sheet={sheet}
      button={{ text: t('confirm'), isBusy, isDisabled: !tradeAllowed, onPress: submit }}
    >
      <View className="mx-3 mt-3 gap-1.5 rounded-lg bg-background-50 p-3">
        <View className="flex-row gap-2">
          <View className="flex-1">
            <SubtractPlus
              aria-label={t('price')}
              value={price}
              digits={digits}
              step={calcPoint(digits)}
              onChange={(price) => set({ price })}
            />
          </View>
          <UnitBox text={t('price')} />
        </View>
        <PointButtons
          hint={`${side} ${formatAmount(bound, digits)}`}
          current={formatAmount(price, digits)}
          textOf={(points) => `${side === '>' ? '+' : '-'} ${distances[points]}`}
          onPress={(points) =>
            set({ price: movePendingPrice(CMD, price || OPEN_PRICE, points, digits) })
          }
        />
      </View>
      <View className="mx-3 mt-3 rounded-lg bg-background-50 p-3">
        <LevelFields
          levels={values}
          onChange={set}
          rules={{ ...rules, pendingPrice: price }}
          order={order}
        />
      </View>
    </ChangeSheet>
  );
}
