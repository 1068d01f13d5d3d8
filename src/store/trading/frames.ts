import { Decimal } from 'decimal.js';

import type { MarketQuote, PriceChange, TradeSocketEvent } from '@/core/trading/types';

type QuoteFields = [
  symbol: string,
  askPrice: string,
  bidPrice: string,
  time: string,
  todayOpen: string,
  highest: string,
  lowest: string,
  yesterdayClose: string,
];

/** Empty text is no price, though `Number` takes it for 0. */
const toNumber = (price: string): number => (price ? Number(price) : NaN);

/** Prices have fewer digits than a number holds exactly, so plain numbers compare them right. */
function compare(price: number, before: number): PriceChange {
  if (price > before) return 'up';
  return price < before ? 'down' : 'unchanged';
}

function changePercent(bid: string, yesterdayClose: string): string {
  const close = toNumber(yesterdayClose);
  if (!close || Number.isNaN(toNumber(bid))) return '0.00';
  return new Decimal(bid).minus(yesterdayClose).div(yesterdayClose).times(100).toFixed(2);
}

/** The event in a frame such as `#{"event": …}`; undefined for other frames. */
export const readEvent = (frame: string): TradeSocketEvent | undefined =>
  frame.startsWith('#') && frame.includes('event') ? JSON.parse(frame.slice(1)) : undefined;

/**
 * The quote in a line such as `EURUSD 1.10012 1.10000 1700000000 …`; undefined for a shorter frame.
 * `storedQuote` gives the quote that it replaces.
 */
export function readQuote(
  frame: string,
  storedQuote: (symbol: string) => MarketQuote | undefined,
): MarketQuote | undefined {
  const fields = frame.split(' ');
  if (fields.length < 8) return undefined;
  const [symbol, askPrice, bidPrice, time, todayOpen, highest, lowest, yesterdayClose] =
    fields as QuoteFields;
  const stored = storedQuote(symbol);
  const bid = toNumber(bidPrice);
  const ask = toNumber(askPrice);
  const askBefore = stored ? toNumber(stored.askPrice) : NaN;
  const bidBefore = stored ? toNumber(stored.bidPrice) : NaN;
  const isComparable = !Number.isNaN(ask + bid + askBefore + bidBefore);
  return {
    symbol,
    askPrice,
    bidPrice,
    time,
    todayOpen,
    highest,
    lowest,
    yesterdayClose,
    askPriceChange: isComparable ? compare(ask, askBefore) : 'unchanged',
    bidPriceChange: isComparable ? compare(bid, bidBefore) : 'unchanged',
    changePercent: changePercent(bidPrice, yesterdayClose),
    high: bid,
    low: bid,
    volume: 1,
  };
}
