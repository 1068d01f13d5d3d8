/**
 * Turns the digits that Arabic and Persian keyboards write into those of the server. On iPhones set
 * to such a region they are the only ones on the number pad.
 */
export const toLatinDigits = (text: string): string =>
  text.replace(/[\u0660-\u0669\u06F0-\u06F9]/g, (digit) => String(digit.charCodeAt(0) & 15));
