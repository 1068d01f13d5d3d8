const CELL = 48;
const LEAST_GAP = 12;

/**
 * How many avatars stand in a row, and the gap that takes the row to both ends. Quarters add up
 * exactly, whereas a rounding error would push the last one into the next row.
 */
export function layOutAvatars(width: number): { columns: number; gap: number } {
  const columns = Math.max(Math.floor((width + LEAST_GAP) / (CELL + LEAST_GAP)), 1);
  const room = Math.max(width - CELL * columns, 0);
  return { columns, gap: columns > 1 ? Math.floor((room / (columns - 1)) * 4) / 4 : 0 };
}
