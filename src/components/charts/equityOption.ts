import type { ChartOption } from './engine';
import { formatEnglishNumber, tooltipOf, type ColorTable } from './look';
import { profitCurve } from './profitCurve';

export interface EquityPoint {
  label: string;
  /** The server writes some as text. */
  value: number | string;
}

export interface EquityOptionProps {
  chartData: readonly EquityPoint[];
  /** Follows the value in the tooltip. */
  currency?: string;
  /** The labels of the value axis end in "%". */
  showPercentage?: boolean;
  /** The text of the tooltip. */
  customFormatter?: (point: EquityPoint) => string;
}

export function generateEquityOption(props: EquityOptionProps, colors: ColorTable): ChartOption {
  const { chartData, currency = '', showPercentage = false } = props;
  const { customFormatter = ({ label, value }) => `${label}\n${value} ${currency}` } = props;
  const { visualMap, series } = profitCurve(
    chartData.map(({ value }) => Number(value)),
    0.01,
  );
  return {
    grid: { left: 0, top: 40, bottom: 0 },
    xAxis: {
      type: 'category',
      show: false,
      boundaryGap: false,
      data: chartData.map(({ label }) => label),
    },
    yAxis: {
      type: 'value',
      splitNumber: 5,
      minInterval: 1,
      splitLine: { lineStyle: { type: 'dashed', color: colors.border50 } },
      axisLabel: {
        color: colors.text700,
        fontSize: 10,
        formatter: (value: number) => formatEnglishNumber(value) + (showPercentage ? '%' : ''),
      },
    },
    visualMap,
    series: [series],
    tooltip: {
      ...tooltipOf(colors, (index) => {
        const point = chartData[index];
        return point ? customFormatter(point) : '';
      }),
      trigger: 'axis',
    },
  };
}
