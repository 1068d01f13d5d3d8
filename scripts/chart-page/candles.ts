import type { Candle } from '../../src/core/trading/chartPage';
import type { MarketQuote } from '../../src/core/trading/types';

const MINUTE = 60_000;
const MONTH_MINUTES = 43_200;

/** All candles once each, the oldest first. Of two with one start the later given counts. */
export function inOrder(...lists: readonly Candle[][]): Candle[] {
  const byStart = new Map(lists.flat().map((candle) => [candle.timestamp, candle]));
  return [...byStart.values()].sort((a, b) => a.timestamp - b.timestamp);
}

/** The start of the candle that a moment belongs to, counted on from a candle of the same period. */
export function startOf(time: number, minutes: number, candle: number): number {
  if (minutes === MONTH_MINUTES) {
    const date = new Date(time);
    return Date.UTC(date.getUTCFullYear(), date.getUTCMonth());
  }
  const length = minutes * MINUTE;
  return candle + Math.floor((time - candle) / length) * length;
}

/**
 * The newest candle with a quote in it, or the next one that it opens. Undefined for a quote that is
 * older than the candle or says nothing new.
 */
export function withQuote(newest: Candle, quote: MarketQuote, minutes: number): Candle | undefined {
  const price = Number(quote.bidPrice);
  const time = Number(quote.time) * 1000;
  const start = startOf(time, minutes, newest.timestamp);
  if (!price || !(start >= newest.timestamp)) return undefined;
  if (start > newest.timestamp) {
    return { timestamp: start, open: price, high: price, low: price, close: price, volume: 1 };
  }
  return {
    ...newest,
    close: price,
    high: Math.max(newest.high, price),
    low: Math.min(newest.low, price),
    volume: newest.volume + 1,
  };
}

/** Small prices read "7.4e-7" as text. */
function decimalsOf(price: number): number {
  const [digits = '', exponent = 0] = String(price).split('e');
  return (digits.split('.')[1]?.length ?? 0) - Number(exponent);
}

/** The decimals that the prices of the candles need. */
export const digitsOf = (candles: Candle[]): number =>
  Math.max(0, ...candles.map(({ close }) => decimalsOf(close)));
