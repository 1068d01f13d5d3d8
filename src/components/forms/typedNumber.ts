import { toLatinDigits } from '@/core/format/latinDigits';

/** What a field takes for a number. */
export interface NumberForm {
  /** The decimals that count; without them, all. */
  digits?: number;
  /** A price with so many decimals that "1,085" is a fraction. */
  isFine?: boolean;
  max?: number;
}

/**
 * Thousands set apart by one mark, with the decimals behind the other, or the beginning of such a
 * number. In a fine price only that second mark makes them thousands.
 */
const groupedBy = (mark: string, point: string) => ({
  point,
  amount: new RegExp(
    `^-?[1-9]\\d{0,2}([${mark}]\\d{3})*([${mark}]\\d{0,2}|[${mark}]\\d{3}[${point}]\\d*)?$`,
  ),
  finePrice: new RegExp(`^-?[1-9]\\d{0,2}[${mark}](\\d{0,3}|\\d{3}[${point}]\\d*)$`),
});
const BY_COMMAS = groupedBy(',', '.');
const BY_POINTS = groupedBy('.', ',');

/** Commas alone set thousands apart as the app does it, points alone only where there are several. */
const THOUSANDS = /^-?[1-9]\d{0,2}((,\d{3})+(?!\d)|(\.\d{3})+(?=,)|(\.\d{3}){2,}(?!\d))/;
const PRICE_THOUSANDS = /^-?[1-9]\d{0,2}(,\d{3}(?=\.)|\.\d{3}(?=,))/;

/** The text of a field as a plain number. Of two different marks, the last one begins the decimals. */
export const toPlainNumber = (text: string, isFine = false): string =>
  text
    .replace(isFine ? PRICE_THOUSANDS : THOUSANDS, (whole) => whole.replace(/[.,]/g, ''))
    .replaceAll(',', '.');

/** The same as it counts: the first point of several, and no more decimals than there may be. */
export function readPlainNumber(text: string, { digits, isFine }: NumberForm): string {
  const [whole = '', ...decimals] = toPlainNumber(text, isFine).split('.');
  return decimals.length > 0 ? `${whole}.${decimals.join('').slice(0, digits)}` : whole;
}

/** Arabic and Persian keyboards have digits and a decimal point of their own. */
export const toLatinNumber = (text: string): string =>
  toLatinDigits(text).replaceAll('\u066B', '.');

/** India sets apart only the last three digits, and before them every two: "1,00,000". */
const INDIAN_GROUPS = /(?<!\d)\d{1,2}(,\d\d)+,\d{3}(?!\d)/;

/**
 * What a field makes of a text: `press` is given what it shows with one key more. A pasted text goes
 * through the same keys as a typed one, so that both end alike. Only a whole number shows that it has
 * groups as in India, so these go first.
 */
export const typeKeys = (typed: string, press: (text: string) => string): string =>
  [...toLatinNumber(typed).replace(INDIAN_GROUPS, (number) => number.replaceAll(',', ''))].reduce(
    (text, key) => (/[\d.,-]/.test(key) ? press(text + key) : text),
    '',
  );

/**
 * What a field shows of such a text. Marks stay while they may set thousands apart, since the keys to
 * come decide that: "1.250" counts as 1.25 until a comma follows.
 */
export function tidyNumber(text: string, form: NumberForm): string {
  // Lots never reach a thousand: what follows a point is a fraction, and is cut at once.
  const ways = (form.max ?? Infinity) < 1000 ? [BY_COMMAS] : [BY_COMMAS, BY_POINTS];
  const grouped = ways.find((way) => way[form.isFine ? 'finePrice' : 'amount'].test(text));
  if (!grouped) return readPlainNumber(text, form);
  const [whole = '', decimals] = text.split(grouped.point);
  return decimals === undefined ? whole : whole + grouped.point + decimals.slice(0, form.digits);
}
