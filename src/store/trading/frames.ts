import { Decimal } from 'decimal.js';

import { readAmount } from '@/core/format/amount';
import { isRecord } from '@/core/records';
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

/** Plain numbers do, except next to half a hundredth, where their error would tip the balance. */
function changePercent(bid: number, yesterdayClose: number): string {
  if (!yesterdayClose || Number.isNaN(bid + yesterdayClose)) return '0.00';
  // A price below zero that rises has gained, too.
  const whole = Math.abs(yesterdayClose);
  const percent = ((bid - yesterdayClose) / whole) * 100;
  const fromHalf = Math.abs((Math.abs(percent * 100) % 1) - 0.5);
  const text =
    fromHalf > 1e-6
      ? percent.toFixed(2)
      : new Decimal(bid).minus(yesterdayClose).div(whole).times(100).toFixed(2);
  return text === '-0.00' ? '0.00' : text;
}

/** Fields that are numbers for us, also where a gateway writes them as text. */
const NUMBERS = new Set([
  ...['code', 'mtCmd', 'method'],
  ...['TICKET', 'CMD', 'DIGITS'],
  ...['Ticket', 'Cmd', 'Digits'],
  ...['BALANCE', 'CREDIT', 'EQUITY', 'MARGIN', 'MARGIN_FREE'],
]);

/** Null and what is empty stand for nothing: such a field is missing. */
function readField(name: string, value: unknown): unknown {
  if (NUMBERS.has(name)) return readAmount(value)?.toNumber();
  const isNothing = value === null || (isRecord(value) && Object.keys(value).length === 0);
  return isNothing ? undefined : value;
}

/** The event in a frame such as `#{"event": …}`; undefined for other frames. */
export const readEvent = (frame: string): TradeSocketEvent | undefined =>
  frame.startsWith('#') && frame.includes('event')
    ? JSON.parse(frame.slice(1), readField)
    : undefined;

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
    // The very same text again spares every map a look-up of its own.
    symbol: stored?.symbol ?? symbol,
    askPrice,
    bidPrice,
    time,
    todayOpen,
    highest,
    lowest,
    yesterdayClose,
    askPriceChange: isComparable ? compare(ask, askBefore) : 'unchanged',
    bidPriceChange: isComparable ? compare(bid, bidBefore) : 'unchanged',
    changePercent: changePercent(bid, toNumber(yesterdayClose)),
    high: bid,
    low: bid,
    volume: 1,
    // Counted later. A field that is there already costs a copy of the quote next to nothing.
    quoteSeq: undefined,
  };
}
