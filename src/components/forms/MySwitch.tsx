import { useState } from 'react';
import { I18nManager, Text } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { interpolateColor } from 'react-native-reanimated';

import { useColors } from '@/components/theme/ColorMode';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import { settlesOn } from './switchDrag';

const SIZES = {
  sm: { width: 36, height: 20 },
  base: { width: 44, height: 24 },
  md: { width: 46, height: 26 },
  lg: { width: 56, height: 32 },
};
/** Between the thumb and the edge of its track. */
const INSET = 2;

interface MySwitchProps {
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  disabled?: boolean;
  size?: keyof typeof SIZES;
  /** Stands after the switch. */
  label?: string;
  /** What screen readers call a switch without a label. */
  'aria-label'?: string;
}

/** Is pressed or dragged, and stays over only when its owner passes the new value. */
export function MySwitch({
  value = false,
  onValueChange,
  disabled = false,
  size = 'sm',
  label = '',
  'aria-label': ariaLabel = label,
}: MySwitchProps) {
  const colors = useColors();
  const { width, height } = SIZES[size] ?? SIZES.md;
  const thumb = height - 2 * INSET;
  const travel = width - thumb - 2 * INSET;

  /** How far the thumb is from "off" while a finger holds it. */
  const [held, setHeld] = useState<number>();
  const position = held ?? (value ? travel : 0);
  const forwards = I18nManager.isRTL ? -1 : 1;
  const follow = (distance: number) =>
    Math.min(Math.max((value ? travel : 0) + distance * forwards, 0), travel);

  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    .activeOffsetX([-4, 4])
    .failOffsetY([-10, 10])
    .onUpdate(({ translationX }) => setHeld(follow(translationX)))
    .onEnd(({ translationX, velocityX }) => {
      const next = settlesOn(follow(translationX) / travel, velocityX * forwards);
      if (next !== value) onValueChange?.(next);
    })
    // Browsers take the end of a drag for a press too, which must find the thumb still held.
    .onFinalize(() => setTimeout(() => setHeld(undefined)));

  const transition = { transitionDuration: held === undefined ? 200 : 0 };
  return (
    <GestureDetector gesture={drag}>
      <ChoicePressable
        role="switch"
        aria-checked={value}
        aria-label={ariaLabel}
        disabled={disabled}
        hitSlop={12}
        onPress={() => held === undefined && onValueChange?.(!value)}
        className={cn(
          'flex-row items-center gap-2',
          label !== '' && 'shrink',
          !disabled && 'active:opacity-80',
        )}
      >
        <Animated.View
          className="rtl:-scale-x-100"
          style={{
            width,
            height,
            borderRadius: height / 2,
            opacity: disabled ? 0.4 : 1,
            backgroundColor: interpolateColor(
              position,
              [0, travel],
              [colors.background100, colors.primary950],
            ),
            transitionProperty: 'backgroundColor',
            ...transition,
            // Mirrored as a whole where the text runs from right to left.
            direction: 'ltr',
          }}
        >
          <Animated.View
            style={{
              width: thumb,
              height: thumb,
              borderRadius: thumb / 2,
              marginTop: INSET,
              backgroundColor: '#ffffff',
              // The ring tells it from a track that is as light, in dark mode.
              boxShadow: `0 2px 3px rgba(0, 0, 0, 0.1), 0 0 0 1px ${colors.border300}`,
              transform: [
                { translateX: INSET + position },
                { scale: held === undefined ? 1 : 1.1 },
              ],
              transitionProperty: 'transform',
              ...transition,
            }}
          />
        </Animated.View>
        {!!label && <Text className="shrink text-xs text-text-900">{label}</Text>}
      </ChoicePressable>
    </GestureDetector>
  );
}
