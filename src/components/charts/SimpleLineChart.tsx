import { Chart } from './Chart';
import { generateSimpleLineOption, type SimpleLinePoint } from './simpleLineOption';

const NO_POINTS: readonly SimpleLinePoint[] = [];

interface SimpleLineChartProps {
  chartData?: readonly SimpleLinePoint[];
  width?: number;
  height?: number;
  /** Accepted for its callers: gains are always green and losses red. */
  lineColor?: string;
  areaColor?: string;
}

/** A curve of profits without axes, for the rows of a list. */
export function SimpleLineChart({
  chartData = NO_POINTS,
  width = 170,
  height = 54,
}: SimpleLineChartProps) {
  const option = generateSimpleLineOption(chartData);
  return <Chart option={option} width={width} height={height} takesTouches={false} />;
}
