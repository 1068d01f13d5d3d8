import { useEffect } from 'react';

import { useLoaded } from '@/components/lists/useLoaded';
import { getWithdrawUserInfo } from '@/core/api/accountApi';
import { hideLoading, showLoading } from '@/core/events';

import { isWallet, type FundingAccountOption } from './fundingAccounts';

/** Whether open orders keep the money in the chosen account. The wallet has none. */
export function useUnsettledOrders(account: FundingAccountOption | undefined) {
  const isTrading = account !== undefined && !isWallet(account);
  const { data, status } = useLoaded(
    isTrading ? [account.loginid, account.server_id ?? '', account.exchange_name ?? ''] : null,
    ([loginid, server_id, exchange_name]) =>
      getWithdrawUserInfo({ loginid, server_id, exchange_name }),
  );
  const isAsking = status === 'loading';
  useEffect(() => {
    if (!isAsking) return;
    showLoading();
    return hideLoading;
  }, [isAsking]);

  const answer = isTrading && status === 'idle' ? data : undefined;
  return {
    isAsking,
    hasOrders: !!answer?.show_tip,
    /** The server has said that there are none. */
    isClear: account !== undefined && (!isTrading || (!!answer && !answer.show_tip)),
    /** Makes the account the current one. */
    ext_id: answer?.ext_id,
  };
}
