import { Decimal } from 'decimal.js';

import { toNumber } from './amount';

/** An amount as screens have it: the server sends most of them as text. */
export type NumericValue = number | string | null | undefined;

export interface NumberFormat {
  /** Round to `decimalPlaces` instead of cutting; needs `splitDecimal`. */
  enableRounding?: boolean;
  /** Show exactly `decimalPlaces` decimals; otherwise every decimal of the value shows. */
  splitDecimal?: boolean;
  decimalPlaces?: number;
  thousandSeparator?: string;
  decimalSeparator?: string;
}

const LEADING_NUMBER = /^\s*([+-]?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?)/i;

/** The number that a value begins with, written out in full: never "5.5e-17", no digit lost. */
function plainText(value: number | string): string | undefined {
  const number = LEADING_NUMBER.exec(String(value))?.[1];
  return number && new Decimal(number).toFixed();
}

/** Small numbers too: plain text would read "7.4e-7". What is no number stays as it came. */
export const inFull = <Value>(value: Value) =>
  typeof value === 'number' ? new Decimal(value).toFixed() : value;

/**
 * Groups thousands. Nothing gives "-", a zero stays as it was written, and a text that
 * already has a thousands separator comes back unchanged.
 */
export function formatNumber(value: NumericValue, options: NumberFormat = {}): string {
  const {
    enableRounding = false,
    splitDecimal = false,
    decimalPlaces = 2,
    thousandSeparator = ',',
    decimalSeparator = '.',
  } = options;

  if (value === null || value === undefined || value === '') return '-';
  if (typeof value === 'string' && value.includes(thousandSeparator)) return value;
  if (Number(value) === 0) return String(value);

  let text = plainText(value);
  if (!text) return '0.00';
  if (!splitDecimal && typeof value === 'string') text = value;
  if (splitDecimal && enableRounding) {
    const scale = 10 ** decimalPlaces;
    text = plainText(Math.round(Number(text) * scale) / scale) ?? text;
  }

  const [integer = ''] = text.split('.', 1);
  let fraction = text.slice(integer.length + 1);
  if (splitDecimal) fraction = fraction.slice(0, decimalPlaces).padEnd(decimalPlaces, '0');
  const grouped = integer.replace(/\B(?=(?:\d{3})+(?!\d))/g, () => thousandSeparator);
  return fraction ? grouped + decimalSeparator + fraction : grouped;
}

/** With `decimals` the amount is cut, never rounded, and filled with zeros. */
export const formatCurrency = (value: NumericValue, symbol = '', decimals?: number): string =>
  symbol +
  formatNumber(
    value,
    decimals === undefined ? undefined : { splitDecimal: true, decimalPlaces: decimals },
  );

export const formatInteger = (value: NumericValue): string => formatNumber(value);

/** Shows a ratio: 0.1234 gives "12.34%". */
export function formatPercentage(value: NumericValue, decimals = 2): string {
  const ratio = typeof value === 'string' ? parseFloat(value) : Number(value);
  return `${formatNumber(ratio * 100, { splitDecimal: true, decimalPlaces: decimals })}%`;
}

/** Shows a drawdown, which the server sends as a positive percentage, as the loss it is. */
export function signValue(value: NumericValue): string {
  const percentage = toNumber(value);
  return `${percentage > 0 ? '-' : ''}${percentage.toFixed(2)}%`;
}

export const absValue = (value: NumericValue): number | string =>
  typeof value === 'string' ? value.replace(/^-/, '') : Math.abs(value ?? 0);

export function calculateProfitLossRatio(profit: NumericValue, loss: NumericValue): string {
  const gained = toNumber(profit);
  const lost = Math.abs(toNumber(loss));
  if (gained <= 0) return '0';
  return lost === 0 ? '∞' : (gained / lost).toFixed(2);
}
