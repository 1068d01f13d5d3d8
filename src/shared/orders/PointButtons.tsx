import { Pressable, Text, View } from 'react-native';

const DISTANCES = [10, 100, 500] as const;
type Distance = (typeof DISTANCES)[number];

interface PointButtonsProps {
  /** What the price must keep to; stands before the buttons. */
  hint: string;
  textOf: (points: Distance) => string;
  onPress: (points: Distance) => void;
}

/** Buttons that move a price by some points. */
export const PointButtons = ({ hint, textOf, onPress }: PointButtonsProps) => (
  <View className="flex-row flex-wrap items-center justify-between gap-x-2 gap-y-1.5">
    <Text className="text-xs text-text-500" style={{ fontVariant: ['tabular-nums'] }}>
      {hint}
    </Text>
    <View className="flex-row gap-1.5">
      {DISTANCES.map((points) => (
        <Pressable
          key={points}
          role="button"
          hitSlop={{ top: 6, bottom: 6, left: 3, right: 3 }}
          onPress={() => onPress(points)}
          className="h-6 justify-center rounded bg-background-100 px-1.5 active:bg-background-200"
        >
          <Text className="text-[11px] text-text-700">{textOf(points)}</Text>
        </Pressable>
      ))}
    </View>
  </View>
);
