import { toLatinNumber } from './typedNumber';

/**
 * What a field for whole numbers takes: digits, and the marks of a number that is none. Without its mark
 * "12.5" would count as 125, so it stays for the form to refuse.
 */
export const filterWholeNumber = (typed: string): string =>
  toLatinNumber(typed).replace(/[^\d.,]/g, '');

export const isWholeNumber = (text: string): boolean => /^\d+$/.test(text);
