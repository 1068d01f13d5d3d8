import { utils, type AxisCreateRangeCallback } from 'klinecharts';

import { countLines, withMargins } from './room';

export const CANDLE_PANE = 'candle_pane';

export const TEXT_SIZE = 10;
export const FONT = 'system-ui, sans-serif';

export const textWidth = (text: string): number =>
  utils.calcTextWidth(text, TEXT_SIZE, 'normal', FONT);

/** Around each figure of a legend. */
export const LEGEND = { marginLeft: 4, marginRight: 4, marginTop: 2, marginBottom: 1 };
/** Around the legends of a pane, as the library has it. */
const EDGE = 4;
const LINE = TEXT_SIZE + LEGEND.marginTop + LEGEND.marginBottom;
/** For the mark of the highest price under the legends, and that of the lowest. */
const MARK = 14;

/** Volumes as the chart writes them: 37,141 is "37.1K". */
export const { format: formatVolume } = new Intl.NumberFormat('en', {
  notation: 'compact',
  maximumFractionDigits: 1,
});
const LONGEST_VOLUME = '888.8K';

/** The prices of the candle under a finger. Its time stands below, and its volume has a legend too. */
export const CANDLE_LEGEND = [
  { title: 'O ', value: '{open}' },
  { title: 'H ', value: '{high}' },
  { title: 'L ', value: '{low}' },
  { title: 'C ', value: '{close}' },
];

/** Keeps what a pane draws clear of its legends, also of the one that comes with a finger. */
export const clearOfLegends: AxisCreateRangeCallback = ({ chart, paneId, defaultRange }) => {
  const size = chart.getSize(paneId, 'main');
  const indicators = chart.getIndicators({ paneId });
  if (!size?.height) return defaultRange;
  const isCandles = paneId === CANDLE_PANE;
  const digits = isCandles ? chart.getSymbol()?.pricePrecision : indicators[0]?.precision;
  const longest = indicators.some(({ shouldFormatBigNumber }) => shouldFormatBigNumber)
    ? LONGEST_VOLUME
    : defaultRange.realTo.toLocaleString('en', { minimumFractionDigits: digits });
  const linesOf = (titles: (string | undefined)[]) =>
    countLines(
      titles.map(
        (title) => textWidth(`${title}${longest}`) + LEGEND.marginLeft + LEGEND.marginRight,
      ),
      size.width - 2 * EDGE,
    );
  const legends = indicators.map(({ figures }) => figures.flatMap(({ title }) => title ?? []));
  if (isCandles) legends.push(CANDLE_LEGEND.map(({ title }) => title));
  const lines = legends.reduce((sum, titles) => sum + linesOf(titles), 0);
  const mark = isCandles ? MARK : 2;
  return withMargins(defaultRange, size.height, EDGE + lines * LINE + mark, mark);
};
