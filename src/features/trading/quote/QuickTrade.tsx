import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { SubtractPlus } from '@/components/forms/DecimalStepper';
import { TRADE_MODE } from '@/core/trading/constants';
import { lotDigits } from '@/core/trading/lots';
import type { SymbolInfo } from '@/core/trading/types';
import { useMarketTime } from '@/core/trading/useMarketTime';
import { NextPress } from '@/platform/keyboard';
import { LotsText } from '@/shared/orders/UnitBox';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountLoginId,
  selectAccountServerOffsetSeconds,
  selectTradeMode,
} from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { firstLots, isAllowedSize, lotLimits } from '../order/lots';

import { MarketTimeBottomSheet } from './MarketTimeBottomSheet';
import { SellBuyBtn } from './SellBuyBtn';

interface QuickTradeProps {
  currentSymbol: string;
  digits: number;
  info: SymbolInfo | undefined;
  tradeAllowed: boolean;
  /** The lots, once the member has changed them; "" while none that are allowed are entered. */
  entered: number | '' | undefined;
  onEnter: (lots: number | '') => void;
}

/** The strip under the chart that trades, or tells when trading begins again. */
export function QuickTrade(props: QuickTradeProps) {
  const { currentSymbol, digits, info, tradeAllowed, entered, onEnter } = props;
  const { t } = useTranslation('trade');
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const hasAccount = Number(useAppSelector(selectAccountLoginId)) !== 0;
  const isQuick = useAppSelector(selectTradeMode) === TRADE_MODE.QUICK;
  const offset = useAppSelector(selectAccountServerOffsetSeconds);
  const { isMarketClosed, countdown, marketOpenTime } = useMarketTime(info?.sessions_quote, offset);

  const limits = info && lotLimits(info);
  const lots = entered ?? (limits ? firstLots(limits) : '');
  const isAllowed = limits && isAllowedSize(lots, limits);

  if (isMarketClosed)
    return (
      <MarketTimeBottomSheet
        isMarketClosed={isMarketClosed}
        countdown={countdown}
        marketOpenTime={marketOpenTime}
      />
    );
  return (
    <View className="gap-2 border-t border-border-100 px-3 py-2">
      {isLoggedIn && hasAccount && isQuick && limits && (
        <View className="flex-row items-center gap-2">
          <SubtractPlus
            value={lots}
            {...limits}
            digits={lotDigits(limits.step)}
            hasError={!isAllowed}
            onChange={onEnter}
            aria-label={t('lots')}
            className="flex-1"
          />
          <LotsText />
        </View>
      )}
      <NextPress>
        <SellBuyBtn
          currentSymbol={currentSymbol}
          digits={digits}
          lots={isAllowed ? lots : ''}
          tradeAllowed={tradeAllowed}
        />
      </NextPress>
    </View>
  );
}
