/*
 * Shows a paged list of numbered orders fed by a local loader instead of a server. The segmented
 * control picks a source, whose name goes to usePagedList as the query and comes to loadOrders as
 * its first argument. The loader waits, may throw, and otherwise returns the rows of the asked
 * page, which are drawn as cards.
 */
import { useState } from 'react';

import { CardSkeleton } from '@/components/lists/CardSkeleton';
import { InfoList } from '@/components/lists/InfoList';
import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { Card, CardHeader } from '@/components/widgets/Card';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import { pause } from '@/core/pause';

/**
 * loadOrders compares these names literally, so renaming Empty or Failing here alone would make
 * that source behave like Slow.
 */
const SOURCES = ['Slow', 'Empty', 'Failing'];
const TOTAL = 35;

/** Stands in for a server; its third answer fails as often as it can. */
async function loadOrders(source: string, { page, pageSize }: { page: number; pageSize: number }) {
  await pause(900);
  // About half of the calls throw, after the pause, so a retry can succeed.
  if (source === 'Failing' && Math.random() < 0.5) throw new Error('No connection');
  const first = (page - 1) * pageSize + 1;
  // Pages count from 1. With a page size of 20, page 2 starts at 21 and gets min(20, 15) = 15
  // rows, ending at 35. Past the end the count turns negative, which Array.from treats as no rows.
  const count = source === 'Empty' ? 0 : Math.min(pageSize, TOTAL - first + 1);
  return {
    total: TOTAL,
    rows: Array.from({ length: count }, (_, index) => ({ id: first + index })),
  };
}

/** The paged list with a slow, an empty and an unreliable source. */
export function PagedListSection() {
  const [source, setSource] = useState(0);
  const list = usePagedList({
    query: SOURCES[source] ?? '',
    load: loadOrders,
    idOf: (order) => order.id,
  });
  // Values are derived from the id, so an order looks the same after a reload: order 7 has volume
  // 0.7 and profit 259 % 23 - 11 = -5. Profits stay between -11 and 11.
  return (
    <PagedList
      list={list}
      contentClassName="px-3"
      skeleton={<CardSkeleton lines={2} />}
      header={
        <SegmentedControl
          values={SOURCES}
          selectedIndex={source}
          onChange={setSource}
          className="my-3"
        />
      }
      renderItem={({ id }) => (
        <Card className="mb-3">
          <CardHeader title={`Order ${id}`} />
          <InfoList
            data={[
              { title: 'Volume', value: id / 10 },
              {
                title: 'Profit',
                value: <ProfitRate value={((id * 37) % 23) - 11} className="text-xs" />,
              },
            ]}
          />
        </Card>
      )}
    />
  );
}
