import { createContext, lazy, Suspense, use } from 'react';
import { View } from 'react-native';

import type { ChartInstance, ChartOption } from './engine';

export interface ChartProps {
  option: ChartOption;
  width: number;
  height: number;
  /** What a screen reader says in place of the picture. */
  label?: string;
  /**
   * Without it, touches reach what lies below: the scrolling page, or the row that holds the chart.
   * Where it takes drags alone, taps still do.
   */
  takesTouches?: boolean | 'drags';
  /** Told of every new instance once it has its option. An instance lives until the option changes. */
  onReady?: (chart: ChartInstance) => void;
}

/** Whether the charts within may take touches. */
export const ChartTouches = createContext<boolean | 'drags'>(true);

// The engine is large, and most sessions start on a screen without charts.
const ChartSurface = lazy(() => import('./ChartSurface'));

/** Draws an option object of ECharts. */
export function Chart({ label, ...surface }: ChartProps) {
  const { width, height } = surface;
  const takesTouches = surface.takesTouches !== false && use(ChartTouches);
  return (
    <View
      accessible={!!label}
      role={label ? 'img' : undefined}
      aria-label={label}
      pointerEvents={takesTouches ? 'auto' : 'none'}
      // Axes run from left to right in every language, and so do their labels.
      style={{ width, height, direction: 'ltr' }}
    >
      <Suspense fallback={null}>
        <ChartSurface {...surface} takesTouches={takesTouches} />
      </Suspense>
    </View>
  );
}
