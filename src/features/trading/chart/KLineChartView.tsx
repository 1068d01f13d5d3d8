import { useState } from 'react';
import { View } from 'react-native';

import {
  MAIN_INDICATORS,
  SUB_INDICATORS,
  type MainIndicator,
  type SubIndicator,
} from '@/core/trading/chartPage';
import { PAGE_SOURCE } from '@/core/trading/constants';

import { ChartFrame } from './ChartFrame';
import { IndicatorBar } from './IndicatorBar';
import { PeriodBar } from './PeriodBar';
import { useCandleChart } from './useCandleChart';

interface KLineChartViewProps {
  /** Another symbol needs another view: give it a key. */
  currentSymbol: string;
  digits: number;
  /** The period of the candles. */
  minutes: number;
  onPeriod: (minutes: number) => void;
  isLandscape: boolean;
  onFullScreen: () => void;
}

/** The large chart of a symbol, with its periods and indicators. */
export function KLineChartView(props: KLineChartViewProps) {
  const { currentSymbol: symbol, digits, minutes, onPeriod, isLandscape, onFullScreen } = props;
  const candles = useCandleChart({
    symbol,
    digits,
    minutes,
    onPeriod,
    source: PAGE_SOURCE.QUOTECHAT,
    hasSubChart: true,
  });
  const { chart } = candles;
  const [main, setMain] = useState<MainIndicator>(MAIN_INDICATORS[0]);
  const [sub, setSub] = useState<SubIndicator>(SUB_INDICATORS[0]);
  return (
    <View className="flex-1">
      <PeriodBar
        minutes={minutes}
        onChoose={chart.choosePeriod}
        isLandscape={isLandscape}
        onFullScreen={onFullScreen}
      />
      <ChartFrame {...candles} />
      <IndicatorBar
        main={main}
        sub={sub}
        isLandscape={isLandscape}
        onChooseMain={(indicator) => {
          setMain(indicator);
          chart.chooseMain(indicator);
        }}
        onChooseSub={(indicator) => {
          setSub(indicator);
          chart.chooseSub(indicator);
        }}
      />
    </View>
  );
}
