import { formatCurrency } from '@/core/format/number';

import type { ChartOption } from './engine';
import { fadingDown, formatEnglishNumber, tooltipOf, withUnit, type ColorTable } from './look';
import { pickEvenly } from './pickEvenly';

export interface LinePoint {
  label: string;
  value: number;
  /** The point's time in milliseconds, on a time axis. */
  xValue?: number;
  /** Stands in the tooltip in place of the label. */
  tooltipDate?: string;
}

export interface LineOptionProps {
  chartData?: readonly LinePoint[];
  showTooltip?: boolean;
  lineColor?: string;
  areaColor?: string;
  lineWidth?: number;
  /** The value as the tooltip shows it. */
  valueFormatter?: (value: number) => string;
  /** False leaves the labels below the plot to `getDisplayLabels`. */
  xLableShow?: boolean;
  yAxisIntegerOnly?: boolean;
  /** Puts the tooltip on the app's main colour. */
  setBgColor?: boolean;
  /** Follows the value in the tooltip. */
  currency?: string;
  xAxisType?: 'category' | 'time';
  xAxisLabelFormatter?: (value: string | number) => string;
  xAxisLabelRotate?: number;
  /** Marks the point under the finger with a dashed line. */
  showVerticalDashedPointer?: boolean;
}

/** Gives a colour another opacity; a colour by name keeps its own. */
export function addAlphaToColor(color: string, alpha: number): string {
  const hex = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color);
  const channels = hex
    ? hex.slice(1).map((pair) => parseInt(pair, 16))
    : /^rgba?\(([^,]+),([^,]+),([^,)]+)/.exec(color)?.slice(1).map(Number);
  return channels ? `rgba(${channels.join(', ')}, ${alpha})` : color;
}

/** The labels that stand below the plot: at most `maxLabels`, cut at the first blank. */
export const getDisplayLabels = (points: readonly LinePoint[], maxLabels: number): string[] =>
  pickEvenly(points, maxLabels).map(({ label }) => label.split(' ', 1)[0] ?? '');

export function generateLineOption(props: LineOptionProps, colors: ColorTable): ChartOption {
  const {
    chartData = [],
    showTooltip = true,
    lineColor = colors.primary500,
    areaColor = colors.primary500,
    lineWidth = 3,
    valueFormatter = formatCurrency,
    xLableShow = true,
    yAxisIntegerOnly = false,
    setBgColor = false,
    currency,
    xAxisType = 'category',
    xAxisLabelFormatter,
    xAxisLabelRotate = 0,
    showVerticalDashedPointer = false,
  } = props;
  const isTime = xAxisType === 'time';
  const labelLook = { color: colors.text700, fontSize: 10 };

  const describe = (index: number): string => {
    const { tooltipDate, label = '', value = 0 } = chartData[index] ?? {};
    return `${tooltipDate || label}\n${withUnit(valueFormatter(value), currency)}`;
  };

  return {
    grid: { top: '5%', bottom: '10%', left: '5%', right: '5%' },
    xAxis: {
      type: xAxisType,
      ...(!isTime && { data: chartData.map(({ label }) => label) }),
      axisTick: { show: false },
      axisLine: { show: false },
      axisLabel: {
        ...labelLook,
        show: xLableShow,
        formatter: xAxisLabelFormatter,
        rotate: xAxisLabelRotate,
        // The engine's own choice of days bunches them up where a month begins.
        ...(isTime && { customValues: pickEvenly(chartData, 7).map(({ xValue }) => xValue) }),
      },
    } as ChartOption['xAxis'],
    yAxis: {
      type: 'value',
      axisLine: { show: false },
      axisTick: { show: false },
      splitLine: { lineStyle: { type: 'dashed', color: colors.border50 } },
      axisLabel: {
        ...labelLook,
        formatter: (value: number) => {
          if (!yAxisIntegerOnly) return formatEnglishNumber(value);
          return Number.isInteger(value) ? String(value) : '';
        },
      },
    },
    series: [
      {
        type: 'line',
        data: isTime
          ? chartData.map(({ xValue = 0, value }) => [xValue, value])
          : chartData.map(({ value }) => value),
        smooth: true,
        // One point makes no line.
        showSymbol: isTime || chartData.length === 1,
        symbol: 'circle',
        symbolSize: 6,
        itemStyle: { color: lineColor },
        lineStyle: { color: lineColor, width: lineWidth },
        areaStyle: fadingDown(
          { offset: 0, color: addAlphaToColor(areaColor, 0.4) },
          { offset: 0.5, color: addAlphaToColor(areaColor, 0.2) },
          { offset: 1, color: addAlphaToColor(areaColor, 0.1) },
        ),
      },
    ],
    ...(showTooltip && {
      tooltip: {
        ...tooltipOf(colors, describe, setBgColor ? colors.primary950 : undefined),
        trigger: !isTime || showVerticalDashedPointer ? 'axis' : 'item',
        ...(showVerticalDashedPointer && {
          axisPointer: {
            type: 'line',
            snap: true,
            lineStyle: { type: 'dashed', width: 1, color: colors.text500 },
          },
        }),
      },
    }),
  };
}
