/*
 * Lays out the quick options as wrapping buttons, each known by its place in `names`.
 */
import { Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { chosen } from '@/platform/chosen';

import { isDatePickerQuickOptionDisabled } from './quickRanges';

interface QuickOptionsProps {
  /** The name of every option, in order. */
  names: readonly string[];
  /** The options to show; all without it. */
  indexes?: readonly number[];
  /**
   * The index of the chosen option; -1 matches no button and so marks none.
   */
  marked: number;
  minDate?: string;
  maxDate?: Date;
  onPress: (index: number) => void;
}

export function QuickOptions({
  names,
  indexes,
  marked,
  minDate,
  maxDate,
  onPress,
}: QuickOptionsProps) {
  return (
    <View className="flex-row flex-wrap gap-2.5">
      {names.map((name, index) => {
        // An option counts as disabled when it begins outside the bounds. One that merely runs
        // past `maxDate` can still be pressed.
        const disabled = isDatePickerQuickOptionDisabled(index, minDate, maxDate);
        // Hidden options are skipped here rather than filtered out beforehand, which would
        // renumber the rest: with `indexes` of [0, 6], the second button shown still has to report
        // 6.
        if (indexes && !indexes.includes(index)) return null;
        return (
          <Pressable
            key={index}
            role="button"
            {...chosen(index === marked)}
            disabled={disabled}
            onPress={() => onPress(index)}
            hitSlop={5}
            className={cn(
              'rounded-lg border border-transparent bg-background-50 px-3 py-1.5',
              disabled ? 'opacity-40' : 'active:opacity-60',
              index === marked && 'border-primary-950',
            )}
          >
            <Text className="text-center text-xs text-text-700">{name}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}
