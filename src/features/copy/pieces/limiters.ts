/*
 * Keep number fields clean while they are typed into. Each hands on what the field shall hold; when
 * it hands on nothing, the field keeps what it held.
 */

type Accept<Value = string> = (value: Value) => void;

const withoutLeadingZeros = (digits: string): string => digits.replace(/^0+(?=\d)/, '');

const capped = (text: string, max?: number): string =>
  max !== undefined && parseFloat(text) > max ? String(max) : text;

/** Extra points disappear, and so do digits that are too many. */
function cut(text: string, decimals: number): string {
  const [whole = '', ...fractions] = text.split('.');
  return fractions.length > 0 ? `${whole}.${fractions.join('').slice(0, decimals)}` : whole;
}

/** Without decimals a lone 0 empties the field, otherwise it cannot be typed. */
export function restrictToPositiveNumbers(
  text: string,
  accept: Accept,
  decimals?: number,
  max?: number,
): void {
  if (decimals === 0) {
    const digits = withoutLeadingZeros(text.replace(/\D/g, ''));
    return accept(digits === '0' ? '' : capped(digits, max));
  }
  const clean = text.replace(/[^\d.]/g, '');
  const number = decimals === undefined ? clean : cut(clean, decimals);
  if (number === '' || parseFloat(number) > 0) accept(capped(number, max));
}

/** The same for a field that holds a number. */
export const restrictToPositiveNumbersWithParse = (
  text: string,
  accept: Accept<number | ''>,
  decimals?: number,
  max?: number,
): void =>
  restrictToPositiveNumbers(
    text,
    (clean) => accept(clean === '' ? '' : parseFloat(clean)),
    decimals,
    max,
  );

export const restrictToZeroToFiftyIntegers = (text: string, accept: Accept, max = 50): void =>
  accept(capped(withoutLeadingZeros(text.replace(/\D/g, '')), max));
