import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

type Key = string | number;

const widthOf = ({ nativeEvent }: LayoutChangeEvent): number => nativeEvent.layout.width;

/** Measures a strip and its tabs, to bring a tab to the middle as far as the strip scrolls. */
export function useTabCentring() {
  const strip = useRef<ScrollView>(null);
  const stripWidth = useRef(0);
  const tabWidths = useRef(new Map<Key, number>());
  return {
    strip,
    measureStrip: (event: LayoutChangeEvent): void => {
      stripWidth.current = widthOf(event);
    },
    measureTab: (key: Key, event: LayoutChangeEvent): void =>
      void tabWidths.current.set(key, widthOf(event)),
    centre(keys: Key[], index: number): void {
      const widths = keys.map((key) => tabWidths.current.get(key) ?? 0);
      const before = widths.slice(0, index).reduce((sum, width) => sum + width, 0);
      const middle = before + (widths[index] ?? 0) / 2;
      strip.current?.scrollTo({ x: Math.max(0, middle - stripWidth.current / 2), animated: true });
    },
  };
}
