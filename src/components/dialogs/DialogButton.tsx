import type { StyleProp, TextStyle } from 'react-native';

import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';

interface DialogButtonProps {
  text: string;
  onPress: () => void;
  isSecondary?: boolean;
  isLoading?: boolean;
  /** Takes the whole width instead of sharing a row. */
  isStacked: boolean;
  /** Grows with a text of several lines. */
  isWrapped: boolean;
  className?: string;
  textStyle?: StyleProp<TextStyle>;
}

export function DialogButton({
  text,
  onPress,
  isSecondary = false,
  isLoading = false,
  isStacked,
  isWrapped,
  className,
  textStyle,
}: DialogButtonProps) {
  return (
    <Button
      disabled={isLoading}
      aria-busy={isLoading}
      // The spinner takes the place of the text.
      aria-label={isLoading ? text : undefined}
      onPress={onPress}
      className={cn(
        isStacked ? 'w-full' : 'flex-1',
        isWrapped ? 'h-auto min-h-10 py-2' : 'h-10',
        isSecondary && 'bg-background-100',
        className,
      )}
    >
      {isLoading ? (
        <ButtonSpinner />
      ) : (
        <ButtonText
          numberOfLines={isWrapped ? undefined : 1}
          className={cn('text-center font-medium', isSecondary && 'text-text-700')}
          style={textStyle}
        >
          {text}
        </ButtonText>
      )}
    </Button>
  );
}
