/*
 * Draws a plus icon and a text as one pressable, with a touch area 10 points wider on each side,
 * and leaves the effect to its caller.
 */
import { Text, Pressable } from 'react-native';

import { Icon } from '@/components/theme/Icon';

interface AddButtonProps {
  text: string;
  onPress: () => void;
}

/** Stands in a header and begins a new record. */
export const AddButton = ({ text, onPress }: AddButtonProps) => (
  <Pressable
    role="button"
    hitSlop={10}
    onPress={onPress}
    className="flex-row items-center gap-1 active:opacity-60"
  >
    <Icon name="plus" size={16} className="text-info-500" />
    <Text className="text-sm text-info-500">{text}</Text>
  </Pressable>
);
