import { useIsHere } from '@/components/hooks/useIsHere';
import { topSheet } from '@/components/sheets/openSheets';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import type { ParamsGiven } from '@/core/navigation/routeParams';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { getWithdrawLimit, tellWithdrawLimit } from './withdrawLimit';

/**
 * For every button that leads to the withdrawal: while withdrawals are barred, a dialog says why and
 * for how long. An answer for a screen or sheet that the member has left, or covered with another
 * sheet, opens nothing.
 */
export function useWithdrawEntry() {
  const { withdraw } = useAppNavigation();
  const isHere = useIsHere();
  const [isAsking, setAsking, isAskingNow] = useSyncedState(false);

  async function ask(params?: ParamsGiven<'withdraw'>): Promise<void> {
    const sheet = topSheet();
    const limit = await getWithdrawLimit();
    if (!isHere.current || topSheet() !== sheet) return;
    tellWithdrawLimit(limit);
    if (limit.seconds <= 0) withdraw(params);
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
