import type { ComponentProps } from 'react';

import { CardSkeleton } from '@/components/lists/CardSkeleton';
import { PagedList } from '@/components/lists/PagedList';

type RecordListProps<Row> = Pick<ComponentProps<typeof PagedList<Row>>, 'list' | 'renderItem'>;

/** The cards of `useRecords`. */
export const RecordList = <Row,>(props: RecordListProps<Row>) => (
  <PagedList {...props} skeleton={<CardSkeleton lines={5} />} contentClassName="px-3 pt-3" />
);
