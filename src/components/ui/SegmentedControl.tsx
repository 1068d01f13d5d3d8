import { Text, View } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';

import { ChoicePressable } from './ChoicePressable';
import { cn } from './cn';
import { Spinner } from './Spinner';

interface SegmentedControlProps {
  values: readonly string[];
  selectedIndex: number;
  onChange: (index: number) => void;
  /** Called for the segment that is selected already. */
  onReselect?: () => void;
  /** The segment whose opening has to wait; it shows that in place of its text. */
  loadingIndex?: number;
  /** A number beside each text; 0 shows none. */
  counts?: readonly number[];
  disabled?: boolean;
  className?: string;
}

export function SegmentedControl({
  values,
  selectedIndex,
  onChange,
  onReselect,
  loadingIndex,
  counts,
  disabled = false,
  className,
}: SegmentedControlProps) {
  const share = 100 / values.length;
  return (
    <View
      role="tablist"
      className={cn('h-11 rounded-lg bg-background-100 p-1', disabled && 'opacity-50', className)}
    >
      <View className="flex-1 flex-row">
        <View className="absolute inset-0 flex-row">
          <View style={{ width: `${selectedIndex * share}%` }} />
          <Animated.View
            layout={LinearTransition.duration(200)}
            className="rounded-md bg-background-0 shadow-sm dark:bg-background-200"
            style={{ width: `${share}%` }}
          />
        </View>
        {values.map((value, index) => {
          const isSelected = index === selectedIndex;
          const count = counts?.[index] ?? 0;
          const isLoading = index === loadingIndex;
          return (
            <ChoicePressable
              key={value}
              role="tab"
              aria-selected={isSelected}
              aria-busy={isLoading}
              aria-label={isLoading ? value : undefined}
              disabled={disabled || isLoading}
              hitSlop={{ top: 4, bottom: 4 }}
              onPress={() => (isSelected ? onReselect?.() : onChange(index))}
              className="flex-1 flex-row items-center justify-center gap-1 px-1"
            >
              {isLoading ? (
                <Spinner size={20} />
              ) : (
                <Text
                  numberOfLines={2}
                  maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
                  adjustsFontSizeToFit
                  minimumFontScale={0.7}
                  className={cn(
                    'whole-letters shrink text-center text-sm leading-4.5',
                    isSelected ? 'font-semibold text-text-950' : 'text-text-700',
                  )}
                >
                  {value}
                </Text>
              )}
              {count > 0 && (
                <Text maxFontSizeMultiplier={CONTROL_TEXT_SCALE} className="text-xs text-text-600">
                  {count}
                </Text>
              )}
            </ChoicePressable>
          );
        })}
      </View>
    </View>
  );
}
