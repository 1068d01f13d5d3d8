import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { useIsHere } from '@/components/hooks/useIsHere';
import { topSheet } from '@/components/sheets/openSheets';
import { getForbiddenTime } from '@/core/api/securityApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import type { ParamsGiven } from '@/core/navigation/routeParams';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useAppDispatch } from '@/store/hooks';
import { setWithdrawBanTime, setWithdrawRiskSecurityText } from '@/store/slice/AuthSlice';

/**
 * For every button that leads to the withdrawal: while withdrawals are barred, a dialog says why and
 * for how long. An answer for a screen or sheet that the member has left, or covered with another
 * sheet, opens nothing.
 */
export function useWithdrawEntry() {
  const { withdraw } = useAppNavigation();
  const dispatch = useAppDispatch();
  const isHere = useIsHere();
  const [isAsking, setAsking, isAskingNow] = useSyncedState(false);

  async function ask(params?: ParamsGiven<'withdraw'>): Promise<void> {
    const sheet = topSheet();
    const { data } = await getForbiddenTime();
    if (!isHere.current || topSheet() !== sheet) return;
    const seconds = Number(data.remaining_time) || 0;
    dispatch(setWithdrawBanTime(seconds));
    dispatch(setWithdrawRiskSecurityText(data.risk_security_text ?? null));
    if (seconds > 0) globalDialogs.withdrawLimit.open();
    else withdraw(params);
  }

  return {
    isAsking,
    enterWithdraw(params?: ParamsGiven<'withdraw'>): void {
      if (isAskingNow.current) return;
      setAsking(true);
      void ask(params)
        .catch(tellRefusal)
        .finally(() => setAsking(false));
    },
  };
}
