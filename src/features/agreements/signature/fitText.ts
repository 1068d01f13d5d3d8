/** Letters are about this much of their size wide. */
const LETTER = 0.6;
/** Keeps the ends of the letters off the sides. */
const MARGIN = 0.95;

interface Sizes {
  least: number;
  most: number;
}

/** The largest whole size at which a line of text should fit; the largest of all when none does. */
export function estimateFontSize(text: string, width: number, { least, most }: Sizes): number {
  const size = Math.floor(width / (text.length * LETTER));
  return size < least ? most : Math.min(size, most);
}

/** The size after the text has been measured at its estimated one. */
export function refineFontSize(
  estimate: number,
  measured: number,
  width: number,
  { least, most }: Sizes,
): number {
  const fitting = Math.floor((estimate * width * MARGIN) / measured);
  if (measured > width) return Math.max(least, Math.min(fitting, estimate));
  return measured < 0.8 * width ? Math.min(most, fitting) : estimate;
}

/** The size on the pad, which lies sideways, for a name that fits the upright screen. */
export const watermarkSize = (fontSize: number, aspectRatio: number): number =>
  Math.floor((fontSize / aspectRatio) * LETTER);
