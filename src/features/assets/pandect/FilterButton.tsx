import { Pressable, Text } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

interface FilterButtonProps {
  /** What it filters by; screen readers hear it before the choice. */
  name: string;
  /** The choice. */
  text: string;
  onPress: () => void;
  className?: string;
}

/** Shows what a list is narrowed to, and opens the sheet in which that is chosen. */
export const FilterButton = ({ name, text, onPress, className }: FilterButtonProps) => (
  <Pressable
    role="button"
    aria-label={`${name}: ${text}`}
    hitSlop={{ top: 4, bottom: 4 }}
    onPress={onPress}
    className={cn(
      'min-h-9 flex-row items-center justify-between gap-1 rounded-lg bg-background-100 px-2 py-0.5 active:opacity-60',
      className,
    )}
  >
    <Text numberOfLines={2} className="shrink text-xs text-text-900">
      {text}
    </Text>
    <Icon name="triangle" size={10} className="text-text-700" />
  </Pressable>
);
