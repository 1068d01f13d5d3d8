import { Text, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useAnnouncement } from '@/components/hooks/useAnnouncement';
import { usePassingMessage } from '@/components/hooks/usePassingMessage';

interface ToastContainerProps {
  message?: string;
  duration?: number;
  /** Called when the toast has faded out. Another function means another toast, whose time starts anew. */
  onClose?: () => void;
}

export function ToastContainer({ message, duration = 2000, onClose }: ToastContainerProps) {
  const opacity = usePassingMessage({
    away: 0,
    there: 1,
    duration,
    onGone: onClose,
    // Two in a row can read the same.
    message: onClose,
  });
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
        className="max-w-[68%] items-center justify-center rounded-lg bg-black/80 px-4 py-3"
        style={style}
      >
        <Text className="text-center text-xs leading-4 font-semibold text-white">{message}</Text>
      </Animated.View>
    </View>
  );
}
