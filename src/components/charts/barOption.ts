import { formatCurrency } from '@/core/format/number';

import type { BarSeriesOption, ChartOption } from './engine';
import { tooltipOf, withUnit, type ColorTable } from './look';

export interface Bar {
  name: string;
  /** The server writes some as text. */
  value: number | string;
}

type AxisOption<Axis> = Partial<Extract<Axis, { type?: unknown }>>;

export interface BarOptionProps {
  chartData: readonly Bar[];
  title?: string;
  showTooltip?: boolean;
  /** The value as the tooltip shows it. */
  valueFormatter?: (value: number) => string;
  /** What stands over the name below each bar; an empty text leaves the name alone. */
  labelFormatter?: (value: number) => string;
  /** The colour of a bar of 0. */
  barColor?: string;
  /** The colour of every bar, in place of green for gains and red for losses. */
  barColorRules?: (value: number) => string;
  /** These replace the settings of the same name, those of the labels one by one. */
  xAxisOptions?: AxisOption<ChartOption['xAxis']>;
  yAxisOptions?: AxisOption<ChartOption['yAxis']>;
  seriesOptions?: Omit<BarSeriesOption, 'type'>;
  /** Puts zero in the middle of an axis that ends at a round figure, or exactly at the largest value. */
  symmetricZero?: boolean | 'exact';
  /** Follows the value in the tooltip. */
  currency?: string;
}

/** The width of each bar, by the number of bars. */
export function barWidth(count: number): number {
  if (count <= 7) return 36;
  if (count <= 10) return 31;
  return count <= 15 ? 20 : 8;
}

/** How far an axis from minus to plus it has to reach to hold every value. */
export function symmetricBound(values: readonly number[], isExact = false): number {
  const largest = Math.max(...values.map(Math.abs));
  if (!(largest > 0 && Number.isFinite(largest))) return 1;
  if (isExact) return largest;
  const power = 10 ** Math.floor(Math.log10(largest));
  const step = [1, 2, 2.5, 5].find((candidate) => largest / power <= candidate) ?? 10;
  return power * step;
}

/** 12.6 is "+13%", and "+12.60%" with two decimals. */
export function signedPercent(value: number, decimals = 0): string {
  const size = Math.abs(value).toFixed(decimals);
  const sign = value > 0 ? '+' : '-';
  return `${Number(size) === 0 ? '' : sign}${size}%`;
}

export function generateBarOption(props: BarOptionProps, colors: ColorTable): ChartOption {
  const { chartData, title, showTooltip = true, valueFormatter = formatCurrency } = props;
  const { labelFormatter = signedPercent, symmetricZero, currency } = props;
  const { barColor = colors.primary500, barColorRules, xAxisOptions, yAxisOptions } = props;
  const values = chartData.map(({ value }) => Number(value) || 0);
  const bound = symmetricBound(values, symmetricZero === 'exact');

  const colorOf = (value: number): string => {
    if (barColorRules) return barColorRules(value);
    if (value > 0) return colors.success500;
    return value < 0 ? colors.error500 : barColor;
  };
  const nameOf = (index: number) => chartData[index]?.name ?? '';
  const valueOf = (index: number) => values[index] ?? 0;

  return {
    ...(title && { title: { text: title, textStyle: { color: colors.text900, fontSize: 16 } } }),
    grid: { top: title ? '15%' : '3%', bottom: '0%', left: '5%', right: '9%' },
    xAxis: {
      type: 'category',
      data: chartData.map(({ name }) => name),
      axisLine: { show: false },
      axisTick: { show: false },
      splitLine: { show: false },
      ...xAxisOptions,
      axisLabel: {
        color: colors.text700,
        fontSize: 10,
        lineHeight: 20,
        align: 'center',
        formatter: (_: string, index: number) =>
          [labelFormatter(valueOf(index)), nameOf(index)].filter(Boolean).join('\n'),
        ...xAxisOptions?.axisLabel,
      },
    } as ChartOption['xAxis'],
    yAxis: {
      type: 'value',
      ...(symmetricZero && { min: -bound, max: bound, interval: bound / 2, splitNumber: 4 }),
      ...yAxisOptions,
      // Without its figures the axis keeps its lines across the chart.
      show: true,
      axisLabel: { show: yAxisOptions?.show ?? false, ...yAxisOptions?.axisLabel },
    } as ChartOption['yAxis'],
    series: [
      {
        type: 'bar',
        name: 'Cost',
        stack: 'Total',
        label: { show: false },
        barWidth: barWidth(chartData.length),
        // Narrow phones have no room for that width.
        barMaxWidth: '90%',
        showBackground: true,
        backgroundStyle: { color: colors.background50 },
        data: values.map((value) => ({
          value,
          itemStyle: { color: colorOf(value), borderRadius: 4 },
        })),
        ...props.seriesOptions,
      },
    ],
    ...(showTooltip && {
      tooltip: {
        ...tooltipOf(
          colors,
          (index) => `${nameOf(index)}\n${withUnit(valueFormatter(valueOf(index)), currency)}`,
        ),
        trigger: 'axis',
        axisPointer: { type: values.length > 1 ? 'shadow' : 'none' },
      },
    }),
  };
}
