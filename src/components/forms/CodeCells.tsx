import { Text, View, Pressable } from 'react-native';
import Animated from 'react-native-reanimated';

import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';

const BLINK = {
  animationName: { '0%': { opacity: 1 }, '50%': { opacity: 1 }, '51%': { opacity: 0 } },
  animationDuration: '1s',
  animationIterationCount: 'infinite',
} as const;

interface CodeCellsProps {
  code: string;
  length: number;
  isMasked: boolean;
  isFocused: boolean;
  isInvalid: boolean;
  isAccepted: boolean;
  /** Called with the position of a filled cell. Empty ones let the press through. */
  onPressDigit: (index: number) => void;
}

/** Draws a code, one digit to a cell. The text field beside it does the rest, screen readers included. */
export function CodeCells({
  code,
  length,
  isMasked,
  isFocused,
  isInvalid,
  isAccepted,
  onPressDigit,
}: CodeCellsProps) {
  return (
    <View aria-hidden pointerEvents="box-none" className="flex-row justify-between gap-1">
      {Array.from({ length }, (_, index) => {
        const digit = code[index];
        const isCurrent = isFocused && index === code.length;
        return (
          <Pressable
            key={index}
            accessible={false}
            tabIndex={-1}
            pointerEvents={digit && !isAccepted ? 'auto' : 'none'}
            onPress={() => onPressDigit(index)}
            className={cn(
              'h-11 w-12 shrink items-center justify-center rounded-lg border',
              'border-border-200 bg-background-0',
              isInvalid && 'border-error-500 bg-error-50',
              isAccepted && 'border-success-500 bg-success-50',
              isCurrent && 'border-primary-500 bg-background-50',
            )}
          >
            {digit && (
              <Text
                maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
                className={cn('text-sm', isAccepted ? 'text-text-400' : 'text-text-900')}
              >
                {isMasked ? '*' : digit}
              </Text>
            )}
            {isCurrent && <Animated.View className="h-4 w-px bg-text-900" style={BLINK} />}
          </Pressable>
        );
      })}
    </View>
  );
}
