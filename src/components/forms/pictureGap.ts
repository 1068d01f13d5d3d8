const SIZE = 48;
const LEAST_GAP = 12;

/**
 * The gap between pictures that takes a row to both ends. Quarters add up exactly, whereas a rounding
 * error would push the last picture into the next row.
 */
export function pictureGap(width: number): number {
  const columns = Math.floor((width + LEAST_GAP) / (SIZE + LEAST_GAP));
  return columns > 1 ? Math.floor(((width - SIZE * columns) / (columns - 1)) * 4) / 4 : LEAST_GAP;
}
