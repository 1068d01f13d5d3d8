import { Decimal } from 'decimal.js';

import { readDecimal } from '@/components/forms/decimalText';
import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';
import { rounded } from '@/core/format/money';
import { CURRENCY_RATE } from '@/core/trading/constants';
import type { Numeric } from '@/core/trading/types';

/** What the money for a copy has to keep to. */
export interface CopyLimits {
  /** The signal's, which all amounts are in but that of the wallet. */
  currency: string;
  /** Missing where the signal asks for none. */
  minimum?: number;
  /** What the signal can still take. */
  available: number;
  /** Dollars. */
  wallet: number;
}

/** Dollars may come as "$1,980.50". */
export const toLimits = (
  { currency_symbol, minimum_deposit, available_amount }: SmartCopySignal,
  walletTotal: Numeric = 0,
): CopyLimits => ({
  currency: currency_symbol || 'USD',
  minimum: minimum_deposit === undefined ? undefined : Number(minimum_deposit) || 0,
  available: Number(available_amount) || 0,
  wallet: Number(String(walletTotal).replace(/[$,]/g, '')) || 0,
});

/** Units of the signal's currency that make a dollar. */
export const rateOf = ({ currency }: Pick<CopyLimits, 'currency'>): number =>
  currency === 'USC' ? CURRENCY_RATE.USC : CURRENCY_RATE.USD;

/** The wallet in the signal's currency. */
export const balanceOf = (limits: CopyLimits): Decimal =>
  new Decimal(limits.wallet).times(rateOf(limits));

/** What an amount takes from the wallet. */
export const toDollars = (amount: string, limits: CopyLimits): string =>
  new Decimal(readDecimal(amount) ?? 0).div(rateOf(limits)).toFixed(2);

/** Why an amount can't be paid: a text of the sheet, and what is filled into it. */
export function checkCopyAmount(text: string, limits: CopyLimits) {
  const { currency, minimum = 0, available } = limits;
  const fault = <Reason extends string>(reason: Reason, amounts: Record<string, number> = {}) => ({
    reason,
    values: {
      currency,
      ...Object.fromEntries(Object.entries(amounts).map(([name, sum]) => [name, rounded(sum)])),
    },
  });

  if (!text.trim()) return fault('enterFollowAmount');
  const amount = readDecimal(text);
  if (!amount || amount.isNegative()) return fault('enterValidAmount');
  if (available <= 0) return fault('signalCapReached');
  if (available < minimum) return fault('investableLessThanMinimum', { available, minimum });
  const balance = balanceOf(limits);
  if (amount.greaterThan(balance)) {
    return fault('insufficientBalance', { balance: balance.toNumber() });
  }
  if (amount.lessThan(minimum)) return fault('amountMustBeAtLeastMinimum', { minimum });
  if (amount.greaterThan(available)) return fault('amountMustNotExceedCap', { max: available });
  return amount.isZero() ? fault('enterValidAmount') : undefined;
}
