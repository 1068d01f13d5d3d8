import type { TradingAccountRecord } from '@/core/trading/types';

/** What an account serves besides plain trading: the key of its name among the texts of `real`. */
export function accountRole({
  account_type,
  is_single,
  is_follow,
}: Pick<TradingAccountRecord, 'account_type' | 'is_single' | 'is_follow'>) {
  if (Number(account_type) === 9) return 'qel_signal';
  if (Number(account_type) === 10) return 'PAMM';
  if (Number(is_single) === 1) return 'zq_signal';
  return Number(is_follow) === 1 ? 'zq_account' : undefined;
}
