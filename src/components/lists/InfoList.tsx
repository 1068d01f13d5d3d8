import type { ReactNode } from 'react';
import { Text, View, type StyleProp, type TextStyle } from 'react-native';

import { cn } from '@/components/ui/cn';
import { inFull } from '@/core/format/number';

export interface InfoListRow {
  title?: string;
  /** A text or number, or an element that draws itself. */
  value?: ReactNode;
  titleClassName?: string;
  /** Replaces the list's classes of a value. */
  valueClassName?: string;
  valueStyle?: StyleProp<TextStyle>;
}

interface InfoListProps {
  data?: readonly InfoListRow[];
  /** Steps of spacing between the rows. */
  gap?: number;
  titleClassName?: string;
  valueClassName?: string;
  viewClassName?: string;
  contentClassName?: string;
}

/** Rows with a label at the start and a value at the end. */
export function InfoList({
  data = [],
  gap = 3,
  titleClassName = 'text-text-700 text-xs',
  valueClassName = 'text-text-900 text-xs',
  viewClassName,
  contentClassName,
}: InfoListProps) {
  return (
    <View className={viewClassName} style={{ gap: gap * 4 }}>
      {data.map((row, index) => (
        <View
          key={index}
          className={cn('flex-row items-start justify-between gap-4', contentClassName)}
        >
          <Text className={cn('max-w-[60%] shrink-0', titleClassName, row.titleClassName)}>
            {row.title}
          </Text>
          {typeof row.value === 'string' || typeof row.value === 'number' ? (
            <Text
              className={cn('shrink text-end', row.valueClassName ?? valueClassName)}
              style={row.valueStyle}
            >
              {inFull(row.value)}
            </Text>
          ) : (
            row.value
          )}
        </View>
      ))}
    </View>
  );
}
