import { useLoaded } from '@/components/lists/useLoaded';
import { getPayOutFee } from '@/core/api/fundingApi';
import type { FundingAccountOption } from '@/shared/funding/fundingAccounts';
import { useUnsettledOrders } from '@/shared/funding/useUnsettledOrders';

/** What the server says of a withdrawal from the chosen account: open orders, then the fee. */
export function useSourceChecks(account: FundingAccountOption | undefined) {
  const { isClear, ...orders } = useUnsettledOrders(account);
  const { data: fee } = useLoaded(
    account && isClear ? [account.value, account.server_id ?? ''] : null,
    ([, server_id]) => getPayOutFee({ server_id }),
  );
  return { ...orders, fee: Number(fee?.show) > 0 ? String(fee?.fee ?? '') : undefined };
}
