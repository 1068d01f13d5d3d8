import type { ComponentProps, ReactElement, ReactNode } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import type { PagedListResult } from '@/components/lists/usePagedList';

import { pulledWith } from '../pulledWith';

/** What the frame of a product's page gives to the list under the active tab. */
export interface DetailFrame extends Pick<ComponentProps<typeof PagedList>, 'onScroll'> {
  /** The picture and the tabs, which scroll away with the rows. */
  head: ReactNode;
  /** Renews what the head shows, with every pull. */
  onRefresh?: () => Promise<void>;
}

/** Draws the content of a tab as a `DetailList`: the same one for all, or each would scroll anew. */
export type TabContent = (frame: DetailFrame) => ReactElement;

const NOTHING = () => {};

/** For tabs whose content is the header alone. */
const withoutRows = <Row,>(refresh: () => Promise<void>): PagedListResult<Row, unknown> => ({
  status: 'idle',
  rows: [],
  hasMore: false,
  idOf: () => undefined,
  reload: NOTHING,
  refresh,
  loadMore: NOTHING,
});

interface DetailListProps<Row> {
  frame: DetailFrame;
  /** Stands between the tabs and the rows. */
  header?: ReactNode;
  list?: PagedListResult<Row, unknown>;
  renderItem?: (row: Row, index: number) => ReactElement;
  /** Renews what the header shows, where there are no rows. */
  onRefresh?: () => Promise<unknown>;
}

export function DetailList<Row = never>({
  frame: { head, onScroll, onRefresh: renewHead },
  header,
  list,
  renderItem = () => <></>,
  onRefresh,
}: DetailListProps<Row>) {
  const shown = list ?? withoutRows<Row>(async () => void (await onRefresh?.()));
  return (
    <PagedList
      list={renewHead ? pulledWith(shown, { refresh: renewHead }) : shown}
      renderItem={renderItem}
      header={
        <>
          {head}
          {header}
        </>
      }
      empty={list ? undefined : <></>}
      endThreshold={0.1}
      onScroll={onScroll}
    />
  );
}
