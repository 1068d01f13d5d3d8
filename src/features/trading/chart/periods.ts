/** The periods of a candle in minutes; their labels are the same in every language. */
export const KLINE_PERIODS = [
  { label: '1m', value: 1 },
  { label: '5m', value: 5 },
  { label: '15m', value: 15 },
  { label: '30m', value: 30 },
  { label: '1h', value: 60 },
  { label: '4h', value: 240 },
  { label: '1D', value: 1440 },
  { label: '1W', value: 10_080 },
  { label: '1M', value: 43_200 },
] as const;

/** Those that stand beside the chart of a phone held upright. */
export const QUICK_PERIODS: readonly number[] = [1, 15, 60, 240, 1440, 10_080];

export const DEFAULT_PERIOD = 1;
