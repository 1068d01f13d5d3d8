import { useEffect } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getWithdrawUserInfo } from '@/core/api/accountApi';
import { getPayOutFee } from '@/core/api/fundingApi';
import { hideLoading, showLoading } from '@/core/events';
import { isWallet, type FundingAccountOption } from '@/shared/funding/fundingAccounts';

/** What the server says of a withdrawal from the chosen account: open orders, then the fee. */
export function useSourceChecks(account: FundingAccountOption | undefined) {
  const isTrading = account !== undefined && !isWallet(account);
  const orders = useLoaded(
    isTrading ? [account.loginid, account.server_id ?? '', account.exchange_name ?? ''] : null,
    ([loginid, server_id, exchange_name]) =>
      getWithdrawUserInfo({ loginid, server_id, exchange_name }),
  );
  const isAsking = orders.status === 'loading';
  useEffect(() => {
    if (!isAsking) return;
    showLoading();
    return hideLoading;
  }, [isAsking]);

  const answer = orders.status === 'idle' ? orders.data : undefined;
  const hasOrders = isTrading && !!answer?.show_tip;
  const isClear = account !== undefined && (isTrading ? !!answer && !hasOrders : true);
  const { data: fee } = useLoaded(
    isClear ? [account.value, account.server_id ?? ''] : null,
    ([, server_id]) => getPayOutFee({ server_id }),
  );
  return {
    isAsking,
    /** They keep the money where it is. */
    hasOrders,
    /** Makes the account the current one. */
    ext_id: answer?.ext_id,
    fee: Number(fee?.show) > 0 ? String(fee?.fee ?? '') : undefined,
  };
}
