import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import type { PagedListResult } from '@/components/lists/usePagedList';
import { useRecordRows } from '@/components/lists/useRecordRows';
import { SkeletonBlock } from '@/components/ui/Skeleton';

type RecordTableProps<Row> = Parameters<typeof useRecordRows<Row>>[0] & {
  list: PagedListResult<Row, unknown>;
} & Pick<ComponentProps<typeof PagedList>, 'endThreshold'>;

const SKELETON = (
  <View className="px-3 py-4">
    <SkeletonBlock />
  </View>
);

/** A table in a card, whose rows open details or lead to them. */
export function RecordTable<Row>({ endThreshold, ...table }: RecordTableProps<Row>) {
  const { head, renderItem } = useRecordRows(table);
  return (
    <View className="flex-1 overflow-hidden rounded-lg bg-background-0">
      {head}
      <PagedList
        list={table.list}
        endThreshold={endThreshold}
        skeleton={SKELETON}
        renderItem={renderItem}
      />
    </View>
  );
}
