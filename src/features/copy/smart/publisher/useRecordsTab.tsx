import type { ReactNode } from 'react';
import { View } from 'react-native';

import { InfoList, type InfoListRow } from '@/components/lists/InfoList';
import type { Column } from '@/components/lists/RecordRow';
import type { PagedListResult } from '@/components/lists/usePagedList';
import { useRecordRows } from '@/components/lists/useRecordRows';

import { DetailList, type TabContent } from '../../pieces/detail/DetailList';

interface RecordsTabOptions<Row> {
  list: PagedListResult<Row, unknown>;
  columns: readonly Column<Row>[];
  /** What a press on a row unfolds. */
  detailsOf: (row: Row) => InfoListRow[];
  /** Stands above the table. */
  header: ReactNode;
}

/** A tab with a table about the copies of a signal. */
export function useRecordsTab<Row>({ list, columns, detailsOf, header }: RecordsTabOptions<Row>) {
  const { head, renderItem } = useRecordRows({
    list,
    columns,
    details: (row) => <InfoList gap={2} data={detailsOf(row)} />,
  });
  const tab: TabContent = (frame) => (
    <DetailList
      frame={frame}
      list={list}
      header={
        <>
          {header}
          <View className="bg-background-0">{head}</View>
        </>
      }
      renderItem={(row, place) => <View className="bg-background-0">{renderItem(row, place)}</View>}
    />
  );
  return tab;
}
