import { Pressable, Text } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';

export type WheelLook = 'flat' | 'drum';

export const ROW_HEIGHTS: Readonly<Record<WheelLook, number>> = { flat: 48, drum: 40 };

/** How a row looks in the middle, one row off and further away. */
const LOOKS = {
  flat: { scale: [1, 1, 1], opacity: [1, 0.5, 0.5], tilt: [0, 0, 0] },
  drum: { scale: [1, 0.89, 0.78], opacity: [1, 0.7, 0.4], tilt: [0, 30, 40] },
};

interface WheelRowProps {
  text: string;
  index: number;
  look: WheelLook;
  /** How far the wheel is scrolled. */
  offset: SharedValue<number>;
  onPress: () => void;
}

export function WheelRow({ text, index, look, offset, onPress }: WheelRowProps) {
  const height = ROW_HEIGHTS[look];
  const { scale, opacity, tilt } = LOOKS[look];
  const style = useAnimatedStyle(() => {
    const distance = Math.abs(offset.get() / height - index);
    const at = (values: number[]) => interpolate(distance, [0, 1, 2], values, Extrapolation.CLAMP);
    return {
      opacity: at(opacity),
      transform: [{ perspective: 400 }, { rotateX: `${at(tilt)}deg` }, { scale: at(scale) }],
    };
  });
  return (
    <Pressable tabIndex={-1} onPress={onPress} className="web:snap-center" style={{ height }}>
      <Animated.View style={[{ height }, style]} className="items-center justify-center">
        <Text numberOfLines={1} maxFontSizeMultiplier={1.2} className="text-lg text-text-900">
          {text}
        </Text>
      </Animated.View>
    </Pressable>
  );
}
