import { Decimal } from 'decimal.js';

import { toLatinDigits } from '@/core/format/latinDigits';
import type { Numeric } from '@/core/trading/types';

export interface DecimalLimits {
  min: Numeric;
  max: Numeric;
  digits: number;
}

/** Nothing when the value is no number, such as the text of an empty field. */
export function readDecimal(value: Numeric): Decimal | undefined {
  const text = String(value).trim();
  return text && Number.isFinite(Number(text)) ? new Decimal(text) : undefined;
}

export const isSameNumber = (value: Numeric, other: Numeric): boolean =>
  value === other || !!readDecimal(value)?.equals(readDecimal(other) ?? NaN);

/** The typed text with a point and plain digits; nothing when the field refuses it. */
export function acceptDecimal(typed: string, digits: number): string | undefined {
  const text = toLatinDigits(typed).replace(/[,\u066B]/g, '.');
  const fits = digits > 0 ? new RegExp(`^\\d*(\\.\\d{0,${digits}})?$`) : /^\d*$/;
  return fits.test(text) ? text : undefined;
}

export const isInside = (number: Decimal, { min, max }: DecimalLimits): boolean =>
  number.greaterThanOrEqualTo(min) && number.lessThanOrEqualTo(max);

/** The nearest number that the field can show within its limits. */
export function settleDecimal(number: Decimal, { min, max, digits }: DecimalLimits): string {
  const inside = Decimal.min(Decimal.max(number, min), max);
  const text = inside.toFixed(digits, Decimal.ROUND_HALF_UP);
  return new Decimal(text).greaterThan(max) ? inside.toFixed(digits, Decimal.ROUND_DOWN) : text;
}
