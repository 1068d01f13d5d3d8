import { useState, type ReactNode } from 'react';
import { Pressable } from 'react-native';

import { ChartTouches } from '@/components/charts/Chart';

/** Lets a page scroll over its chart, until a tap has the chart show its figures. Another one ends that. */
export function TogglePointerEventsWrapper({ children }: { children: ReactNode }) {
  const [takesTouches, setTakesTouches] = useState(false);
  return (
    // The chart speaks for itself, and says all that a touch would show.
    <Pressable accessible={false} tabIndex={-1} onPress={() => setTakesTouches((takes) => !takes)}>
      {/* On an iPhone a tap that the chart took would never end the press around it. */}
      <ChartTouches value={takesTouches && 'drags'}>{children}</ChartTouches>
    </Pressable>
  );
}
