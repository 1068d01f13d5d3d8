import { toLatinDigits } from './latinDigits';

/**
 * A search as servers compare it. Phones' keyboards put a blank behind each word that they complete,
 * and write the digits of their language. A blank in front counts.
 */
export const toSearchText = (typed: string): string => toLatinDigits(typed).trimEnd();
