/*
 * Draws a small pill with a number, whose colours follow whether its tab is active.
 */
import { Text, View } from 'react-native';
import type { ClassNameValue } from 'tailwind-merge';

import { cn } from '@/components/ui/cn';

interface TabBadgeProps {
  count: number;
  isActive: boolean;
  className?: ClassNameValue;
}

/** How many entries wait behind a tab. */
export function TabBadge({ count, isActive, className }: TabBadgeProps) {
  // A count of 99 is shown as it is, and 100 becomes "99+". A 0 is drawn too, so leaving it out is
  // up to the caller.
  return (
    <View
      className={cn(
        'ms-1 h-3 min-w-3 items-center justify-center rounded-full px-0.5',
        isActive ? 'bg-background-950' : 'bg-background-200',
        className,
      )}
    >
      <Text
        allowFontScaling={false}
        className={cn('text-[8px] leading-[8px]', isActive ? 'text-text-0' : 'text-text-500')}
      >
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}
