import type { ChartOption } from '@/components/charts/engine';
import { tooltipOf, type ColorTable } from '@/components/charts/look';

import type { RebatePoint } from './rebatePoints';

type Names = Record<'direct' | 'indirect', string>;

/** Two lines over the days, whose labels the chart leaves to a `LabelRow` below it. */
export function generateRebateOption(
  points: readonly RebatePoint[],
  colors: ColorTable,
  names: Names,
): ChartOption {
  const line = (key: keyof Names, color: string) => ({
    type: 'line' as const,
    name: names[key],
    data: points.map((point) => point[key]),
    smooth: true,
    symbol: 'circle',
    symbolSize: 6,
    itemStyle: { color },
    lineStyle: { color, width: 2 },
  });
  const describe = (index: number): string => {
    const { label = '', direct = 0, indirect = 0 } = points[index] ?? {};
    return `${label}\n${names.direct}: $ ${direct}\n${names.indirect}: $ ${indirect}`;
  };
  return {
    grid: { top: 40, bottom: 28, left: '2%', right: '4%' },
    legend: { top: 0, left: 'center', icon: 'circle', textStyle: { color: colors.text700 } },
    xAxis: {
      type: 'category',
      data: points.map(({ label }) => label),
      axisTick: { show: false },
      axisLine: { show: false },
      axisLabel: { show: false },
    },
    yAxis: {
      type: 'value',
      minInterval: 1,
      axisLine: { show: false },
      splitLine: { lineStyle: { type: 'dashed', color: colors.border50 } },
      axisLabel: {
        color: colors.text700,
        fontSize: 10,
        formatter: (value: number) => (value < 0 ? '' : String(Math.round(value))),
      },
    },
    series: [line('direct', colors.primary500), line('indirect', colors.success500)],
    tooltip: { ...tooltipOf(colors, describe, colors.primary950), trigger: 'axis' },
  };
}
