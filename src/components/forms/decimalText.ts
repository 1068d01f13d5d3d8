import { Decimal } from 'decimal.js';

import type { Numeric } from '@/core/trading/types';

import { readCommas, toLatinNumber, toPlainNumber } from './typedNumber';

export interface DecimalLimits {
  min: Numeric;
  max: Numeric;
  digits: number;
}

/** Nothing when the value is no number, such as the text of an empty field. */
export function readDecimal(value: Numeric): Decimal | undefined {
  const text = toPlainNumber(String(value).trim());
  return text && Number.isFinite(Number(text)) ? new Decimal(text) : undefined;
}

export const isSameNumber = (value: Numeric, other: Numeric): boolean =>
  value === other || !!readDecimal(value)?.equals(readDecimal(other) ?? NaN);

/**
 * What a field shows of a text that was typed or pasted over another; nothing when it refuses it, since
 * it is no number from end to end.
 */
export function acceptDecimal(typed: string, digits: number, before = ''): string | undefined {
  const known = toLatinNumber(typed).replace(/[\s\u066C]/g, '');
  const text = readCommas(known, digits, before).replace(/\.\d*$/, (decimals) =>
    decimals.slice(0, digits + 1),
  );
  const fits = digits > 0 ? /^\d*(\.\d*)?$/ : /^\d*$/;
  return fits.test(toPlainNumber(text)) ? text : undefined;
}

/** Whether the number is one that the field can show, within its limits. */
export const isInside = (number: Decimal, { min, max, digits }: DecimalLimits): boolean =>
  number.greaterThanOrEqualTo(min) &&
  number.lessThanOrEqualTo(max) &&
  number.decimalPlaces() <= digits;

/** The nearest number that the field can show within its limits. */
export function settleDecimal(number: Decimal, { min, max, digits }: DecimalLimits): string {
  const inside = Decimal.min(Decimal.max(number, min), max);
  const text = inside.toFixed(digits, Decimal.ROUND_HALF_UP);
  return new Decimal(text).greaterThan(max) ? inside.toFixed(digits, Decimal.ROUND_DOWN) : text;
}
