import { useEffect, useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { covered } from '@/platform/covered';

import { useTurning } from './useTurning';

interface CarouselProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string | number;
  renderItem: (item: Item) => ReactElement;
  width: number;
  height: number;
  /** Milliseconds after which the next page comes by itself; without them only the user turns. */
  turnsAfter?: number;
  /** A single page has no dots unless told otherwise. */
  alwaysHasDots?: boolean;
}

/** Pages side by side, one at a time, with a dot for each. Draws nothing without pages. */
export function Carousel<Item>({
  items,
  keyOf,
  renderItem,
  width,
  height,
  turnsAfter,
  alwaysHasDots = false,
}: CarouselProps<Item>) {
  const count = items.length;
  const [chosen, setPage] = useState(0);
  const page = Math.max(Math.min(chosen, count - 1), 0);
  const { swipe, trackStyle, isTouched } = useTurning({ page, count, width, onTurn: setPage });

  const isStill = useReducedMotion();
  const isInFront = useScreenFocus();
  const turnsItself = count > 1 && !isTouched && !isStill && isInFront;
  useEffect(() => {
    if (!turnsAfter || !turnsItself) return;
    const timer = setTimeout(() => setPage((page + 1) % count), turnsAfter);
    return () => clearTimeout(timer);
  }, [turnsAfter, turnsItself, page, count]);

  if (count === 0) return null;
  return (
    <View style={{ width }}>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View collapsable={false} className="overflow-hidden" style={{ height }}>
          <Animated.View
            testID="pages"
            className="flex-row"
            style={[{ width: width * count }, trackStyle]}
          >
            {items.map((item, index) => (
              <View key={keyOf(item)} style={{ width, height }} {...covered(index !== page)}>
                {renderItem(item)}
              </View>
            ))}
          </Animated.View>
        </View>
      </GestureDetector>
      {(count > 1 || alwaysHasDots) && (
        <View role="tablist" className="h-5 flex-row items-center justify-center">
          {items.map((item, index) => (
            <ChoicePressable
              key={keyOf(item)}
              role="tab"
              aria-label={`${index + 1} / ${count}`}
              aria-selected={index === page}
              onPress={() => setPage(index)}
              hitSlop={{ top: 12, bottom: 12 }}
              className="h-5 items-center justify-center px-1"
            >
              <View
                className={cn(
                  'h-1.5 rounded-full',
                  index === page ? 'w-4 bg-primary-950' : 'w-1.5 bg-background-300',
                )}
              />
            </ChoicePressable>
          ))}
        </View>
      )}
    </View>
  );
}
