import { useEffect, useEffectEvent } from 'react';
import { AppState, Text, View, type AppStateStatus } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useAnnouncement } from '@/components/hooks/useAnnouncement';
import { SCREEN_WIDTH } from '@/components/theme/screenSize';

const FADE = { duration: 300 };

interface ToastContainerProps {
  message?: string;
  duration?: number;
  /** Called when the toast has faded out. Another function means another toast, whose time starts anew. */
  onClose?: () => void;
}

export function ToastContainer({ message, duration = 2000, onClose }: ToastContainerProps) {
  const opacity = useSharedValue(0);
  const close = useEffectEvent(() => onClose?.());

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function follow(state: AppStateStatus): void {
      clearTimeout(timer);
      // Whoever puts the phone away finds the toast on their return, for its whole time.
      if (/inactive|background/.test(state)) return;
      opacity.set(withTiming(1, FADE));
      timer = setTimeout(() => {
        opacity.set(
          withTiming(0, FADE, (isFinished) => {
            if (isFinished) scheduleOnRN(close);
          }),
        );
      }, duration);
    }
    follow(AppState.currentState);
    const subscription = AppState.addEventListener('change', follow);
    return () => {
      clearTimeout(timer);
      subscription.remove();
    };
  }, [opacity, duration, onClose]);

  useAnnouncement(message);

  const style = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: 0.8 + 0.2 * opacity.get() }],
  }));

  return (
    // As a property: in the browser neither a class nor a style holds against the layer around it.
    // Above the middle, where most of what it speaks of stands.
    <View pointerEvents="none" className="absolute inset-x-0 top-[18%] items-center">
      <Animated.View
        aria-live="polite"
        className="items-center justify-center rounded-lg bg-black/80 px-4 py-3"
        style={[{ maxWidth: SCREEN_WIDTH * 0.68 }, style]}
      >
        <Text className="text-center text-xs leading-4 font-semibold text-white">{message}</Text>
      </Animated.View>
    </View>
  );
}
