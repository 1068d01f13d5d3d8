import { useEffect, useEffectEvent, useRef } from 'react';
import {
  Platform,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
} from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { useLatest } from '@/core/hooks/useLatest';

/** A wheel that has not moved for so long has come to rest. */
const REST_MS = 80;

interface WheelMotion {
  count: number;
  rowHeight: number;
  selectedIndex: number;
  onSelect: (index: number) => void;
}

/** Turns a wheel to the chosen item, and tells the one at which it comes to rest. */
export function useWheel({ count, rowHeight, selectedIndex, onSelect }: WheelMotion) {
  const scroller = useRef<ScrollView>(null);
  const offset = useSharedValue(selectedIndex * rowHeight);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isHeld = useRef(false);
  /** Where the wheel stands, or is on its way to. */
  const aim = useRef(selectedIndex);

  const turnTo = (index: number, animated: boolean) => {
    aim.current = index;
    scroller.current?.scrollTo({ y: index * rowHeight, animated });
  };

  const follow = useEffectEvent(() => {
    if (aim.current !== selectedIndex) turnTo(selectedIndex, false);
  });
  useEffect(() => follow(), [selectedIndex]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const settleRef = useLatest((y: number) => {
    const index = Math.min(Math.max(Math.round(y / rowHeight), 0), count - 1);
    aim.current = index;
    if (index !== selectedIndex) onSelect(index);
    // A finger that stops a phone's wheel can leave it between two items. Browsers see to it themselves.
    const isBetween = Math.abs(y - index * rowHeight) > 1;
    if (isBetween && !isHeld.current && Platform.OS !== 'web') turnTo(index, true);
  });

  return {
    offset,
    choose(index: number): void {
      if (index < 0 || index >= count) return;
      turnTo(index, true);
      if (index !== selectedIndex) onSelect(index);
    },
    scrolling: {
      ref: scroller,
      snapToInterval: rowHeight,
      decelerationRate: 'fast',
      scrollEventThrottle: 16,
      contentOffset: { x: 0, y: selectedIndex * rowHeight },
      onContentSizeChange: () => turnTo(selectedIndex, false),
      onScrollBeginDrag: () => void (isHeld.current = true),
      onScrollEndDrag: () => void (isHeld.current = false),
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { y } = nativeEvent.contentOffset;
        offset.set(y);
        clearTimeout(rest.current);
        rest.current = setTimeout(() => settleRef.current(y), REST_MS);
      },
    },
  } as const;
}
