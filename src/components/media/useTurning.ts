import { useEffect, useState } from 'react';
import { I18nManager } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { dropClick } from '@/platform/dropClick';

const TURN = { duration: 300 };
/** Letting go turns the page beyond this part of its width, or when the finger is this fast. */
const FAR = 0.3;
const FAST = 500;
/** Points that a finger moves before the pages follow, so that presses stay presses. */
const SLOP = 10;
/** How far the first and the last page give way, in pages. */
const GIVE = 0.12;

interface TurningOptions {
  page: number;
  count: number;
  width: number;
  onTurn: (page: number) => void;
}

/** Moves a row of pages to the current one, and with the finger. */
export function useTurning({ page, count, width, onTurn }: TurningOptions) {
  const [isTouched, setTouched] = useState(false);
  /** In pages from the first. */
  const position = useSharedValue(page);
  const start = useSharedValue(0);
  const forwards = I18nManager.isRTL ? 1 : -1;

  useEffect(() => position.set(withTiming(page, TURN)), [page, position]);

  const swipe = Gesture.Pan()
    .withTestId('carousel')
    .enabled(count > 1)
    .maxPointers(1)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onBegin(() => scheduleOnRN(setTouched, true))
    .onStart(() => {
      start.set(position.get());
      scheduleOnRN(dropClick);
    })
    .onUpdate(({ translationX }) => {
      const wanted = start.get() + (forwards * translationX) / width;
      position.set(Math.min(Math.max(wanted, -GIVE), count - 1 + GIVE));
    })
    .onEnd(({ translationX, velocityX }) => {
      const moved = (forwards * translationX) / width;
      const speed = forwards * velocityX;
      const isFar = Math.abs(moved) > FAR || (Math.abs(speed) > FAST && moved * speed > 0);
      const next = Math.min(Math.max(page + (isFar ? Math.sign(moved) : 0), 0), count - 1);
      position.set(withTiming(next, TURN));
      scheduleOnRN(onTurn, next);
    })
    .onFinalize(() => scheduleOnRN(setTouched, false));

  const trackStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: forwards * position.get() * width }],
  }));
  return { swipe, trackStyle, isTouched };
}
