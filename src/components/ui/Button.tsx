import { createContext, use } from 'react';
import { Pressable, Text, type PressableProps, type TextProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';

import { cn } from './cn';
import { Spinner } from './Spinner';

type Variant = 'solid' | 'outline' | 'link';

const BODY: Record<Variant, string> = {
  solid: 'bg-primary-950',
  outline: 'border border-border-200',
  link: 'px-0',
};
const LABEL: Record<Variant, string> = {
  solid: 'text-text-0',
  outline: 'text-text-900',
  link: 'text-info-700',
};

const VariantContext = createContext<Variant>('solid');

interface ButtonProps extends PressableProps {
  variant?: Variant;
}

export function Button({ variant = 'solid', disabled, className, ...rest }: ButtonProps) {
  return (
    <VariantContext value={variant}>
      <Pressable
        role="button"
        disabled={disabled}
        hitSlop={4}
        className={cn(
          'h-11 flex-row items-center justify-center gap-2 rounded-lg px-4',
          BODY[variant],
          disabled ? 'opacity-50' : 'active:opacity-80',
          className,
        )}
        {...rest}
      />
    </VariantContext>
  );
}

export function ButtonText({ className, ...rest }: TextProps) {
  const variant = use(VariantContext);
  return (
    <Text
      numberOfLines={2}
      maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
      className={cn(
        'whole-letters shrink text-center text-sm leading-4.5 font-semibold',
        LABEL[variant],
        className,
      )}
      {...rest}
    />
  );
}

export function ButtonSpinner({ color }: { color?: string }) {
  const variant = use(VariantContext);
  const colors = useColors();
  return <Spinner color={color ?? (variant === 'solid' ? colors.text0 : colors.text900)} />;
}
