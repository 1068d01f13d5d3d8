import type { Loaded } from '@/components/lists/useLoaded';
import type { CopySignalDetail } from '@/core/api/followSignalsApi';

import { useOverviewTab as useTab } from '../../pieces/detail/useOverviewTab';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { Overview } from './Overview';

export function useOverviewTab(product: TwinProduct, signal: Loaded<CopySignalDetail>) {
  const t = useTwinText(product, 'detail');
  return useTab(signal, t('errors.getDetailFailed'), (detail, renewals) => (
    <Overview product={product} detail={detail} renewals={renewals} />
  ));
}
