/*
 * Wraps a Pressable so that its presses go through a throttle, and styles it while it is held down
 * according to `type`. The optional spinner stands above the content and does not replace it.
 */
import {
  Keyboard,
  Pressable,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Spinner } from '@/components/ui/Spinner';
import { useThrottle } from '@/core/hooks/useThrottle';

interface TouchableProps extends Omit<PressableProps, 'style' | 'onPress'> {
  onPress?: () => void;
  /** What shows a press: the content fades, lies on a highlight, or nothing does. */
  type?: 'opacity' | 'highlight' | 'withoutFeedback';
  /** Milliseconds after a press in which further presses are ignored. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  isLoading?: boolean;
  isVisible?: boolean;
  loadingColor?: string;
  activeOpacity?: number;
  hideKeyboard?: boolean;
}

/** A pressable that ignores repeated presses. */
export function Touchable({
  onPress,
  type = 'opacity',
  delay = 300,
  style,
  isLoading = false,
  isVisible = true,
  loadingColor,
  activeOpacity = 0.7,
  hideKeyboard = false,
  ...rest
}: TouchableProps) {
  const colors = useColors();
  // The keyboard closes only with a press that the throttle lets through, and before `onPress`
  // runs.
  const press = useThrottle(() => {
    if (hideKeyboard) Keyboard.dismiss();
    onPress?.();
  }, delay);
  // This return has to stay below the hooks, which must run on each render even while nothing is
  // shown.
  if (!isVisible) return null;

  // Applied after the caller's `style`, so while pressed these values win over its opacity and
  // background.
  const feedback: Record<typeof type, ViewStyle | undefined> = {
    opacity: { opacity: activeOpacity },
    highlight: { opacity: activeOpacity, backgroundColor: colors.background200 },
    withoutFeedback: undefined,
  };

  return (
    <View>
      {isLoading && (
        <View className="mb-[10px]">
          <Spinner color={loadingColor} />
        </View>
      )}
      <Pressable
        role="button"
        onPress={() => press()}
        style={({ pressed }) => [style, pressed && feedback[type]]}
        {...rest}
      />
    </View>
  );
}
