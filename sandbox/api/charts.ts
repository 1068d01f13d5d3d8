import type * as api from '../../src/core/api/tradeApi';
import { SERVER_OFFSET, serverSeconds } from '../market/clock';
import { forAnyone, type Family } from '../reply';

const DAY = 24 * 60 * 60;
const WEEK_IN_MINUTES = 10_080;
const MONTH_IN_MINUTES = 43_200;
/** 1970 began on a Thursday. */
const FIRST_MONDAY = 4 * DAY;
/** Nothing is older. */
const FIRST_CANDLE = Date.UTC(2015, 0) / 1000;

/** When the candle of a time begins, and those before it, in seconds on the trade servers' clock. */
function startOf(minutes: number, time: number, back: number): number {
  if (minutes === MONTH_IN_MINUTES) {
    const date = new Date(time * 1000);
    return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - back) / 1000;
  }
  const length = minutes * 60;
  const shift = minutes === WEEK_IN_MINUTES ? FIRST_MONDAY : 0;
  return (Math.floor((time - shift) / length) - back) * length + shift;
}

export const createChartHandlers: Family = ({ market }) => ({
  '/api/kchart/chart': forAnyone<typeof api.getKLineChartApi>(({ body }) => {
    const { symbol, date: minutes, end, count } = body;
    const digits = market.instruments.get(symbol)?.digits;
    if (digits === undefined) return [];
    const newest = end ? end - 1 : serverSeconds(Date.now());
    const utc = (seconds: number) => (seconds - SERVER_OFFSET) * 1000;
    const candles = Array.from({ length: count }, (_, back) => {
      const start = startOf(minutes, newest, back);
      const candle = market.candle(symbol, utc(start), utc(startOf(minutes, start, -1)));
      if (!candle || start < FIRST_CANDLE) return [];
      const { open: o, high: h, low: l, close: c } = candle;
      return [{ o, h, l, c, t: start, v: Math.round((h - l) * 10 ** digits) + 1 }];
    });
    return candles.flat().reverse();
  }),
  '/api/trade/get_ratio': forAnyone<typeof api.getKLineChartRatioApi>(() => ({
    sell: 46,
    buy: 54,
  })),
});
