import type { ChartOption, LineSeriesOption } from './engine';
import { fadingDown } from './look';

// These greens and reds are the same in both modes.
const GAIN = '#75ED13';
const LOSS = '#ED4213';
const gain = (alpha: string) => `rgba(117, 237, 19, ${alpha})`;
const loss = (alpha: string) => `rgba(237, 66, 19, ${alpha})`;
const NOTHING = 'rgba(0, 0, 0, 0.00)';

/** Where zero lies in the area between the curve and the axis: 0 at its top, 1 at its bottom. */
function zeroLine(values: readonly number[]): number {
  const low = Math.min(0, ...values);
  const high = Math.max(0, ...values);
  return high === low ? 0 : high / (high - low);
}

/** An area that is green above zero, red below it, and fades towards zero from both sides. */
function areaAroundZero(values: readonly number[]): LineSeriesOption['areaStyle'] {
  const zero = zeroLine(values);
  const stop = (offset: number, color: string) => ({
    offset: Math.min(1, Math.max(0, offset)),
    color,
  });
  return fadingDown(
    stop(0, gain('0.50')),
    stop(zero - 0.0001, gain('0.10')),
    stop(zero, NOTHING),
    stop(zero + 0.0001, loss('0.10')),
    stop(1, loss('0.50')),
  );
}

/** A smooth curve of profits: red up to zero, green from `greenFrom` on. */
export function profitCurve(values: readonly number[], greenFrom: number) {
  return {
    visualMap: {
      type: 'continuous',
      show: false,
      hoverLink: false,
      min: 0,
      max: greenFrom,
      inRange: { color: [LOSS, GAIN] },
    },
    series: {
      type: 'line',
      data: [...values],
      smooth: true,
      // One point makes no line.
      showSymbol: values.length === 1,
      areaStyle: areaAroundZero(values),
    },
  } satisfies ChartOption;
}
