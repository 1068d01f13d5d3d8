import {
  init,
  type Chart,
  type DataLoaderGetBarsParams,
  type IndicatorCreate,
  type Period,
} from 'klinecharts';

import type {
  Candle,
  ChartPage,
  ChartPageMessage,
  KlineInitPayload,
} from '../../src/core/trading/chartPage';
import type { MarketQuote } from '../../src/core/trading/types';

import { digitsOf, inOrder, withQuote } from './candles';
import { CANDLE_PANE, clearOfLegends, formatVolume, textWidth } from './legends';
import { stylesOf } from './look';
import { newestOnly } from './newestOnly';
import { followPinch } from './pinch';

declare global {
  interface Window {
    ReactNativeWebView?: { postMessage: (text: string) => void };
  }
}

/** How long the app may take to send older candles before a later scroll asks again. */
const PATIENCE = 10_000;
/** Quotes come faster than eyes can follow, and each drawing costs the same. */
const DRAWING_INTERVAL = 100;
const RIGHT_MARGIN = 24;
const SUB_PANE = 'sub_pane';
const SUB_PANE_HEIGHT = 76;

const tell = (message: ChartPageMessage): void =>
  window.ReactNativeWebView?.postMessage(JSON.stringify(message));

let chart: Chart | null = null;
/** The candles on the chart, except for those that the newest quotes have changed since. */
let candles: Candle[] = [];
const newestCandle = (): Candle | undefined => candles[candles.length - 1];
let generation = 0;
let minutes = 1;
let hasOlder = true;
/** Waits for older candles. */
let giveOlder: DataLoaderGetBarsParams['callback'] | undefined;
let patience: ReturnType<typeof setTimeout> | undefined;
/** Older candles that came when nobody asked. */
let spare: { candles: Candle[]; hasMore: boolean } | undefined;
/** Takes the newest candle as quotes change it. */
let update: ((candle: Candle) => void) | undefined;
let isDrawing = false;
let queued: { quote: MarketQuote; minutes: number } | undefined;
let lastQuote: MarketQuote | undefined;
/** The newest candle has been drawn a moment ago. */
let isResting = false;
let isUpdateDue = false;

function periodOf(minutes: number): Period {
  if (minutes >= 43_200) return { type: 'month', span: 1 };
  if (minutes >= 10_080) return { type: 'week', span: 1 };
  if (minutes >= 1440) return { type: 'day', span: 1 };
  return minutes >= 60 ? { type: 'hour', span: minutes / 60 } : { type: 'minute', span: minutes };
}

function answerOlder(older: Candle[], hasMore: boolean): void {
  const give = giveOlder;
  giveOlder = undefined;
  clearTimeout(patience);
  const first = candles[0]?.timestamp ?? Infinity;
  const fresh = inOrder(older).filter(({ timestamp }) => timestamp < first);
  candles = [...fresh, ...candles];
  hasOlder = hasMore;
  give?.(fresh as never[], { forward: hasMore });
}

/** The chart asks for all of its candles here, and for older ones when it is scrolled to its start. */
function getBars({ type, timestamp, callback }: DataLoaderGetBarsParams): void {
  if (type === 'init') return callback([...candles] as never[], { forward: hasOlder });
  if (type !== 'forward' || timestamp === null) return callback([]);
  giveOlder = callback;
  if (spare) {
    const { candles, hasMore } = spare;
    spare = undefined;
    return answerOlder(candles, hasMore);
  }
  patience = setTimeout(() => answerOlder([], true), PATIENCE);
  tell({ action: 'forward', data: { timestamp }, generation });
}

const keepLegendsClear = (of: Chart, paneId: string) =>
  of.overrideYAxis({ paneId, gap: { top: 0, bottom: 0 }, createRange: clearOfLegends });

function createChart(): Chart | null {
  const surface = document.getElementById('chart');
  const created =
    surface &&
    init(surface, {
      timezone: 'Etc/UTC',
      // Small prices are written in full.
      decimalFold: { format: String },
      formatter: { formatBigNumber: (volume) => formatVolume(Number(volume)) },
    });
  if (!created) return null;
  followPinch(created, surface);
  created.setOffsetRightDistance(RIGHT_MARGIN);
  keepLegendsClear(created, CANDLE_PANE);
  created.overrideXAxis({
    // Times that the edges would cut are left out.
    createTicks: ({ bounding, defaultTicks }) =>
      defaultTicks.filter(({ coord, text }) => {
        const half = textWidth(String(text)) / 2;
        return coord >= half && coord + half <= bounding.width;
      }),
  });
  created.setDataLoader({
    getBars,
    subscribeBar: ({ callback }) => (update = callback as typeof update),
    unsubscribeBar: () => (update = undefined),
  });
  return created;
}

function showIndicator(indicator: IndicatorCreate, isStacked?: boolean): void {
  const id = chart?.createIndicator(indicator, isStacked);
  const [created] = id ? (chart?.getIndicators({ id }) ?? []) : [];
  if (created)
    chart?.overrideIndicator({ ...indicator, id: created.id, calc: newestOnly(created.calc) });
}

const showMain = (name: string) =>
  showIndicator({ name, id: `main ${name}`, paneId: CANDLE_PANE }, true);

function showSub(name: string): void {
  chart?.removeIndicator({ paneId: SUB_PANE });
  // Differences of prices are too small for fewer decimals than the prices have.
  const precision = name === 'MACD' ? chart?.getSymbol()?.pricePrecision : undefined;
  showIndicator({ name, paneId: SUB_PANE, ...(precision && { precision }) });
  chart?.setPaneOptions({ id: SUB_PANE, height: SUB_PANE_HEIGHT });
  if (chart) keepLegendsClear(chart, SUB_PANE);
}

/** Gives the way back to the past that one looks at, for when the candles have been drawn anew. */
function holdPlace(of: Chart): () => void {
  const shown = of.getDataList();
  const { to } = of.getVisibleRange();
  const held = to < shown.length && shown[to - 1];
  if (!held) return () => {};
  const place = () => [of.convertToPixel([{ timestamp: held.timestamp }])].flat()[0]?.x ?? 0;
  const before = place();
  return () => of.scrollByDistance(before - place());
}

/** Draws other candles, and tells once they can be seen. */
function draw(next: Candle[], { digits, isSame = false }: { digits?: number; isSame?: boolean }) {
  const fresh = inOrder(next);
  const newest = newestCandle();
  const first = fresh[0];
  // With a hole between them the older candles are of no use.
  const continues = isSame && !!newest && !!first && first.timestamp <= newest.timestamp;
  const goBack = continues && chart ? holdPlace(chart) : undefined;
  candles = continues ? inOrder(candles, fresh) : fresh;
  hasOlder ||= !continues;
  giveOlder = undefined;
  clearTimeout(patience);
  spare = undefined;
  lastQuote = undefined;
  isDrawing = true;
  const period = periodOf(minutes);
  const shown = chart?.getPeriod();
  if (digits !== undefined) {
    chart?.setSymbol({ ticker: '', pricePrecision: digits, volumePrecision: 0 });
  }
  // Each of these loads the candles; once is enough.
  if (shown?.type !== period.type || shown.span !== period.span) chart?.setPeriod(period);
  else if (digits === undefined) chart?.resetData();
  goBack?.();

  const drawn = generation;
  requestAnimationFrame(() =>
    requestAnimationFrame(() => {
      if (drawn !== generation) return;
      isDrawing = false;
      tell({ action: 'chart_data_applied', generation });
      if (queued) page.addMoreData(queued.quote, queued.minutes);
      queued = undefined;
    }),
  );
}

function start({ data, indicator, smallIndicator, digits, isDark, ...of }: KlineInitPayload): void {
  generation = of.applyGeneration;
  minutes = of.periodMinutes;
  if (chart) chart.removeIndicator();
  else chart = createChart();
  const highest = Math.max(...data.map(({ high }) => high));
  const styles = stylesOf({ isDark, highest, digits });
  document.body.style.background = styles.page;
  chart?.setStyles(styles.chart);
  draw(data, { digits });
  showMain(indicator);
  if (smallIndicator) showSub(smallIndicator);
  const newest = newestCandle();
  if (newest) tell({ action: 'chart_ready', lastData: JSON.stringify(newest) });
}

const isSame = (a: MarketQuote | undefined, b: MarketQuote): boolean =>
  a?.time === b.time &&
  a.bidPrice === b.bidPrice &&
  a.askPrice === b.askPrice &&
  a.quoteSeq === b.quoteSeq;

/** Draws a quote at once, and those that follow it soon together. */
function showNewest(): void {
  isResting = isUpdateDue;
  if (!isUpdateDue) return;
  isUpdateDue = false;
  const newest = newestCandle();
  if (newest) update?.({ ...newest });
  setTimeout(showNewest, DRAWING_INTERVAL);
}

const page: ChartPage = {
  initKlineData: start,
  initSimpleKlineData: start,
  setKlineApplyGeneration(next) {
    generation = next;
  },
  setKlinePeriodByMinutes(next) {
    minutes = next;
  },
  resetDatas(next, isSame) {
    if (chart) return draw(next, { isSame });
    // The first load failed, and nothing has told how to draw.
    start({
      data: next,
      indicator: 'MA',
      smallIndicator: 'VOL',
      digits: digitsOf(next),
      isDark: matchMedia('(prefers-color-scheme: dark)').matches,
      applyGeneration: generation,
      periodMinutes: minutes,
    });
  },
  queueRealtimeTick(quote, minutes) {
    if (isDrawing) queued = { quote, minutes };
    else page.addMoreData(quote, minutes);
  },
  addMoreData(quote, quoteMinutes) {
    const newest = newestCandle();
    if (!newest || quoteMinutes !== minutes || isSame(lastQuote, quote)) return;
    lastQuote = quote;
    const next = withQuote(newest, quote, minutes);
    if (!next) return;
    // A candle that is complete has to reach the chart before the next one does.
    if (next.timestamp > newest.timestamp) {
      if (isUpdateDue) update?.(newest);
      candles.push(next);
    } else {
      candles[candles.length - 1] = next;
    }
    isUpdateDue = true;
    if (!isResting) showNewest();
  },
  loadMoreData(older, hasMore) {
    if (giveOlder) answerOlder(older, hasMore);
    else spare = { candles: older, hasMore };
  },
  deleteMainIndicator(name) {
    chart?.removeIndicator({ paneId: CANDLE_PANE, name });
  },
  switchIndicator: showMain,
  switchSmallIndicator: showSub,
  resizeChart: () => chart?.resize(),
};

Object.assign(window, page);
