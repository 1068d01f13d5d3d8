import { useState } from 'react';
import { View } from 'react-native';

import { PAGE_SOURCE } from '@/core/trading/constants';
import type { SymbolInfo } from '@/core/trading/types';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { SymbolSearch } from '@/shared/symbols/SymbolSearch';
import { useAppSelector } from '@/store/hooks';
import { selectTradeEnabled } from '@/store/slice/AppReviewConfigSlice';

import { KLineChartView } from '../chart/KLineChartView';
import { DEFAULT_PERIOD, KLINE_PERIODS } from '../chart/periods';

import { BaseInfo, LandscapeInfo } from './BaseInfo';
import { QuickTrade } from './QuickTrade';
import { SellBuyBiLi } from './SellBuyBiLi';
import { TradeGuide } from './TradeGuide';
import type { FirstTradeGuide } from './useFirstTradeGuide';

interface MarketRouteProps {
  /** Another symbol needs another view: give it a key. */
  currentSymbol: string;
  info: SymbolInfo | undefined;
  description: string | undefined;
  digits: number;
  /** The period to begin with. */
  minutes: number | undefined;
  tradeAllowed: boolean;
  isLandscape: boolean;
  onFullScreen: () => void;
  guide: FirstTradeGuide;
}

/** A symbol's live price, its chart, and the buttons to trade it. */
export function MarketRoute(props: MarketRouteProps) {
  const { currentSymbol, info, digits, tradeAllowed, isLandscape, onFullScreen, guide } = props;
  const tradeEnabled = useAppSelector(selectTradeEnabled);
  const [minutes, setMinutes] = useState<number>(
    () => KLINE_PERIODS.find(({ value }) => value === props.minutes)?.value ?? DEFAULT_PERIOD,
  );
  const [isSearching, setIsSearching] = useState(false);
  // The strip makes room for a wide chart, and comes back with what was typed there.
  const [lots, setLots] = useState<number | ''>();
  const symbol = { symbol: currentSymbol, digits, info };
  return (
    <>
      <KeyboardAwareScrollView
        bottomOffset={12}
        // A page that fits would follow the finger that moves over the candles.
        alwaysBounceVertical={false}
        contentContainerStyle={{ flexGrow: 1 }}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      >
        {isLandscape ? (
          <LandscapeInfo {...symbol} onLeave={onFullScreen} />
        ) : (
          <BaseInfo
            {...symbol}
            description={props.description}
            onSearch={() => setIsSearching(true)}
          />
        )}
        <View className={isLandscape ? 'flex-1' : 'min-h-45 flex-1'}>
          <KLineChartView
            currentSymbol={currentSymbol}
            digits={digits}
            minutes={minutes}
            isLandscape={isLandscape}
            onFullScreen={onFullScreen}
            onPeriod={setMinutes}
          />
          {!isLandscape && (
            <View pointerEvents="box-none" className="absolute inset-x-0 top-7 bottom-0">
              <TradeGuide guide={guide} step={2} />
            </View>
          )}
        </View>
        {!isLandscape && (
          <>
            <SellBuyBiLi />
            {tradeEnabled && (
              <QuickTrade
                currentSymbol={currentSymbol}
                digits={digits}
                info={info}
                tradeAllowed={tradeAllowed}
                entered={lots}
                onEnter={setLots}
              />
            )}
          </>
        )}
      </KeyboardAwareScrollView>
      <SymbolSearch
        isOpen={isSearching}
        onClose={() => setIsSearching(false)}
        pageSource={PAGE_SOURCE.QUOTECHAT}
        klineDate={KLINE_PERIODS.filter(({ value }) => value === minutes)}
      />
    </>
  );
}
