import { useState } from 'react';
import type { View, ViewProps } from 'react-native';

interface ValueProps extends ViewProps {
  ref: (value: View | null) => void;
}

/**
 * For values at the feet of columns, whose labels take one line or more: each value gets the room of the
 * highest, so that all begin on one line.
 */
export function useEvenStarts(): (column: number) => ValueProps {
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({});
  const highest = Math.max(0, ...Object.values(heights));
  return (column) => {
    const take = (height: number) =>
      setHeights((known) => (known[column] === height ? known : { ...known, [column]: height }));
    return {
      // Layout events come after the first paint, and the value would jump.
      ref: (value) => value?.measure((_x, _y, _width, height) => take(height)),
      style: { marginBottom: highest - (heights[column] ?? highest) },
      onLayout: ({ nativeEvent }) => take(nativeEvent.layout.height),
    };
  };
}
