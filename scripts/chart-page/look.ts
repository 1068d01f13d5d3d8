import type { DeepPartial, Styles } from 'klinecharts';

import { Colors } from '../../src/components/theme/colors';

import { CANDLE_LEGEND, FONT, LEGEND, TEXT_SIZE, textWidth } from './legends';

const LABEL_PADDING = 12;

/** The room for prices beside the chart. One that grows and shrinks with them would draw all anew. */
function axisWidth(highest: number, digits: number): number {
  const longest = `-${highest.toLocaleString('en', { minimumFractionDigits: digits, maximumFractionDigits: digits })}`;
  return textWidth(longest) + LABEL_PADDING;
}

interface Look {
  isDark: boolean;
  highest: number;
  digits: number;
}

/** The chart in the colours of the app. */
export function stylesOf({ isDark, highest, digits }: Look): {
  page: string;
  chart: DeepPartial<Styles>;
} {
  const colors = Colors[isDark ? 'dark' : 'light'];
  const [up, down, none] = [colors.success600, colors.error600, colors.text500];
  const bars = { upColor: up, downColor: down, noChangeColor: none };
  const line = { color: colors.border50, size: 1, style: 'solid' as const };
  const text = { color: colors.text500, size: TEXT_SIZE, family: FONT };
  const mark = { ...text, textFamily: FONT };
  const axis = {
    axisLine: { color: colors.border100 },
    tickLine: { show: false },
    tickText: text,
  };
  const crosshair = {
    line: { color: colors.text400 },
    text: { ...text, color: colors.background0, backgroundColor: colors.text800, borderSize: 0 },
  };
  const legend = { ...text, ...LEGEND };
  return {
    page: colors.background0,
    chart: {
      grid: { horizontal: line, vertical: { show: false } },
      candle: {
        bar: {
          ...bars,
          upBorderColor: up,
          downBorderColor: down,
          noChangeBorderColor: none,
          upWickColor: up,
          downWickColor: down,
          noChangeWickColor: none,
        },
        priceMark: {
          high: mark,
          low: mark,
          last: { ...bars, text: { family: FONT, size: TEXT_SIZE } },
        },
        tooltip: {
          showRule: 'follow_cross',
          title: { show: false },
          legend: { ...legend, template: CANDLE_LEGEND },
        },
      },
      indicator: {
        ohlc: bars,
        bars: [bars],
        lastValueMark: { show: false },
        // The app names the indicators below the chart.
        tooltip: { title: { show: false }, legend },
      },
      xAxis: axis,
      yAxis: { ...axis, size: axisWidth(highest, digits) },
      separator: { color: colors.border100 },
      crosshair: { horizontal: crosshair, vertical: crosshair },
    },
  };
}
