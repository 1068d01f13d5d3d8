import { Pressable, Text, View } from 'react-native';

import { useReadOut } from '@/components/hooks/useReadOut';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { keepsFocus } from '@/platform/keptFocus';

interface QuickButtonsProps<Value extends number> {
  /** What the number must keep to; stands before the buttons. */
  hint: string;
  /** The number in the field. Phones read it out after a press. */
  current: string;
  values: readonly Value[];
  textOf: (value: Value) => string;
  onPress: (value: Value) => void;
}

/** Buttons under a number field that change it by the usual amounts. */
export function QuickButtons<Value extends number>({
  hint,
  current,
  values,
  textOf,
  onPress,
}: QuickButtonsProps<Value>) {
  const readOut = useReadOut(current);
  return (
    <View className="flex-row flex-wrap items-center justify-between gap-x-2 gap-y-1.5">
      <Text className="text-xs text-text-500" style={{ fontVariant: ['tabular-nums'] }}>
        {hint}
      </Text>
      {/* An emptied field would settle to its least number, and the press would add to that. */}
      <View className="flex-row flex-wrap gap-1.5" {...keepsFocus}>
        {values.map((value) => (
          <Pressable
            key={value}
            role="button"
            hitSlop={{ top: 6, bottom: 6, left: 3, right: 3 }}
            onPress={() => {
              onPress(value);
              readOut();
            }}
            className="h-6 justify-center rounded bg-background-100 px-1.5 active:bg-background-200"
          >
            <Text maxFontSizeMultiplier={CONTROL_TEXT_SCALE} className="text-[11px] text-text-700">
              {textOf(value)}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const DISTANCES = [10, 100, 500] as const;

/** Buttons that move a price by some points. */
export const PointButtons = (
  props: Omit<QuickButtonsProps<(typeof DISTANCES)[number]>, 'values'>,
) => <QuickButtons values={DISTANCES} {...props} />;
