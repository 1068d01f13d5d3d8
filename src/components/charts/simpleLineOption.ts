import type { ChartOption } from './engine';
import { profitCurve } from './profitCurve';

export interface SimpleLinePoint {
  label: string;
  value: number;
}

export function generateSimpleLineOption(points: readonly SimpleLinePoint[]): ChartOption {
  if (points.length === 0) return {};
  const { visualMap, series } = profitCurve(
    points.map(({ value }) => value),
    0.0001,
  );
  return {
    grid: { top: 4, bottom: 4, left: 4, right: 4 },
    xAxis: { type: 'category', show: false, data: points.map(({ label }) => label) },
    yAxis: { type: 'value', show: false },
    visualMap,
    series: [{ ...series, lineStyle: { width: 2 } }],
  };
}
