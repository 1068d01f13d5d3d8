import { useState, type ReactElement } from 'react';

import { CardSkeleton } from '@/components/lists/CardSkeleton';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import type { Loaded } from '@/components/lists/useLoaded';
import { Skeleton } from '@/components/ui/Skeleton';

import { DetailList, type TabContent } from './DetailList';

/**
 * What a product says of itself, once it could be loaded. `draw` gets a number that changes with each
 * pull, for what is loaded below.
 */
export function useOverviewTab<Detail>(
  { data: detail, status, reload, refresh }: Loaded<Detail | undefined>,
  failureText: string,
  draw: (detail: Detail, renewals: number) => ReactElement,
): TabContent {
  const [renewals, setRenewals] = useState(0);
  const renew = () => {
    setRenewals((count) => count + 1);
    return refresh();
  };

  let content = (
    <Skeleton className="p-3">
      <CardSkeleton />
      <CardSkeleton lines={1} />
    </Skeleton>
  );
  if (detail) content = draw(detail, renewals);
  else if (status === 'failed') content = <LoadFailedView text={failureText} onRetry={reload} />;
  else if (status === 'idle') content = <NoDataView />;
  const tab: TabContent = (frame) => (
    <DetailList frame={frame} header={content} onRefresh={renew} />
  );
  return tab;
}
