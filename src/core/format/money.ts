import { formatAmount } from '../trading/format';

import { CurrencySymbol } from './currencies';
import { formatCurrency, formatNumber, type NumericValue } from './number';

/** Servers write "--" or the like for what they don't know, which is no 0. */
const isNoNumber = (value: NumericValue): boolean =>
  (value ?? '') !== '' && !/\d/.test(String(value));

/*
 * Four ways to write an amount, all with commas between thousands:
 *
 *                 1234.567    -1234.567    nothing
 *   asSent       1,234.567   -1,234.567    -          what the server settled, to the last digit
 *   rounded       1,234.57    -1,234.57    --         live figures
 *   cut           1,234.56    -1,234.56    -          totals
 *   cautious      1,234.56    -1,234.57    --         results of trades: no gain too large, no loss too small
 */
export const asSent = (value: NumericValue): string =>
  isNoNumber(value) ? '--' : formatNumber(value);
export const rounded = (value: unknown): string => formatAmount(value, 2);
export const cut = (value: NumericValue): string =>
  isNoNumber(value) ? '--' : formatCurrency(value, '', 2);
export const cautious = (value: unknown): string => formatAmount(value, 2, false);

/** "$ 1,234.50". A currency without a symbol of its own gets the one given, or none. */
export const withSymbol = (amount: string, currency?: string | null, otherwise = ''): string =>
  [CurrencySymbol(currency ?? '') ?? otherwise, amount].filter(Boolean).join(' ');

/** "1,234.50 USD" */
export const withCode = (amount: string, currency?: string | null): string =>
  [amount, currency].filter(Boolean).join(' ');
