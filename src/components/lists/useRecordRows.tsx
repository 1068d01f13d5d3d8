import type { ReactElement, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { RecordRow, type Column } from './RecordRow';
import type { Rows } from './rowKeys';
import { useUnfolded } from './useUnfolded';

interface RecordRowsOptions<Row> {
  list: Rows<Row>;
  columns: readonly Column<Row>[];
  /** What a press unfolds below its row. */
  details?: (row: Row) => ReactNode;
  /** Where a press leads when the rows do not unfold. */
  onPress?: (row: Row) => void;
}

/** The head and the rows of a table. Any number of rows can be open. */
export function useRecordRows<Row>({ list, columns, details, onPress }: RecordRowsOptions<Row>) {
  const unfolded = useUnfolded(list);
  return {
    head: (
      <View className="flex-row items-center gap-2 border-b border-border-100 px-3 py-3">
        {columns.map(({ title, className }, index) => (
          <Text
            key={title}
            className={cn(
              'text-xs text-text-600',
              className,
              index === columns.length - 1 && 'text-end',
            )}
          >
            {title}
          </Text>
        ))}
      </View>
    ),
    renderItem: (row: Row, place: number): ReactElement => (
      <RecordRow
        row={row}
        columns={columns}
        details={details}
        isOpen={unfolded.isOpen(place)}
        onPress={() => (onPress ? onPress(row) : unfolded.toggle(place))}
      />
    ),
  };
}
