import { Decimal } from 'decimal.js';

import { readAmount } from '../format/amount';
import { formatNumber as groupThousands } from '../format/number';

import type { Numeric } from './types';

const NOTHING = '--';

/** A text is read as far as it is a number; one with commas is an amount as a whole, or none. */
function toNumber(value: unknown): number {
  if (typeof value !== 'string') return typeof value === 'number' ? value : NaN;
  return value.includes(',') ? (readAmount(value)?.toNumber() ?? NaN) : parseFloat(value);
}

/** Cuts towards minus infinity: a gain never shows too large, nor a loss too small. */
const cut = (value: number, decimals: number): number =>
  new Decimal(value).toDecimalPlaces(decimals, Decimal.ROUND_FLOOR).toNumber();

const round = (value: number, decimals: number): number =>
  Math.round(value * 10 ** decimals) / 10 ** decimals;

/** Groups thousands, with exactly so many decimals; without a count, with those that the value has. */
export function formatAmount(value: unknown, decimals = -1, rounding = true): string {
  const number = toNumber(value);
  if (!Number.isFinite(number)) return NOTHING;
  if (decimals < 0) return groupThousands(number);
  const shown = rounding ? round(number, decimals) : cut(number, decimals);
  // Adding 0 drops the sign of a loss that shows as nothing.
  return groupThousands((shown + 0).toFixed(decimals));
}

/** Money on trading screens, cut to cents. */
export const formatCurrency = (value: unknown, decimals = 2, rounding = false): string =>
  formatAmount(value, decimals, rounding);

/** The same without thousands separators. */
export function formatNumber(value: unknown, decimals = 2, rounding = false): string {
  const number = toNumber(value);
  if (!Number.isFinite(number)) return NOTHING;
  return ((rounding ? number : cut(number, decimals)) + 0).toFixed(decimals);
}

/** A price with the symbol's count of decimals. */
export function formatPrice(
  value: Numeric | null | undefined,
  decimals?: Numeric | null,
  fallbackDecimals = 2,
): string {
  const price = Number(value ?? NaN);
  if (value === '' || Number.isNaN(price)) return NOTHING;
  const places = Number(decimals ?? NaN);
  return price.toFixed(places >= 0 ? places : fallbackDecimals);
}

/** The distance between ask and bid in points. */
export function calculateSpread(
  ask: Numeric | undefined,
  bid: Numeric | undefined,
  digits: number | null | undefined,
): Numeric {
  if (digits === undefined || digits === null) return NOTHING;
  const points = (price: unknown) => Math.round(toNumber(price) * 10 ** digits);
  const spread = points(ask) - points(bid);
  return Number.isNaN(spread) ? NOTHING : spread;
}
