import { getMyWalletReport } from '@/core/api/assetsApi';

import { useRenewed } from './useRenewed';

/** The member's totals, and how the cards that show them stand. */
export function useWalletReport(loads: number) {
  const { data, status, reload } = useRenewed(loads, [], getMyWalletReport);
  const isMissing = data === undefined;
  return {
    data,
    loading: isMissing && status !== 'failed',
    onRetry: isMissing && status === 'failed' ? reload : undefined,
  };
}
