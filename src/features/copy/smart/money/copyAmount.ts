import { Decimal } from 'decimal.js';

import { readDecimal } from '@/components/forms/decimalText';
import type { SmartCopySignal } from '@/core/api/smartCopySignalsApi';
import { toNumber } from '@/core/format/amount';
import { CURRENCY_RATE } from '@/core/trading/constants';
import type { Numeric } from '@/core/trading/types';

import {
  findInvestmentFault,
  limitTexts,
  type InvestmentFault,
  type InvestmentLimits,
} from '../../pieces/money/investment';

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
  minimum: minimum_deposit === undefined ? undefined : toNumber(minimum_deposit),
  available: toNumber(available_amount),
  wallet: toNumber(String(walletTotal).replace('$', '')),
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

export const boundsOf = (limits: CopyLimits): InvestmentLimits => ({
  ...limits,
  minimum: limits.minimum ?? 0,
  balance: balanceOf(limits),
});

const REASONS = {
  empty: 'enterFollowAmount',
  invalid: 'enterValidAmount',
  full: 'signalCapReached',
  closed: 'investableLessThanMinimum',
  balance: 'insufficientBalance',
  minimum: 'amountMustBeAtLeastMinimum',
  available: 'amountMustNotExceedCap',
} as const satisfies Record<InvestmentFault, string>;

/** Why an amount can't be paid: a text of the sheet, and what is filled into it. */
export function checkCopyAmount(text: string, limits: CopyLimits) {
  const bounds = boundsOf(limits);
  const isNothing = readDecimal(text)?.isZero();
  const fault = findInvestmentFault(text, bounds) ?? (isNothing ? 'invalid' : undefined);
  return fault && { reason: REASONS[fault], values: limitTexts(bounds) };
}
