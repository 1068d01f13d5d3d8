import type { TooltipComponentOption } from 'echarts/components';

import type { Colors } from '@/components/theme/colors';

/** The colour tokens of the current mode. */
export type ColorTable = (typeof Colors)['light'];

/** The tooltip of one entry of the data, with the given text. */
export function tooltipOf(
  colors: ColorTable,
  text: (index: number, entry: { seriesName?: string; percent?: number }) => string,
  backgroundColor = colors.background800,
): TooltipComponentOption {
  return {
    backgroundColor,
    borderColor: backgroundColor,
    textStyle: { color: colors.text0, fontSize: 12 },
    formatter: (touched) => {
      const entry = Array.isArray(touched) ? touched[0] : touched;
      return entry ? text(entry.dataIndex, entry) : '';
    },
  };
}

/** Colours from the top of an area to its bottom. */
export const fadingDown = (...colorStops: { offset: number; color: string }[]) => ({
  color: { type: 'linear' as const, x: 0, y: 0, x2: 0, y2: 1, colorStops },
});

const UNITS = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

/**
 * Shortens the figures of an axis: 1500 is "1.5K". They are multiples of one step, so that written
 * whole they have the decimals that tell them apart, and no more.
 */
export function formatEnglishNumber(value: number): string {
  const [size, letter] = UNITS.find(([least]) => Math.abs(value) >= least) ?? [1, ''];
  // Without the last digits, where fractions leave their dust.
  return Number((value / size).toPrecision(12)) + letter;
}

export const withUnit = (value: string, unit?: string) => (unit ? `${value} ${unit}` : value);

/** What a screen reader says of a chart: all of a short one, else where it starts and ends. */
export function spoken(entries: readonly { label: string; value: number | string }[]): string {
  const said = entries.length > 12 ? [entries.at(0), entries.at(-1)] : entries;
  return said.map((entry) => entry && `${entry.label} ${entry.value}`).join(', ');
}
