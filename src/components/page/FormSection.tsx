import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';

interface FormSectionProps {
  title?: ReactNode;
  /** Stands in place of the title. */
  titleSlot?: ReactNode;
  required?: boolean;
  titleClassName?: string;
  className?: string;
  contentClassName?: string;
  children?: ReactNode;
}

/** Follows the last word of a title to whichever line. */
const star = <Text className="text-sm font-medium text-error-500">{'\u2060*'}</Text>;

/** A titled block of a form. */
export function FormSection({
  title = '',
  titleSlot,
  required = false,
  titleClassName,
  className,
  contentClassName,
  children,
}: FormSectionProps) {
  return (
    <View className={cn('mb-5 w-full', className)}>
      <View className="mb-2 flex-row items-center">
        {titleSlot ?? (
          // In browsers a text is as wide as its longest word, unless it is told otherwise.
          <Text className={cn('min-w-0 shrink text-sm font-medium text-text-950', titleClassName)}>
            {title}
            {required && star}
          </Text>
        )}
        {titleSlot && required && star}
      </View>
      <View className={contentClassName}>{children}</View>
    </View>
  );
}
