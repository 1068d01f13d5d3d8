import { useRef, useState } from 'react';

import { usePagedList } from '@/components/lists/usePagedList';
import { getWorkOrders, type WorkOrder, type WorkOrderCounts } from '@/core/api/workOrderApi';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

export const TABS = [
  { key: 'processing', status: 0, count: 'processing' },
  { key: 'processed', status: 1, count: 'processed' },
  { key: 'resolved', status: 9, count: 'closed' },
  { key: 'all', status: '', count: 'total' },
] as const;

const NO_FILTERS = { keyword: '', account: '', type: '' };

/** The member's work orders of one status, and how many there are of each. */
export function useWorkOrders() {
  const [tab, setTab] = useState(0);
  const memberId = useAppSelector(selectUserId);
  const [counted, setCounted] = useState<{ memberId: typeof memberId; num: WorkOrderCounts }>();
  /** The request whose counts are the newest. */
  const newestRef = useRef<symbol>(undefined);

  const list = usePagedList({
    query: TABS[tab]!.status,
    idOf: ({ id }: WorkOrder) => id,
    async load(status, { page, pageSize }) {
      const request = (newestRef.current = Symbol());
      const query = { page, page_size: pageSize, status, ...NO_FILTERS };
      const { data } = await getWorkOrders(query);
      if (data.num && newestRef.current === request) setCounted({ memberId, num: data.num });
      const { list: rows, total = 0 } = data.list;
      // Without a total nobody knows of further ones.
      return { rows, hasMore: rows?.length === pageSize && page * pageSize < total };
    },
  });

  const wasHereRef = useRef(false);
  usePageLifecycle(() => {
    if (wasHereRef.current) void list.refresh();
    wasHereRef.current = true;
  });

  const isRenewing = list.status === 'refreshing';
  return {
    tab,
    setTab(next: number) {
      setTab(next);
      if (next === tab) void list.refresh();
    },
    counts: counted?.memberId === memberId ? counted?.num : undefined,
    refresh: () => void list.refresh(),
    /** The first page replaces the rows, so none of them are there to be pressed meanwhile. */
    list: isRenewing ? { ...list, rows: [], status: 'loading' as const } : list,
  };
}
