const SIZE = 48;
const LEAST_GAP = 12;

/**
 * The gap between avatars that takes a row to both ends. Quarters add up exactly, whereas a rounding
 * error would push the last avatar into the next row.
 */
export function avatarGap(width: number): number {
  const columns = Math.floor((width + LEAST_GAP) / (SIZE + LEAST_GAP));
  return columns > 1 ? Math.floor(((width - SIZE * columns) / (columns - 1)) * 4) / 4 : LEAST_GAP;
}
