import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import type { PagedListResult } from '@/components/lists/usePagedList';
import { cn } from '@/components/ui/cn';
import { SkeletonBlock } from '@/components/ui/Skeleton';

import { RecordRow, type Column } from './RecordRow';

interface RecordTableProps<Row> {
  list: PagedListResult<Row, unknown>;
  columns: readonly Column<Row>[];
  /** What a press unfolds below its row. */
  details?: (row: Row) => ReactNode;
  /** Where a press leads when the rows do not unfold. */
  onPress?: (row: Row) => void;
  endThreshold?: number;
}

const SKELETON = (
  <View className="px-3 py-4">
    <SkeletonBlock />
  </View>
);

/** A table in a card, whose rows open details or lead to them. Any number of rows can be open. */
export function RecordTable<Row>({
  list,
  columns,
  details,
  onPress,
  endThreshold,
}: RecordTableProps<Row>) {
  const [open, setOpen] = useState<ReadonlySet<string | number>>(new Set());
  const toggle = (row: Row) => {
    const next = new Set(open);
    if (!next.delete(list.keyOf(row))) next.add(list.keyOf(row));
    setOpen(next);
  };

  return (
    <View className="flex-1 overflow-hidden rounded-lg bg-background-0">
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
      <PagedList
        list={list}
        endThreshold={endThreshold}
        skeleton={SKELETON}
        renderItem={(row) => (
          <RecordRow
            row={row}
            columns={columns}
            details={details}
            isOpen={open.has(list.keyOf(row))}
            onPress={() => (onPress ?? toggle)(row)}
          />
        )}
      />
    </View>
  );
}
