import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { cn } from '@/components/ui/cn';

interface ListProps {
  title?: string;
  subTitle?: string;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A rounded group of rows. */
export function List({ title, subTitle, className, style, children }: ListProps) {
  return (
    <View className={cn('mb-3 overflow-hidden rounded-lg', className)} style={style}>
      {(title || subTitle) && (
        <View className="mb-1 px-4 py-2">
          {!!title && (
            <Text role="heading" className="text-base font-bold text-typography-800">
              {title}
            </Text>
          )}
          {!!subTitle && <Text className="mt-1 text-xs text-typography-500">{subTitle}</Text>}
        </View>
      )}
      <View className="overflow-hidden rounded-lg bg-background-0">{children}</View>
    </View>
  );
}
