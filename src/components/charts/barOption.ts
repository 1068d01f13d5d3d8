import { formatCurrency } from '@/core/format/number';

import type { BarSeriesOption, ChartOption } from './engine';
import { tooltipOf, withUnit, type ColorTable } from './look';

export interface Bar {
  name: string;
  value: number;
}

type AxisOption<Axis> = Partial<Extract<Axis, { type?: unknown }>>;

export interface BarOptionProps {
  chartData: readonly Bar[];
  title?: string;
  showTooltip?: boolean;
  /** The value as the tooltip shows it. */
  valueFormatter?: (value: number) => string;
  /** The colour of a bar of 0. */
  barColor?: string;
  /** These replace the settings of the same name. */
  xAxisOptions?: AxisOption<ChartOption['xAxis']>;
  yAxisOptions?: AxisOption<ChartOption['yAxis']>;
  seriesOptions?: Omit<BarSeriesOption, 'type'>;
  /** Puts zero in the middle of the axis. */
  symmetricZero?: boolean;
  /** Follows the value in the tooltip. */
  currency?: string;
}

/** The width of each bar, by the number of bars. */
export function barWidth(count: number): number {
  if (count <= 7) return 36;
  if (count <= 12) return 31;
  return count <= 15 ? 20 : 8;
}

/** The round figure that an axis from minus to plus it needs to hold every value. */
export function symmetricBound(values: readonly number[]): number {
  const largest = Math.max(...values.map((value) => Math.abs(Number(value) || 0)));
  if (!(largest > 0 && Number.isFinite(largest))) return 1;
  const power = 10 ** Math.floor(Math.log10(largest));
  const step = [1, 2, 2.5, 5].find((candidate) => largest / power <= candidate) ?? 10;
  return power * step;
}

/** "+13%" over the name of the bar. */
function percentLabel({ name, value }: Bar): string {
  const rounded = Math.sign(value) * Math.round(Math.abs(value));
  return `${value > 0 ? '+' : ''}${rounded || 0}%\n${name}`;
}

export function generateBarOption(props: BarOptionProps, colors: ColorTable): ChartOption {
  const { chartData, title, showTooltip = true, valueFormatter = formatCurrency } = props;
  const { barColor = colors.primary500, symmetricZero, currency } = props;
  const bound = symmetricBound(chartData.map(({ value }) => value));

  const colorOf = (value: number): string => {
    if (value > 0) return colors.success500;
    return value < 0 ? colors.error500 : barColor;
  };
  const describe = (index: number): string => {
    const { name = '', value = 0 } = chartData[index] ?? {};
    return `${name}\n${withUnit(valueFormatter(value), currency)}`;
  };

  return {
    ...(title && { title: { text: title, textStyle: { color: colors.text900, fontSize: 16 } } }),
    grid: { top: title ? '15%' : '3%', bottom: '0%', left: '5%', right: '9%' },
    xAxis: {
      type: 'category',
      data: chartData.map(({ name }) => name),
      axisLine: { show: false },
      axisTick: { show: false },
      splitLine: { show: false },
      axisLabel: {
        color: colors.text700,
        lineHeight: 20,
        align: 'center',
        formatter: (_: string, index: number) => {
          const bar = chartData[index];
          return bar ? percentLabel(bar) : '';
        },
      },
      ...props.xAxisOptions,
    } as ChartOption['xAxis'],
    yAxis: {
      type: 'value',
      show: false,
      splitLine: { show: true },
      ...(symmetricZero && { min: -bound, max: bound, interval: bound / 2, splitNumber: 4 }),
      ...props.yAxisOptions,
    } as ChartOption['yAxis'],
    series: [
      {
        type: 'bar',
        name: 'Cost',
        stack: 'Total',
        label: { show: false },
        barWidth: barWidth(chartData.length),
        showBackground: true,
        backgroundStyle: { color: colors.background50 },
        data: chartData.map(({ value }) => ({
          value,
          itemStyle: { color: colorOf(value), borderRadius: 4 },
        })),
        ...props.seriesOptions,
      },
    ],
    ...(showTooltip && {
      tooltip: {
        ...tooltipOf(colors, describe),
        trigger: 'axis',
        axisPointer: { type: 'shadow' },
      },
    }),
  };
}
