import { Pressable, type PressableProps } from 'react-native';

import { pressedBySpace } from '@/platform/spaceKey';

interface ChoicePressableProps extends PressableProps {
  role: 'checkbox' | 'radio' | 'switch' | 'tab';
  onPress: () => void;
}

/** What a press, or the space bar, ticks, chooses or switches over. */
export function ChoicePressable({ disabled, onPress, ...rest }: ChoicePressableProps) {
  return (
    <Pressable
      disabled={disabled}
      onPress={onPress}
      {...(!disabled && pressedBySpace(onPress))}
      {...rest}
    />
  );
}
