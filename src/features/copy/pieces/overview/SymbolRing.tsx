import { Text, useWindowDimensions, View } from 'react-native';

import { DonutChart } from '@/components/charts/DonutChart';
import { sliceColors, slicesOf } from '@/components/charts/donutOption';
import { useColors } from '@/components/theme/ColorMode';
import type { Numeric } from '@/core/trading/types';

const SIZE = 180;
/** What the page and the card leave free, and the legend takes. */
const BESIDE = 216;

interface SymbolRingProps {
  title: string;
  /** What is counted in the middle. */
  unit: string;
  /** In percent. */
  shares: readonly { symbol?: string; share?: Numeric }[];
}

/** How much of the trading goes to each symbol. */
export function SymbolRing({ title, unit, shares }: SymbolRingProps) {
  const size = Math.min(SIZE, useWindowDimensions().width - BESIDE);
  const chartData = shares.map(({ symbol = '', share = 0 }) => ({
    label: symbol,
    value: String(share),
    currency: '%',
  }));
  const slices = slicesOf(chartData);
  const palette = sliceColors({ chartData }, useColors());
  return (
    <View className="flex-row items-center justify-between gap-3">
      <DonutChart
        width={slices.length > 0 ? size : undefined}
        height={size}
        chartData={chartData}
        legend={false}
        seriesOptions={{ name: title, radius: [size * 0.3, size * 0.48], padAngle: 0 }}
      >
        <Text className="text-lg font-semibold text-text-950">{slices.length}</Text>
        <Text className="text-xs text-text-700">{unit}</Text>
      </DonutChart>
      <View className="shrink gap-2">
        {slices.map(({ label, value }, index) => (
          <View key={index} className="flex-row items-center gap-1.5">
            <View className="size-3 rounded-full" style={{ backgroundColor: palette[index] }} />
            <Text className="w-19 text-xs text-text-700">{label}</Text>
            <Text className="min-w-10 text-end text-xs text-text-700">{value}%</Text>
          </View>
        ))}
      </View>
    </View>
  );
}
