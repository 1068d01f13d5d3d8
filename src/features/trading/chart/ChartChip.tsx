import { Text, View } from 'react-native';

import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface ChartChipProps {
  text: string;
  isChosen: boolean;
  onPress: () => void;
  /** Draws a frame around the choice. */
  isFramed?: boolean;
  textClassName?: string;
}

/** A period or an indicator beside the chart. */
export function ChartChip({ text, isChosen, onPress, isFramed, textClassName }: ChartChipProps) {
  return (
    <ChoicePressable
      role="radio"
      aria-checked={isChosen}
      aria-label={text}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      className="h-7 grow items-center justify-center active:opacity-60"
    >
      <View
        className={cn(
          'rounded border border-transparent px-1.5 py-0.5',
          isFramed && isChosen && 'border-border-800',
        )}
      >
        <Text
          maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
          className={cn(
            isChosen ? 'font-bold text-text-950' : 'text-text-600 dark:text-text-500',
            textClassName,
          )}
        >
          {text}
        </Text>
      </View>
    </ChoicePressable>
  );
}
