import { DAY, startOfServerDay } from './clock';
import type { Instrument } from './instruments';
import { wanderOf } from './wander';

export interface Price {
  bid: number;
  ask: number;
}

export interface Candle {
  open: number;
  high: number;
  low: number;
  close: number;
}

/** From when on a price wanders from a level, or stays there. */
interface Turn {
  time: number;
  level: number;
  stays: boolean;
}

/** A symbol's price in whole points, so that no rounding creeps in. */
interface Ticker {
  instrument: Instrument;
  wander: (time: number) => number;
  /** Oldest first; what was before the first follows from it. */
  turns: Turn[];
  bid: number;
  day?: Candle & { start: number; closeBefore: number };
}

/** How many prices tell the highest and lowest of a candle. */
const SAMPLES = 60;

function pointsAt({ instrument, wander, turns }: Ticker, time: number): number {
  const { level, stays, time: since } = turns.findLast((turn) => turn.time <= time) ?? turns[0]!;
  if (stays && since <= time) return level;
  const way = (wander(time) - wander(since)) * instrument.volatility;
  return Math.max(1, Math.round(level * Math.exp(way)));
}

/** Prices with a past. It is the same at each start, counted back from there, and ends in the present price. */
export function createPrices(instruments: Instrument[], now: () => number, start = now()) {
  let isHeld = false;
  const tickers = new Map(
    instruments.map((instrument): [string, Ticker] => {
      const bid = Math.round(instrument.price * 10 ** instrument.digits);
      const wander = wanderOf(instrument.symbol);
      const turns = [{ time: start, level: bid, stays: false }];
      return [
        instrument.symbol,
        { instrument, bid, turns, wander: (time) => wander(time - start) },
      ];
    }),
  );

  function tickerOf(symbol: string): Ticker {
    const ticker = tickers.get(symbol);
    if (!ticker) throw new Error(`The sandbox knows no ${symbol}`);
    return ticker;
  }

  /** In points; undefined when it lies ahead. */
  function candleOf(ticker: Ticker, from: number, to: number): Candle | undefined {
    const present = now();
    if (from > present) return undefined;
    const end = Math.min(to - 1, present);
    const step = (to - from) / SAMPLES;
    const points: number[] = [];
    for (let time = from; time < end; time += step) points.push(pointsAt(ticker, time));
    const close = end === present ? ticker.bid : pointsAt(ticker, end);
    const levels = ticker.turns
      .filter(({ time }) => time >= from && time <= end)
      .map(({ level }) => level);
    const all = [...points, ...levels, close];
    return { open: points[0] ?? close, high: Math.max(...all), low: Math.min(...all), close };
  }

  function dayOf(ticker: Ticker): NonNullable<Ticker['day']> {
    const day = startOfServerDay(now());
    if (ticker.day?.start !== day) {
      const candle = candleOf(ticker, day, day + DAY);
      if (!candle) throw new Error('Today has begun');
      ticker.day = { ...candle, start: day, closeBefore: pointsAt(ticker, day - 1) };
    }
    return ticker.day;
  }

  function put(ticker: Ticker, bid: number): void {
    ticker.bid = bid;
    if (!ticker.day) return;
    ticker.day.high = Math.max(ticker.day.high, bid);
    ticker.day.low = Math.min(ticker.day.low, bid);
  }

  const priceOf = ({ instrument }: Ticker, bid: number): Price => {
    const unit = 10 ** instrument.digits;
    return { bid: bid / unit, ask: (bid + instrument.spread) / unit };
  };

  return {
    has: (symbol: string): boolean => tickers.has(symbol),

    /** The present price, or that of a time in the past. */
    get(symbol: string, time?: number): Price {
      const ticker = tickerOf(symbol);
      return priceOf(ticker, time === undefined ? ticker.bid : pointsAt(ticker, time));
    },

    /** The bids between two times; undefined when they lie ahead. */
    candle(symbol: string, from: number, to: number): Candle | undefined {
      const ticker = tickerOf(symbol);
      const candle = candleOf(ticker, from, to);
      const unit = 10 ** ticker.instrument.digits;
      return (
        candle && {
          open: candle.open / unit,
          high: candle.high / unit,
          low: candle.low / unit,
          close: candle.close / unit,
        }
      );
    },

    /** The quote as the gateway writes it; `time` in unix seconds. */
    line(symbol: string, time: number): string {
      const ticker = tickerOf(symbol);
      const { digits, spread } = ticker.instrument;
      const { open, high, low, closeBefore } = dayOf(ticker);
      const write = (points: number) => (points / 10 ** digits).toFixed(digits);
      return [
        symbol,
        write(ticker.bid + spread),
        write(ticker.bid),
        time,
        ...[open, high, low, closeBefore].map(write),
      ].join(' ');
    },

    /** Puts a bid; the ask keeps its distance. */
    set(symbol: string, bid: number): void {
      const ticker = tickerOf(symbol);
      const level = Math.round(bid * 10 ** ticker.instrument.digits);
      ticker.turns.push({ time: now(), level, stays: isHeld });
      put(ticker, level);
    },

    /** Lets the prices stand still from now on. */
    hold(): void {
      isHeld = true;
      for (const { turns, bid } of tickers.values()) {
        turns.push({ time: now(), level: bid, stays: true });
      }
    },

    /** Brings the prices up to the present time and tells which have moved. */
    move: (): string[] =>
      [...tickers.values()].flatMap((ticker) => {
        const bid = pointsAt(ticker, now());
        if (bid === ticker.bid) return [];
        put(ticker, bid);
        return [ticker.instrument.symbol];
      }),
  };
}

export type Prices = ReturnType<typeof createPrices>;
