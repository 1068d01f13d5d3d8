import type { AxisRange } from 'klinecharts';

/** How many lines figures fill that stand beside each other as long as there is room. */
export function countLines(widths: readonly number[], room: number): number {
  let lines = widths.length > 0 ? 1 : 0;
  let filled = 0;
  for (const width of widths) {
    if (filled > 0 && filled + width > room) {
      lines += 1;
      filled = 0;
    }
    filled += width;
  }
  return lines;
}

/** Widens the range of an axis so that its values keep clear of so many points above and below. */
export function withMargins(range: AxisRange, height: number, above: number, below: number) {
  // However low the pane is, half of it belongs to the values.
  const squeeze = Math.min(1, height / 2 / (above + below));
  const perPoint = range.realRange / (height - (above + below) * squeeze);
  const realFrom = range.realFrom - below * squeeze * perPoint;
  const realTo = range.realTo + above * squeeze * perPoint;
  return { ...range, realFrom, realTo, realRange: realTo - realFrom };
}
