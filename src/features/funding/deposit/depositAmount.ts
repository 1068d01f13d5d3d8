import { Decimal } from 'decimal.js';

import { toNumber } from '@/core/format/amount';
import type { Numeric } from '@/core/trading/types';

type Limit = Numeric | null | undefined;

/** Whether an amount lies within a channel's limits. One of 0 is none. */
export function shouldShowDepositCurrencyExchange(amount: Limit, min: Limit, max: Limit): boolean {
  const value = toNumber(amount);
  const [least, most] = [toNumber(min), toNumber(max)];
  return value > 0 && value >= least && (most <= 0 || value <= most);
}

/** What the exchange boxes say of an amount that has been typed. */
export function getDepositCurrencyExchangeDisplay(
  amount: Limit,
  min: Limit,
  max: Limit,
  hasAccount = true,
) {
  const canCalculate = shouldShowDepositCurrencyExchange(amount, min, max);
  return {
    amount: canCalculate ? Number(amount) : 0,
    amountPlaceholder: canCalculate ? undefined : '--',
    canCalculate,
    shouldShowDiffTips: canCalculate && hasAccount,
  };
}

const DEFAULT_PRECISION = 2;

/** The decimals that a channel takes; cents where it does not say. */
export function getDepositPaymentAmountPrecision(precision: Limit): number {
  const decimals = Number(precision ?? NaN);
  const isGiven = String(precision).trim() !== '' && Number.isInteger(decimals) && decimals >= 0;
  return isGiven ? decimals : DEFAULT_PRECISION;
}

export const getDepositPaymentRoundingMode = (mode?: string | null): 'floor' | 'ceil' =>
  mode === 'floor' ? 'floor' : 'ceil';

/** What lies beyond these decimals is the noise of a rate, not a part of the sum. */
const GUARD_DECIMALS = 8;
const MAX_DECIMALS = 100;

/** The sum that the member pays, as the channel takes it: "12.5", never "12.50". */
export function formatDepositPaymentDisplayAmount(
  value: number | null | undefined,
  precision?: Limit,
  mode?: string | null,
): string {
  const decimals = getDepositPaymentAmountPrecision(precision);
  const exact = Decimal.max(0, value || 0).toDecimalPlaces(
    Math.min(decimals + GUARD_DECIMALS, MAX_DECIMALS),
    Decimal.ROUND_HALF_UP,
  );
  const rounding =
    getDepositPaymentRoundingMode(mode) === 'floor' ? Decimal.ROUND_DOWN : Decimal.ROUND_UP;
  return exact.toDecimalPlaces(decimals, rounding).toFixed();
}
