import type { ComponentType } from 'react';
import {
  KeyboardAwareScrollView as AwareScrollView,
  useKeyboardHandler,
} from 'react-native-keyboard-controller';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

import type { KeyboardAwareScrollViewProps } from './keyboard.types';

/** Stands around the app. */
export { KeyboardProvider } from 'react-native-keyboard-controller';

/** Brings its focused field above the on-screen keyboard. */
export const KeyboardAwareScrollView =
  AwareScrollView as ComponentType<KeyboardAwareScrollViewProps>;

/** How high the on-screen keyboard stands, frame by frame. */
export function useKeyboardHeight(): SharedValue<number> {
  const height = useSharedValue(0);
  const follow = (event: { height: number }) => {
    'worklet';
    height.set(event.height);
  };
  useKeyboardHandler({ onMove: follow, onInteractive: follow, onEnd: follow }, []);
  return height;
}
