import { useLoaded } from '@/components/lists/useLoaded';
import { getCheckTradePermission } from '@/core/api/tradeApi';
import {
  buildMinimumDepositRequirementFromTradePermission,
  type DepositAccount,
} from '@/core/trading/minimumDeposit';
import {
  isCanTradeValue,
  readTradePermission,
  resolveMtPermissionParams,
} from '@/core/trading/permission';

/** What must still be deposited before the account may trade; nothing once it may. */
export function useDepositTradePermission(account?: DepositAccount | null) {
  const params = resolveMtPermissionParams(account);
  const { data, status } = useLoaded(params ? [params] : null, ([params]) =>
    getCheckTradePermission(params),
  );
  const permission = status === 'idle' ? readTradePermission(data) : undefined;
  const isBlocked = permission && !isCanTradeValue(permission.can_trade);
  return {
    tradePermissionRequirement: isBlocked
      ? buildMinimumDepositRequirementFromTradePermission(permission, account?.currency || 'USD')
      : undefined,
    isCheckingPermission: status === 'loading',
  };
}
