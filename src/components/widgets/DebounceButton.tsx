import { useState, type ComponentProps, type ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';

interface DebounceButtonProps {
  text?: string;
  variant?: ComponentProps<typeof Button>['variant'];
  onPress?: () => void;
  enableDebounce?: boolean;
  /** Milliseconds after a press in which the button rests. */
  debounceDelay?: number;
  loading?: boolean;
  disabled?: boolean;
  className?: string;
  textClassName?: string;
  textStyle?: StyleProp<TextStyle>;
  loadingSize?: number;
  loadingColor?: string;
  height?: number;
  /** Content in place of the text. */
  children?: ReactNode;
}

/** The full-width button. It swallows repeated presses and can show that its action runs. */
export function DebounceButton({
  text = '提交',
  variant,
  onPress,
  enableDebounce = true,
  debounceDelay = 300,
  loading = false,
  disabled = false,
  className,
  textClassName,
  textStyle,
  loadingSize = 20,
  loadingColor,
  height = 48,
  children,
}: DebounceButtonProps) {
  const colors = useColors();
  const [isResting, setResting] = useState(false);

  const press = () => {
    if (enableDebounce) {
      setResting(true);
      setTimeout(() => setResting(false), debounceDelay);
    }
    onPress?.();
  };

  return (
    <Button
      variant={variant}
      disabled={loading || disabled || isResting}
      aria-busy={loading}
      onPress={press}
      className={cn('w-full', className)}
      style={{ height }}
    >
      {loading && <Spinner size={loadingSize} color={loadingColor ?? colors.text0} />}
      {children ?? (
        <ButtonText className={textClassName} style={textStyle}>
          {text}
        </ButtonText>
      )}
    </Button>
  );
}
