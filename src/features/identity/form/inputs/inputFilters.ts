import { readDecimal, settleDecimal } from '@/components/forms/decimalText';
import { toLatinDigits } from '@/core/format/latinDigits';
import { filterEmoji } from '@/core/format/typedText';

/** Phones' keyboards write the apostrophe of O’Neil in the typographic form. */
const NAME = /^[\p{L}\p{M}\s'’().-]*$/u;

/** The name field after a change; it refuses digits and signs. */
export const acceptName = (typed: string, current: string): string =>
  NAME.test(typed) ? filterEmoji(typed) : current;

/** What a field for numbers shows of what was typed. */
export function formatDigit(typed: string, decimals: number): string {
  const text = toLatinDigits(typed)
    .replace(/[,\u066B]/g, '.')
    .replace(/[^\d.]/g, '');
  const [whole = '', ...fractions] = text.split('.');
  const plain = whole.replace(/^0+(?=\d)/, '');
  if (fractions.length === 0) return plain;
  return `${plain || '0'}.${fractions.join('').slice(0, decimals)}`;
}

const SHARE = { min: 0.01, max: 100, digits: 2 };

/** A percentage once its field is left. */
export function settlePercent(value: string | number): number | '' {
  const number = readDecimal(value);
  return number ? Number(settleDecimal(number, SHARE)) : '';
}
