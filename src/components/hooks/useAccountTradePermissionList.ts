import { useLoaded } from '@/components/lists/useLoaded';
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
  const { data, status, refresh } = useLoaded(enabled ? [] : null, getCheckTradePermissionList);
  // Without an answer the rules decide.
  const permissionMap = parseCheckTradePermissionListData(status === 'failed' ? undefined : data);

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
    fetchPermissionList: refresh,
    getPermissionForAccount,
    getDepositRequirementForAccount,
  };
}
