import type { ComponentType } from 'react';
import { ScrollView } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

import type { KeyboardAwareScrollViewProps } from './keyboard.types';

// Browsers keep the focused field above their keyboard by themselves.

export { Fragment as KeyboardProvider, Fragment as NextPress } from 'react';

export const KeyboardAwareScrollView = ScrollView as ComponentType<KeyboardAwareScrollViewProps>;

export const useKeyboardHeight = (): SharedValue<number> => useSharedValue(0);
