// Belongs to the hooks for screens (`components/hooks`), of which none needs it at present.
import { getCheckTradePermission } from '@/core/api/tradeApi';
import { useObservable } from '@/core/observable';
import {
  parseCanTradeFromResponseData,
  resolveMtPermissionParams,
  setCanTrade,
  tradeVerdict,
} from '@/core/trading/permission';

import { useAppSelector } from '../hooks';
import { selectDefaultAccount } from '../slice/AccountSlice';
import { selectIsLoggedIn } from '../slice/AuthSlice';

/** Whether the current account may trade; it may until the server says otherwise. */
export function useTradePermission() {
  const canTrade = useObservable(tradeVerdict);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const account = useAppSelector(selectDefaultAccount);

  async function fetchTradePermission(): Promise<void> {
    const params = isLoggedIn ? resolveMtPermissionParams(account) : undefined;
    const reply = params && (await getCheckTradePermission(params).catch(() => undefined));
    setCanTrade(parseCanTradeFromResponseData(reply?.data));
  }

  return { canTrade, fetchTradePermission };
}
