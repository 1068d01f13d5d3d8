import { Platform, Pressable, type PressableProps } from 'react-native';

import { pressedBySpace } from '@/platform/spaceKey';

interface ChoicePressableProps extends PressableProps {
  role: 'checkbox' | 'radio' | 'switch' | 'tab';
  onPress: () => void;
}

/** What a press, or the space bar, ticks, chooses or switches over. */
export function ChoicePressable({ role, disabled, onPress, ...rest }: ChoicePressableProps) {
  return (
    <Pressable
      // VoiceOver never hears of tabs, and would read them as plain texts.
      role={role === 'tab' && Platform.OS === 'ios' ? 'button' : role}
      disabled={disabled}
      onPress={onPress}
      {...(!disabled && pressedBySpace(onPress))}
      {...rest}
    />
  );
}
