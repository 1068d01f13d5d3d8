import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

interface CheckboxProps {
  checked: boolean;
  onPress: () => void;
  size?: number;
  disabled?: boolean;
  checkedColor?: string;
  uncheckedColor?: string;
  indicatorShape?: 'circle' | 'roundedSquare';
  className?: string;
  /** For screen readers, where the label stands elsewhere. */
  'aria-label'?: string;
  /** The label after the box. */
  children?: ReactNode;
}

export function Checkbox({
  checked,
  onPress,
  size = 16,
  disabled = false,
  checkedColor,
  uncheckedColor,
  indicatorShape = 'circle',
  className,
  children,
  ...rest
}: CheckboxProps) {
  const colors = useColors();
  return (
    <ChoicePressable
      role="checkbox"
      aria-checked={checked}
      {...rest}
      disabled={disabled}
      hitSlop={14}
      onPress={onPress}
      className={cn('me-2 flex-row items-center gap-1', disabled && 'opacity-50', className)}
    >
      <View
        className={cn(
          'items-center justify-center',
          indicatorShape === 'roundedSquare' ? 'rounded-md' : 'rounded-full',
          !checked && 'border',
        )}
        style={{ width: size, height: size, borderColor: uncheckedColor ?? colors.border300 }}
      >
        {checked && <Icon name="yes1" size={size} color={checkedColor ?? colors.primary950} />}
      </View>
      {children}
    </ChoicePressable>
  );
}
