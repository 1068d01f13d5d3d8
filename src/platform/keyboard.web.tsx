import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

import type { KeyboardAwareScrollViewProps } from './keyboard.types';

// Browsers keep the focused field above their keyboard by themselves.

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

export const KeyboardAwareScrollView = ({
  bottomOffset: _,
  ...props
}: KeyboardAwareScrollViewProps) => <ScrollView {...props} />;

export const useKeyboardHeight = (): SharedValue<number> => useSharedValue(0);
