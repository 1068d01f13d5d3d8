import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { cn } from '@/components/ui/cn';

const PADDING = { xxs: 'p-2', xs: 'p-3', sm: 'p-4', lg: 'p-5', xl: 'p-6' };

interface CardProps {
  size?: keyof typeof PADDING;
  shadow?: boolean;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Card({ size = 'xs', shadow = false, className, style, children }: CardProps) {
  return (
    <View
      className={cn(
        'rounded-lg bg-background-0',
        PADDING[size],
        shadow && 'shadow-lg shadow-black/10',
        className,
      )}
      style={style}
    >
      {children}
    </View>
  );
}

interface CardHeaderProps {
  title?: string;
  titleClassName?: string;
  showBorder?: boolean;
  className?: string;
  children?: ReactNode;
}

/** The title row of a card, with what stands after the title. */
export function CardHeader({
  title = '',
  titleClassName,
  showBorder = true,
  className,
  children,
}: CardHeaderProps) {
  return (
    <View
      className={cn(
        'mb-2 w-full flex-row items-center pb-3',
        showBorder && 'border-b border-border-100',
        className,
      )}
    >
      <Text className={cn('shrink text-sm font-bold text-new-black-800', titleClassName)}>
        {title}
      </Text>
      {children}
    </View>
  );
}
