/** Keeps a formula or a telephone number in its order among texts from right to left. */
export const leftToRight = (text: string): string => `\u200E${text}\u200E`;

/** The first letter of a text, caught where its script runs from right to left. */
const FIRST_LETTER =
  /([\u0590-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFC])|[A-Za-z\u00C0-\u1FFF\u2C00-\uFFEF]/;

/** Gives a text its own direction, whatever stands before it in its line: to be put at the very start. */
export const directionMark = (text = ''): string =>
  FIRST_LETTER.exec(text)?.[1] ? '\u200F' : '\u200E';

const LATIN_FIRST = /^[^A-Za-z\u0590-\u08FF]*[A-Za-z].*[\u0590-\u08FF]/s;

/**
 * A line that begins with a Latin name or term would run from left to right, although the rest of
 * it is Arabic, Persian or Uyghur.
 */
export const asItsWordsRun = (line: string): string =>
  LATIN_FIRST.test(line) ? `\u200F${line}` : line;
