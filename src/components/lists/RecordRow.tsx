import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { useRoomFor } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';

export interface Column<Row> {
  title: string;
  text: (row: Row) => string;
  /** Its share of the width; the last column stands at the end of the line. */
  className: string;
}

interface RecordRowProps<Row> {
  row: Row;
  columns: readonly Column<Row>[];
  details?: (row: Row) => ReactNode;
  isOpen: boolean;
  onPress: () => void;
}

export function RecordRow<Row>({ row, columns, details, isOpen, onPress }: RecordRowProps<Row>) {
  const size = useRoomFor(columns.length) ? 'text-sm' : 'text-xs';
  const arrow = isOpen ? 'Arrow-up' : 'Arrow-down';
  return (
    <View className="border-b border-border-50">
      <Pressable
        role="button"
        aria-expanded={details && isOpen}
        onPress={onPress}
        className="min-h-12 flex-row items-center gap-2 px-3 py-3 active:opacity-70"
      >
        {columns.map(({ title, text, className }, index) =>
          index < columns.length - 1 ? (
            <Text key={title} className={cn('min-w-0 text-text-900', size, className)}>
              {text(row)}
            </Text>
          ) : (
            <View key={title} className={cn('flex-row items-center justify-end gap-1', className)}>
              <Text className={cn('shrink text-end font-medium text-text-950', size)}>
                {text(row)}
              </Text>
              <Icon
                name={details ? arrow : 'Arrow-Right'}
                size={14}
                className={cn('text-text-500', !details && 'rtl:-scale-x-100')}
              />
            </View>
          ),
        )}
      </Pressable>
      {isOpen && details && (
        <View className="mx-3 mb-3 rounded-lg bg-background-50 p-3">{details(row)}</View>
      )}
    </View>
  );
}
