import { readDecimal, settleDecimal } from '@/components/forms/decimalText';
import { toLatinDigits } from '@/core/format/latinDigits';

/**
 * A document's number without the blanks, hyphens and parentheses that it is printed with. Letters
 * of other scripts stay, so that the member can be told of them.
 */
export const filterDocumentNumber = (typed: string): string =>
  toLatinDigits(typed).replace(/[^\p{L}\p{M}\p{N}]/gu, '');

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
