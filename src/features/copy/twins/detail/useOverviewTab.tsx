import { useState } from 'react';

import { CardSkeleton } from '@/components/lists/CardSkeleton';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import type { Loaded } from '@/components/lists/useLoaded';
import { Skeleton } from '@/components/ui/Skeleton';
import type { CopySignalDetail } from '@/core/api/followSignalsApi';

import { DetailList, type TabContent } from '../../pieces/detail/DetailList';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { Overview } from './Overview';

/** What a signal says of itself, once it could be loaded. */
export function useOverviewTab(
  product: TwinProduct,
  { data: detail, status, reload, refresh }: Loaded<CopySignalDetail>,
): TabContent {
  const t = useTwinText(product, 'detail');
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
  if (detail) content = <Overview product={product} detail={detail} renewals={renewals} />;
  else if (status === 'failed') {
    content = <LoadFailedView text={t('errors.getDetailFailed')} onRetry={reload} />;
  }
  const tab: TabContent = (frame) => (
    <DetailList frame={frame} header={content} onRefresh={renew} />
  );
  return tab;
}
