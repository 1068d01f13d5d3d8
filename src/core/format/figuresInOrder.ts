import { i18n } from '../i18n';

const FIGURES = /(?<![\w.,:/-])[-+]?\d/g;
const LETTERS_FROM_RIGHT = /[\u0590-\u08FF]/;

/**
 * Keeps the figures of a line in their order where the app's words run from right to left: there a
 * minus would change its side, and a date would begin with its day.
 */
export function figuresInOrder(figures: string | number): string {
  const line = String(figures);
  if (i18n.dir() !== 'rtl') return line;
  const ordered = line.replace(FIGURES, '\u200E$&');
  // The first mark gives the whole line its direction.
  return LETTERS_FROM_RIGHT.test(line) ? `\u200F${ordered}` : ordered;
}
