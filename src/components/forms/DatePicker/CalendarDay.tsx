/*
 * Draws one day of the calendar, marked by comparing its text with both ends of the range.
 */
import { Pressable, Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';
import { chosen } from '@/platform/chosen';

interface CalendarDayProps {
  /** Written "YYYY-MM-DD". */
  day: string;
  label: string;
  start: string;
  end: string;
  isToday: boolean;
  isSelectable: boolean;
  onPress: () => void;
}

export function CalendarDay(props: CalendarDayProps) {
  const { day, label, start, end, isToday, isSelectable, onPress } = props;
  const isEdge = day === start || day === end;
  // Nothing sorts before an empty `end`, so a range without its second day marks the start alone.
  const isInside = isEdge || (start < day && day < end);
  // The band joins the days of a longer range, so a single day has none. At either edge it covers
  // only the half of the cell that faces the range.
  const hasBand = isInside && !!end && start !== end;
  // The number shown is cut from the text and loses its leading zero: "2025-05-09" gives 9.
  return (
    <View className="h-11 flex-1 items-center justify-center">
      {hasBand && (
        <View
          className={cn(
            'absolute inset-x-0 inset-y-1 bg-primary-50',
            day === start && 'start-1/2',
            day === end && 'end-1/2',
          )}
        />
      )}
      <Pressable
        role="button"
        aria-label={label}
        {...chosen(isInside)}
        disabled={!isSelectable}
        onPress={onPress}
        hitSlop={4}
        className={cn(
          'size-9 items-center justify-center rounded-full active:opacity-60',
          isToday && 'border border-primary-500',
          isEdge && 'bg-primary-950',
          !isSelectable && 'opacity-30',
        )}
      >
        <Text className={cn('text-sm text-text-900', isEdge && 'font-medium text-text-0')}>
          {Number(day.slice(8))}
        </Text>
      </Pressable>
    </View>
  );
}
