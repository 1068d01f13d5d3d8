import { toLatinDigits } from '@/core/format/latinDigits';

/** Thousands set apart as the app writes them, or the beginning of such a number. */
const GROUPED = /^-?[1-9]\d{0,2}(,\d{3})*(,\d{0,2}|,\d{3}\.\d*)?$/;
const THOUSANDS = /^-?[1-9]\d{0,2}(,\d{3})+(?!\d)/;

/** The same where only a point behind the thousands tells them from a fraction. */
const GROUPED_PRICE = /^-?[1-9]\d{0,2},(\d{0,3}|\d{3}\.\d*)$/;
const PRICE_THOUSANDS = /^-?[1-9]\d{0,2},\d{3}(?=\.)/;

/**
 * The text of a field as a plain number. A comma stands for thousands where the text is grouped as the
 * app does it, "65,000"; any other is a decimal point. In a fine price "1,085" is a fraction.
 */
export const toPlainNumber = (text: string, isFinePrice = false): string =>
  text
    .replace(isFinePrice ? PRICE_THOUSANDS : THOUSANDS, (whole) => whole.replace(/,/g, ''))
    .replaceAll(',', '.');

/**
 * What a field makes of a text: `press` is given what it shows with one key more. A pasted text goes
 * through the same keys as a typed one, so that both end alike.
 */
export const typeKeys = (typed: string, press: (text: string) => string): string =>
  [...toLatinDigits(typed).replaceAll('\u066B', '.')].reduce(
    (text, key) => (/[\d.,-]/.test(key) ? press(text + key) : text),
    '',
  );

/**
 * Commas stay while the text may be grouped, since the digits to come decide what they mean. The first
 * point of several counts, and decimals that are too many are cut.
 */
export function tidyNumber(text: string, digits?: number, isFinePrice = false): string {
  const isGrouped = (isFinePrice ? GROUPED_PRICE : GROUPED).test(text);
  const [whole = '', ...decimals] = (isGrouped ? text : toPlainNumber(text, isFinePrice)).split(
    '.',
  );
  return decimals.length > 0 ? `${whole}.${decimals.join('').slice(0, digits)}` : whole;
}
