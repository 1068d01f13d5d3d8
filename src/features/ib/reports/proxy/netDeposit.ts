import { readAmount } from '@/core/format/amount';
import type { NumericValue } from '@/core/format/number';

const decimalsOf = (amount: NumericValue): number => String(amount).split('.')[1]?.length ?? 0;

/** What has stayed, with as many decimals as the more exact of both has; "--" where one is unknown. */
export function netDepositText(deposit: NumericValue, withdrawal: NumericValue): string {
  const paidIn = readAmount(deposit);
  const paidOut = readAmount(withdrawal);
  if (!paidIn || !paidOut) return '--';
  const net = paidIn.minus(paidOut);
  // A difference of nothing has no sign.
  return net
    .abs()
    .times(net.isNegative() && !net.isZero() ? -1 : 1)
    .toFixed(Math.max(decimalsOf(deposit), decimalsOf(withdrawal)));
}
