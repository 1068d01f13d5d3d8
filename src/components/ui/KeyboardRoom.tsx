import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FOOTER_GAP } from '@/components/page/Footer';
import { useKeyboardHeight } from '@/platform/keyboard';

interface KeyboardRoomProps {
  isActive?: boolean;
  /** Points to add, as far as the window has them to spare. */
  extra?: number;
}

/** Room at the bottom of a sheet or a dialog that lifts what lies above it over the keyboard. */
export function KeyboardRoom({ isActive = true, extra = 0 }: KeyboardRoomProps) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  // The content above keeps clear of the safe area by itself, and of the keyboard by less.
  const spared = Math.max(0, bottom - FOOTER_GAP);
  // A style follows the values that it names itself, not those within a function that it calls.
  const room = useDerivedValue(() => (isActive ? Math.max(0, keyboard.get() - spared) : 0));
  const style = useAnimatedStyle(() => ({ height: room.get() }));
  const extraStyle = useAnimatedStyle(() => ({ height: Math.min(extra, room.get()) }));
  return (
    <>
      <Animated.View style={[{ flexShrink: 1000 }, extraStyle]} />
      <Animated.View style={style} />
    </>
  );
}
