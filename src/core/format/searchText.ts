import { toLatinDigits } from './latinDigits';

/** Phones' keyboards put a blank behind each word that they complete, where nobody sees it. */
export const withoutEndBlank = (typed: string): string => typed.trimEnd();

/** A search as servers compare it, whatever digits the keyboard writes. A blank in front counts. */
export const toSearchText = (typed: string): string => withoutEndBlank(toLatinDigits(typed));

/** What has to fit to the letter, such as a code or an account number, typed or pasted. */
export const toExactText = (typed: string): string => toLatinDigits(typed).trim();
