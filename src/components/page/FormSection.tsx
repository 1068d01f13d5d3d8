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
          <Text className={cn('shrink text-sm font-medium text-text-950', titleClassName)}>
            {title}
          </Text>
        )}
        {required && <Text className="text-sm font-medium text-error-500">*</Text>}
      </View>
      <View className={contentClassName}>{children}</View>
    </View>
  );
}
