import { Decimal } from 'decimal.js';

/** Commas before three digits each. */
const GROUPED = /^[+-]?\d{1,3}(,\d{3})+(\.\d*)?$/;

/**
 * An amount as the server has written it: "1,234.50" is one, "1,5" and "--" are none. Whether a
 * missing one counts as 0 is for the caller to say: `readAmount(fee || 0)`.
 */
export function readAmount(came: unknown): Decimal | undefined {
  if (typeof came !== 'number' && typeof came !== 'string') return undefined;
  const text = String(came).trim();
  const plain = GROUPED.test(text) ? text.replaceAll(',', '') : text;
  return plain && Number.isFinite(Number(plain)) ? new Decimal(plain) : undefined;
}

/** For charts and limits, where what is no amount counts as 0. */
export const toNumber = (came: unknown): number => readAmount(came)?.toNumber() ?? 0;

/** Nothing when one of them is no amount: a sum without it would be wrong. */
export function addAmounts(...amounts: readonly unknown[]): Decimal | undefined {
  let sum = new Decimal(0);
  for (const came of amounts) {
    const amount = readAmount(came);
    if (!amount) return undefined;
    sum = sum.plus(amount);
  }
  return sum;
}
