import type { DeepPartial, Styles } from 'klinecharts';

import { Colors } from '../../src/components/theme/colors';

const FONT = 'system-ui, sans-serif';

/** The chart in the colours of the app. */
export function stylesOf(isDark: boolean): { page: string; chart: DeepPartial<Styles> } {
  const colors = Colors[isDark ? 'dark' : 'light'];
  const [up, down, none] = [colors.success600, colors.error600, colors.text500];
  const bars = { upColor: up, downColor: down, noChangeColor: none };
  const line = { color: colors.border50, size: 1, style: 'solid' as const };
  const text = { color: colors.text500, size: 10, family: FONT };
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
  const legend = { ...text, marginTop: 2, marginBottom: 0 };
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
          last: { ...bars, text: { family: FONT, size: 10 } },
        },
        tooltip: { showRule: 'follow_cross', title: { show: false }, legend },
      },
      indicator: {
        ohlc: bars,
        bars: [bars],
        lastValueMark: { show: false },
        tooltip: { title: legend, legend },
      },
      xAxis: axis,
      yAxis: axis,
      separator: { color: colors.border100 },
      crosshair: { horizontal: crosshair, vertical: crosshair },
    },
  };
}
