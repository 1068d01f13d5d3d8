import { Decimal } from 'decimal.js';

import type { Numeric } from '@/core/trading/types';

import { tidyNumber, toPlainNumber, typeKeys, type NumberForm } from './typedNumber';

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

/** What a field shows of a text that was typed or pasted; nothing when there is no number in it. */
export function acceptDecimal(typed: string, form: NumberForm): string | undefined {
  const text = typeKeys(typed.replaceAll('-', ''), (keys) => tidyNumber(keys, form));
  return text || !typed ? text : undefined;
}

export const isInside = (number: Decimal, { min, max }: DecimalLimits): boolean =>
  number.greaterThanOrEqualTo(min) && number.lessThanOrEqualTo(max);

/** The nearest number that the field can show within its limits. */
export function settleDecimal(number: Decimal, { min, max, digits }: DecimalLimits): string {
  const inside = Decimal.min(Decimal.max(number, min), max);
  const text = inside.toFixed(digits, Decimal.ROUND_HALF_UP);
  return new Decimal(text).greaterThan(max) ? inside.toFixed(digits, Decimal.ROUND_DOWN) : text;
}
