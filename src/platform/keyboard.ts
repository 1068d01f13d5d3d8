import { useKeyboardHandler } from 'react-native-keyboard-controller';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

export { KeyboardAwareScrollView, NextPress } from './KeyboardAwareScrollView';

/** Stands around the app. */
export { KeyboardProvider } from 'react-native-keyboard-controller';

/**
 * How high the on-screen keyboard stands, frame by frame. One that was open before the caller was
 * drawn does not count: what it was opened for has been left or covered, so it is about to close.
 */
export function useKeyboardHeight(): SharedValue<number> {
  const height = useSharedValue(0);
  const hasOpened = useSharedValue(false);
  const start = (event: { height: number }) => {
    'worklet';
    if (event.height > 0) hasOpened.set(true);
  };
  const follow = (event: { height: number }) => {
    'worklet';
    if (hasOpened.get()) height.set(event.height);
  };
  useKeyboardHandler({ onStart: start, onMove: follow, onInteractive: follow, onEnd: follow }, []);
  return height;
}
