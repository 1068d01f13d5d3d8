import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { getForbiddenTime } from '@/core/api/securityApi';
import type { RequestOptions } from '@/core/http/client';
import { store } from '@/store';
import { setWithdrawBanTime, setWithdrawRiskSecurityText } from '@/store/slice/AuthSlice';

/** For how long money has to stay with the member, and why; 0 seconds where it can leave. */
export interface WithdrawLimit {
  seconds: number;
  reason: string;
}

export async function getWithdrawLimit(options?: RequestOptions): Promise<WithdrawLimit> {
  const { data } = await getForbiddenTime(options);
  return {
    seconds: Number(data.remaining_time) || 0,
    reason: data.risk_security_text ?? '',
  };
}

/** Says over the screen in front why the member has to wait, if they have to. */
export function tellWithdrawLimit({ seconds, reason }: WithdrawLimit): void {
  store.dispatch(setWithdrawBanTime(seconds));
  store.dispatch(setWithdrawRiskSecurityText(reason));
  if (seconds > 0) globalDialogs.withdrawLimit.open();
}
