import { isAwaited } from '@/components/lists/useLoaded';
import { getMyWalletReport } from '@/core/api/assetsApi';

import { useRenewed } from './useRenewed';

/** The member's totals, and how the cards that show them stand. */
export function useWalletReport(loads: number) {
  const report = useRenewed(loads, [], getMyWalletReport);
  const { data, status, reload } = report;
  return {
    data,
    loading: isAwaited(report),
    onRetry: data === undefined && status === 'failed' ? reload : undefined,
  };
}
