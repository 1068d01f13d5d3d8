import { useIsHere } from '@/components/hooks/useIsHere';
import { topSheet } from '@/components/sheets/openSheets';
import { getWithdrawUserInfo } from '@/core/api/accountApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { tellRefusal } from '@/core/http/client';
import type { TradingAccountRecord } from '@/core/trading/types';

import type { AccountSheets, MoneyOut } from './accountSheets';

/**
 * Before money leaves an account its orders must be closed: asks the server, then goes on, or opens
 * the dialog that leads to them. An answer for a sheet that the member has left or covered does
 * neither.
 */
export function useMoneyOut(sheets: AccountSheets, movement: MoneyOut) {
  const isHere = useIsHere();
  const [isAsking, setAsking, isAskingNow] = useSyncedState(false);

  async function ask(account: TradingAccountRecord, goOn: () => void): Promise<void> {
    const { loginid, server_id, server_name } = account;
    const sheet = topSheet();
    const { data } = await getWithdrawUserInfo({ loginid, server_id, exchange_name: server_name });
    if (!isHere.current || topSheet() !== sheet) return;
    if (data.show_tip) sheets.open({ kind: 'restriction', account, movement });
    else goOn();
  }

  return {
    isAsking,
    takeOut(account: TradingAccountRecord, goOn: () => void): void {
      if (isAskingNow.current) return;
      setAsking(true);
      void ask(account, goOn)
        .catch(tellRefusal)
        .finally(() => setAsking(false));
    },
  };
}
