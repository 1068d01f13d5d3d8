import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';

import { useColors } from '@/components/theme/ColorMode';

import type { ChartProps } from './Chart';
import { init, themeOf, type ChartInstance } from './engine';

/** Keeps one instance of the engine, with the latest option, on a surface. */
export function useChartInstance(
  surface: RefObject<unknown>,
  { option, width, height, takesTouches, onReady }: ChartProps,
): RefObject<ChartInstance | null> {
  const instance = useRef<ChartInstance>(null);
  const colors = useColors();
  const ready = useEffectEvent((chart: ChartInstance) => onReady?.(chart));

  useEffect(() => {
    const element = surface.current as HTMLElement;
    const chart = init(element, themeOf(colors), {
      renderer: 'svg',
      width,
      height,
      // Tooltips follow the axis or belong to whole slices: a search around the finger only costs frames.
      useCoarsePointer: false,
    });
    chart.setOption(option, { notMerge: true });
    instance.current = chart;
    ready(chart);
    return () => chart.dispose();
  }, [surface, option, width, height, colors]);

  useEffect(() => {
    // Nobody could close the figures that still stand over the chart.
    if (!takesTouches) instance.current?.dispatchAction({ type: 'hideTip' });
  }, [takesTouches]);

  return instance;
}
