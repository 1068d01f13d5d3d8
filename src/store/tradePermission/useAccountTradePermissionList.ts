import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { getCheckTradePermissionList } from '@/core/api/tradeApi';
import {
  buildMinimumDepositRequirementFromTradePermission,
  getMinimumDepositRequirement,
  type DepositAccount,
} from '@/core/trading/minimumDeposit';
import {
  buildTradePermissionAccountKey,
  isCanTradeValue,
  parseCheckTradePermissionListData,
} from '@/core/trading/permission';
import type { TradePermission } from '@/core/trading/types';

/** The trade permissions of all of the member's accounts, for a list of them. */
export function useAccountTradePermissionList(enabled: boolean) {
  const [permissionMap, setPermissionMap] = useState<Record<string, TradePermission>>({});
  const newestRequest = useRef(0);

  async function fetchPermissionList(): Promise<void> {
    const request = ++newestRequest.current;
    const reply = enabled ? await getCheckTradePermissionList().catch(() => undefined) : undefined;
    if (request === newestRequest.current) {
      setPermissionMap(parseCheckTradePermissionListData(reply?.data));
    }
  }

  const start = useEffectEvent(() => void fetchPermissionList());
  useEffect(() => {
    start();
  }, [enabled]);

  const getPermissionForAccount = (account: DepositAccount): TradePermission | undefined =>
    permissionMap[buildTradePermissionAccountKey(account.server_id, account.loginid)];

  function getDepositRequirementForAccount(account: DepositAccount) {
    const permission = getPermissionForAccount(account);
    if (!permission) return getMinimumDepositRequirement(account);
    return isCanTradeValue(permission.can_trade)
      ? undefined
      : buildMinimumDepositRequirementFromTradePermission(permission, account.currency || 'USD');
  }

  return {
    permissionMap,
    fetchPermissionList,
    getPermissionForAccount,
    getDepositRequirementForAccount,
  };
}
