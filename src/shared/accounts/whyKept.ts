import type { TradingAccountRecord } from '@/core/trading/types';

/** Why an account can be neither archived nor deleted: the key of the reason among the texts of `file`. */
export function whyKept({
  is_follow,
  is_single,
}: Pick<TradingAccountRecord, 'is_follow' | 'is_single'>) {
  if (Number(is_follow) === 1) return 'followAccountCannotBeArchivedes';
  return Number(is_single) === 1 ? 'signalAccountCannotBeArchivedes' : undefined;
}
