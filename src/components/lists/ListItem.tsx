import type { ComponentType, ReactNode } from 'react';
import { Pressable, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

interface ListItemProps {
  leftText?: string;
  leftSubText?: string;
  /** Stands before the label, in place of the icon. */
  leftSlot?: ReactNode;
  leftIcon?: IconName;
  leftIconColor?: string;
  rightText?: string;
  rightTextClassName?: string;
  /** Stands at the end of the row, in place of the icon. */
  rightSlot?: ReactNode;
  rightIcon?: IconName | '';
  useRightIcon?: boolean;
  /** A line under the row: a component that draws itself, or a small text. */
  footer?: ReactNode | ComponentType;
  footerClassName?: string;
  onPress?: () => void;
  disabled?: boolean;
  showBorder?: boolean;
  className?: string;
  customStyle?: StyleProp<ViewStyle>;
}

export function ListItem({
  leftText,
  leftSubText,
  leftSlot,
  leftIcon,
  leftIconColor,
  rightText,
  rightTextClassName,
  rightSlot,
  rightIcon = 'Arrow-Right',
  useRightIcon = true,
  footer,
  footerClassName,
  onPress,
  disabled = false,
  showBorder = true,
  className,
  customStyle,
}: ListItemProps) {
  const left =
    leftSlot ??
    (leftIcon && (
      <Icon name={leftIcon} size={20} color={leftIconColor} className="text-text-700" />
    ));
  const right =
    rightSlot ??
    (useRightIcon && rightIcon && (
      <Icon name={rightIcon} size={20} className="text-text-500 rtl:-scale-x-100" />
    ));

  const row = (
    <View className={cn('py-4', showBorder && 'border-b border-border-50', className)}>
      <View className="flex-row items-center gap-3">
        {left}
        <View className="flex-1">
          {!!leftText && <Text className="text-sm text-text-900">{leftText}</Text>}
          {!!leftSubText && <Text className="mt-1 text-xs text-text-600">{leftSubText}</Text>}
        </View>
        {!!rightText && (
          <Text className={cn('max-w-[60%] text-end text-xs text-text-700', rightTextClassName)}>
            {rightText}
          </Text>
        )}
        {right}
      </View>
      <RowFooter footer={footer} className={footerClassName} />
    </View>
  );
  // Screen readers reach nothing within a button, and call one that does nothing dimmed.
  if (!onPress) {
    return (
      <View className="px-3" style={customStyle}>
        {row}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      className="px-3 active:opacity-70"
      style={customStyle}
    >
      {row}
    </Pressable>
  );
}

function RowFooter({ footer, className }: { footer: ListItemProps['footer']; className?: string }) {
  if (typeof footer === 'function') {
    const Footer = footer;
    return <Footer />;
  }
  if (!footer) return null;
  return (
    <View className={cn('mt-1', className)}>
      {typeof footer === 'object' ? (
        footer
      ) : (
        <Text className="text-xs text-text-500">{footer}</Text>
      )}
    </View>
  );
}
