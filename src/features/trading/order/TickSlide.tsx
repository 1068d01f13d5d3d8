import { useEffect, useState } from 'react';
import { I18nManager, Keyboard, Text, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { createFrameTurn } from '@/core/frameTurn';
import type { Numeric } from '@/core/trading/types';

import { slideLots } from './lots';

interface TickSlideProps {
  min_volume: Numeric;
  max_volume: Numeric;
  step_volume: Numeric;
  value: number;
  onValueChange: (lots: number) => void;
}

const TICKS = [25, 50, 75];

/** Points that a finger may slip in a tap. */
const SLIP = 8;

const percent = (part: number) => `${Math.min(Math.max(part, 0), 1) * 100}%` as const;

/** Sets the lots with a finger. The field above serves who cannot see or drag it. */
export function TickSlide({
  min_volume: min,
  max_volume: max,
  step_volume: step,
  value,
  onValueChange,
}: TickSlideProps) {
  const [width, setWidth] = useState(0);
  /** Where the finger is, in lots. */
  const [held, setHeld] = useState<number>();
  const range = Number(max) - Number(min);
  const shown = held ?? value;
  const position = percent(range > 0 ? (shown - Number(min)) / range : 0);

  function move({ x }: { x: number }): void {
    if (width === 0) return;
    const part = Math.min(Math.max(x / width, 0), 1);
    const point = Number(min) + (I18nManager.isRTL ? 1 - part : part) * range;
    setHeld(point);
    onValueChange(slideLots(point, { min, max, step }));
  }
  /**
   * iPhones' number pad is put away by a tap beside the field, which often lands here. Such a tap
   * must set no lots, also when the finger slips a little and so begins a drag.
   */
  const endsTyping = ({ translationX = 0 }: { translationX?: number }): boolean =>
    held === undefined && Math.abs(translationX) < SLIP && Keyboard.isVisible();

  function leave(touch: { x: number; translationX?: number }): void {
    // The page does this for taps that nobody takes; on Android the gesture has taken this one.
    if (endsTyping(touch)) Keyboard.dismiss();
    else move(touch);
  }
  // Each move draws the whole form, and a slow phone would draw them long after the finger.
  const [turn] = useState(createFrameTurn);
  useEffect(() => turn.cancel, [turn]);

  // Drags up and down scroll the page.
  const drag = Gesture.Pan()
    .runOnJS(true)
    .withTestId('lots-drag')
    .activeOffsetX([-4, 4])
    .failOffsetY([-10, 10])
    .onUpdate((touch) => turn.take(() => endsTyping(touch) || move(touch)))
    // A fast finger leaves the slider between two of its moves, or other lots have come since the last one.
    .onEnd((touch, isLetGo) => isLetGo && leave(touch))
    .onFinalize(() => {
      turn.cancel();
      setHeld(undefined);
    });
  const tap = Gesture.Tap()
    .runOnJS(true)
    .withTestId('lots-tap')
    .onEnd((touch) => {
      leave(touch);
      setHeld(undefined);
    });

  return (
    <GestureDetector gesture={Gesture.Race(drag, tap)}>
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        className="h-8 justify-center web:cursor-pointer"
      >
        <View className="h-1 overflow-hidden rounded-full bg-border-200">
          <View className="h-full rounded-full bg-success-500" style={{ width: position }} />
        </View>
        {TICKS.map((tick) => (
          <View
            key={tick}
            className="absolute h-2 w-0.5 -translate-x-px rounded-full bg-border-400 rtl:translate-x-px"
            style={{ start: `${tick}%` }}
          />
        ))}
        <View className="absolute size-0 items-center justify-center" style={{ start: position }}>
          <View className="size-3 items-center justify-center rounded-full bg-success-500">
            <View className="size-1.5 rounded-full bg-background-0" />
          </View>
          {held !== undefined && (
            <View className="absolute bottom-3 w-12 items-center">
              <Text
                allowFontScaling={false}
                className="rounded bg-background-800 px-1.5 py-0.5 text-[10px] text-text-0"
              >
                {`${Math.round((held * 100) / Number(max))}%`}
              </Text>
            </View>
          )}
        </View>
      </View>
    </GestureDetector>
  );
}
