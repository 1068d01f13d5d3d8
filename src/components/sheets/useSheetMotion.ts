import { useEffect, useEffectEvent, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { dropClick } from '@/platform/dropClick';

const ENTER = { duration: 300, easing: Easing.out(Easing.cubic) };
const LEAVE = { duration: 200, easing: Easing.out(Easing.quad) };

/** Points that a finger moves before the sheet follows, so that presses stay presses. */
const SLOP = 8;
/** Letting go closes the sheet beyond this part of its height, or when the finger is this fast. */
const FAR = 0.35;
const FAST = 700;

interface MotionOptions {
  isOpen: boolean;
  /** How often the user asked to close the sheet. One that its owner keeps open goes back up. */
  dismissals: number;
  onDismiss: () => void;
  onLeft: () => void;
}

/** Moves a panel that rests at the bottom of the window: up as it opens, down as it closes, and with the finger. */
export function useSheetMotion({ isOpen, dismissals, onDismiss, onLeft }: MotionOptions) {
  const windowHeight = useSafeAreaFrame().height;
  const [isMeasured, setIsMeasured] = useState(false);
  const height = useSharedValue(windowHeight);
  /** How far the panel stands below its resting place. */
  const offset = useSharedValue(windowHeight);
  const offsetAtStart = useSharedValue(0);
  const isDragged = useSharedValue(false);

  const leave = useEffectEvent(() => onLeft());
  useEffect(() => {
    if (isMeasured && isOpen) {
      offset.set(withTiming(0, ENTER));
    } else if (isMeasured) {
      offset.set(
        withTiming(height.get(), LEAVE, (isFinished) => {
          if (isFinished) scheduleOnRN(leave);
        }),
      );
    } else if (!isOpen) {
      leave();
    }
  }, [isOpen, isMeasured, dismissals, height, offset]);

  function setHeight(next: number) {
    height.set(next);
    if (isMeasured) return;
    offset.set(next);
    setIsMeasured(true);
  }

  /** A drag downwards moves the panel. A scrolling child leaves it alone unless it stands at its top. */
  const drag = (scrolled?: SharedValue<number>) =>
    Gesture.Pan()
      .activeOffsetY(SLOP)
      .failOffsetY(-SLOP)
      .failOffsetX([-2 * SLOP, 2 * SLOP])
      .onStart(() => {
        isDragged.set(!scrolled || scrolled.get() <= 0);
        scheduleOnRN(dropClick);
        offsetAtStart.set(offset.get() - SLOP);
      })
      .onUpdate(({ translationY }) => {
        if (isDragged.get()) offset.set(Math.max(0, offsetAtStart.get() + translationY));
      })
      .onEnd(({ velocityY }) => {
        if (!isDragged.get()) return;
        isDragged.set(false);
        if (offset.get() > height.get() * FAR || velocityY > FAST) {
          offset.set(withTiming(height.get(), LEAVE));
          scheduleOnRN(onDismiss);
        } else {
          offset.set(withTiming(0, ENTER));
        }
      });

  const panelStyle = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  const backdropStyle = useAnimatedStyle(() => ({
    opacity: Math.max(0, 1 - offset.get() / height.get()),
  }));

  return { setHeight, drag, isDragged, panelStyle, backdropStyle };
}
