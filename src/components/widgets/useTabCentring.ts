import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Measures of the tabs may arrive this much after that of the strip. */
const LATE_MEASURES_MS = 80;

/** Keeps the active tab in the middle of its strip, as far as the strip scrolls. */
export function useTabCentring(keys: readonly string[], activeTab: number) {
  const strip = useRef<ScrollView>(null);
  const tabWidths = useRef(new Map<string, number>());
  const [stripWidth, setStripWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);

  const centre = (index: number): void => {
    const widths = keys.map((key) => tabWidths.current.get(key) ?? 0);
    const before = widths.slice(0, index).reduce((sum, width) => sum + width, 0);
    const middle = before + (widths[index] ?? 0) / 2;
    strip.current?.scrollTo({ x: Math.max(0, middle - stripWidth / 2), animated: true });
  };

  const centreActive = useEffectEvent(() => centre(activeTab));
  useEffect(() => {
    // Where the middle is shows only with the strip's width.
    if (stripWidth === 0) return;
    centreActive();
    const late = setTimeout(() => centreActive(), LATE_MEASURES_MS);
    return () => clearTimeout(late);
  }, [activeTab, stripWidth, contentWidth]);

  return {
    centre,
    stripProps: {
      ref: strip,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setStripWidth(nativeEvent.layout.width),
      onContentSizeChange: setContentWidth,
    },
    measureTab: (key: string, { nativeEvent }: LayoutChangeEvent): void =>
      void tabWidths.current.set(key, nativeEvent.layout.width),
  };
}
