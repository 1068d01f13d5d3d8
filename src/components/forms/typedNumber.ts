import { toLatinDigits } from '@/core/format/latinDigits';

/** Thousands set apart as the app writes them. */
const GROUPED = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;
/** The same before its last group is whole. No number has two decimal points. */
const HALF_GROUPED = /^-?[1-9]\d{0,2}(,\d{3})+,\d{0,2}$/;
/** A comma that may yet turn out to set thousands apart. */
const UNDECIDED = /^-?[1-9]\d{0,2},\d{0,2}$/;
const LONE_COMMA = /^[^,.]*,[^,.]*$/;
/** Thousands and a fraction as half the world writes them. */
const GROUPED_BY_POINTS = /^-?[1-9]\d{0,2}(\.\d{3})+,\d+$/;

/** With the digits and the point that keyboards of all languages have in common. */
export const toLatinNumber = (typed: string): string =>
  toLatinDigits(typed).replaceAll('\u066B', '.');

/** Whether one text is the other with a single character more. */
function isOneApart(text: string, other: string): boolean {
  const [short, long] = text.length < other.length ? [text, other] : [other, text];
  return (
    long.length === short.length + 1 &&
    [...long].some((_, index) => long.slice(0, index) + long.slice(index + 1) === short)
  );
}

/** The text of a field as a plain number. */
export const toPlainNumber = (text: string): string =>
  text.replaceAll(',', GROUPED.test(text) || HALF_GROUPED.test(text) ? '' : '.');

/**
 * What a field shows of a number that was typed or pasted over another text. Where fewer than three
 * decimals are taken, "65,000" is what it is everywhere in the app; any other comma is a decimal point.
 * A typed one stays until the field is left, since the digits behind it decide what it means.
 */
export function readCommas(text: string, digits: number, before: string): string {
  const isTyped = isOneApart(text, before) || (before !== '' && text.startsWith(before));
  const isGrouped = GROUPED.test(text);
  // Thousands stay thousands when a digit is added to them or taken away.
  if (isTyped && !isGrouped && GROUPED.test(before)) return text.replaceAll(',', '');
  if (isTyped && digits < 3 && (isGrouped || UNDECIDED.test(text))) return text;
  if (digits > 2 && LONE_COMMA.test(text)) return text.replace(',', '.');
  return toPlainNumber(!isTyped && GROUPED_BY_POINTS.test(text) ? text.replaceAll('.', '') : text);
}
