import { useState } from 'react';
import { View } from 'react-native';

import { PAGE_SOURCE } from '@/core/trading/constants';

import { ChartChip } from '../chart/ChartChip';
import { ChartFrame } from '../chart/ChartFrame';
import { DEFAULT_PERIOD, KLINE_PERIODS } from '../chart/periods';
import { useCandleChart } from '../chart/useCandleChart';

interface CompactKLineChartViewProps {
  /** Another symbol needs another view: give it a key. */
  currentSymbol: string;
  digits: number;
}

/** The small chart of the symbol that is about to be traded. */
export function CompactKLineChartView({ currentSymbol, digits }: CompactKLineChartViewProps) {
  const [minutes, setMinutes] = useState<number>(DEFAULT_PERIOD);
  const candles = useCandleChart({
    symbol: currentSymbol,
    digits,
    minutes,
    source: PAGE_SOURCE.TRADE,
    hasSubChart: false,
    onPeriod: setMinutes,
  });
  return (
    <View>
      <View role="radiogroup" className="flex-row">
        {KLINE_PERIODS.map(({ label, value }) => (
          <ChartChip
            key={value}
            text={label}
            isChosen={value === minutes}
            onPress={() => candles.chart.choosePeriod(value)}
            isFramed
            textClassName="text-[10px]"
          />
        ))}
      </View>
      <View className="h-[200px]">
        <ChartFrame {...candles} isCompact />
      </View>
    </View>
  );
}
