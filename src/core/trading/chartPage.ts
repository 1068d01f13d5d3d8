import type { MarketQuote } from './types';

/** One candlestick. Its start is on the trade server's clock, in milliseconds. */
export interface Candle {
  open: number;
  high: number;
  low: number;
  close: number;
  timestamp: number;
  volume: number;
}

export const MAIN_INDICATORS = ['MA', 'BOLL', 'EMA', 'BBI'] as const;
export type MainIndicator = (typeof MAIN_INDICATORS)[number];

export const SUB_INDICATORS = ['VOL', 'MACD', 'KDJ'] as const;
export type SubIndicator = (typeof SUB_INDICATORS)[number];

export interface KlineInitPayload {
  data: Candle[];
  indicator: MainIndicator;
  /** Without one there is no chart below the candles. */
  smallIndicator?: SubIndicator;
  /** Decimals of the prices. */
  digits: number;
  isDark: boolean;
  /** Repeated by the page once these candles are drawn. */
  applyGeneration: number;
  periodMinutes: number;
}

/** The functions of the page that draws the candles. The app calls them by scripts that it runs there. */
export interface ChartPage {
  initKlineData: (payload: KlineInitPayload) => void;
  initSimpleKlineData: (payload: Omit<KlineInitPayload, 'smallIndicator'>) => void;
  setKlineApplyGeneration: (generation: number) => void;
  setKlinePeriodByMinutes: (minutes: number) => void;
  /**
   * Replaces all candles. Those of the same account and period only replace what they cover, and the
   * chart stays where it has been scrolled to.
   */
  resetDatas: (candles: Candle[], isSame: boolean) => void;
  /** Applies a quote once the replaced candles are drawn. */
  queueRealtimeTick: (quote: MarketQuote, minutes: number) => void;
  addMoreData: (quote: MarketQuote, minutes: number) => void;
  /** Puts older candles before the others; false ends the asking for more. */
  loadMoreData: (candles: Candle[], hasMore: boolean) => void;
  deleteMainIndicator: (name: MainIndicator) => void;
  switchIndicator: (name: MainIndicator) => void;
  switchSmallIndicator: (name: SubIndicator) => void;
  resizeChart: () => void;
}

/** What the page tells the app, as JSON. */
export type ChartPageMessage =
  /** Asks for the candles before the oldest one. `generation` says which candles these continue. */
  | { action: 'forward'; data: { timestamp: number }; generation: number }
  | { action: 'chart_data_applied'; generation: number }
  /** `lastData` is the newest candle as JSON. */
  | { action: 'chart_ready'; lastData: string };
