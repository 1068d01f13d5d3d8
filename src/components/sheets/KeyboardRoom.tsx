import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

/** Where the top edge of the on-screen keyboard lies; undefined while there is none. */
function useKeyboardTop(): number | undefined {
  const [top, setTop] = useState<number>();
  useEffect(() => {
    // iOS tells before the keyboard moves, Android only afterwards.
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', (event) => setTop(event.endCoordinates.screenY)),
      Keyboard.addListener('keyboardDidShow', (event) => setTop(event.endCoordinates.screenY)),
      Keyboard.addListener('keyboardWillHide', () => setTop(undefined)),
      Keyboard.addListener('keyboardDidHide', () => setTop(undefined)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return top;
}

interface KeyboardRoomProps {
  isActive: boolean;
  /** Points to add, as far as the window has them to spare. */
  extra: number;
}

/** Room at the bottom of a sheet that lifts what lies above it over the keyboard. */
export function KeyboardRoom({ isActive, extra }: KeyboardRoomProps) {
  const { height } = useSafeAreaFrame();
  const { bottom } = useSafeAreaInsets();
  const top = useKeyboardTop();
  // The content above keeps clear of the safe area by itself.
  const room = isActive && top !== undefined ? Math.max(0, height - top - bottom) : 0;
  const style = useAnimatedStyle(() => ({ height: withTiming(room, { duration: 250 }) }));
  return (
    <>
      {room > 0 && <View style={{ height: extra, flexShrink: 1000 }} />}
      <Animated.View style={style} />
    </>
  );
}
