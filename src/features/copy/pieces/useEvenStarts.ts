import { useState } from 'react';
import type { ViewProps } from 'react-native';

/**
 * For values at the feet of columns, whose labels take one line or more: each value gets the room of the
 * highest, so that all begin on one line.
 */
export function useEvenStarts(): (column: number) => ViewProps {
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({});
  const highest = Math.max(0, ...Object.values(heights));
  return (column) => ({
    style: { marginBottom: highest - (heights[column] ?? highest) },
    onLayout: ({ nativeEvent: { layout } }) =>
      setHeights((known) =>
        known[column] === layout.height ? known : { ...known, [column]: layout.height },
      ),
  });
}
