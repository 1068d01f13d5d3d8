import type { Instrument } from './instruments';

/** A symbol's price in whole points, so that no rounding creeps in. */
interface Ticker {
  instrument: Instrument;
  bid: number;
  open: number;
  high: number;
  low: number;
  /** Of the day before. */
  close: number;
}

export interface Price {
  bid: number;
  ask: number;
}

export interface Prices {
  get: (symbol: string) => Price;
  /** The quote as the gateway writes it; `time` in unix seconds. */
  line: (symbol: string, time: number) => string;
  /** Puts a bid; the ask keeps its distance. */
  set: (symbol: string, bid: number) => void;
  /** Moves some of the prices a little and tells which. */
  move: () => string[];
}

/** Prices that wander around their base, as the random source wills. */
export function createPrices(instruments: Instrument[], random: () => number): Prices {
  const tickers = new Map(
    instruments.map((instrument): [string, Ticker] => {
      const bid = Math.round(instrument.price * 10 ** instrument.digits);
      const near = () => Math.round(bid * (1 + (random() - 0.5) * 0.008));
      const [open, close] = [near(), near()];
      const [high, low] = [Math.max(bid, open), Math.min(bid, open)];
      return [instrument.symbol, { instrument, bid, open, high, low, close }];
    }),
  );

  function tickerOf(symbol: string): Ticker {
    const ticker = tickers.get(symbol);
    if (!ticker) throw new Error(`The sandbox knows no ${symbol}`);
    return ticker;
  }

  function put(ticker: Ticker, bid: number): void {
    ticker.bid = bid;
    ticker.high = Math.max(ticker.high, bid);
    ticker.low = Math.min(ticker.low, bid);
  }

  return {
    get(symbol) {
      const { instrument, bid } = tickerOf(symbol);
      const unit = 10 ** instrument.digits;
      return { bid: bid / unit, ask: (bid + instrument.spread) / unit };
    },
    line(symbol, time) {
      const { instrument, bid, open, high, low, close } = tickerOf(symbol);
      const { digits, spread } = instrument;
      const write = (points: number) => (points / 10 ** digits).toFixed(digits);
      return [
        symbol,
        write(bid + spread),
        write(bid),
        time,
        ...[open, high, low, close].map(write),
      ].join(' ');
    },
    set(symbol, bid) {
      const ticker = tickerOf(symbol);
      put(ticker, Math.round(bid * 10 ** ticker.instrument.digits));
    },
    move: () =>
      [...tickers.values()]
        .filter(() => random() < 0.6)
        .map((ticker) => {
          const { symbol, price, digits } = ticker.instrument;
          const base = price * 10 ** digits;
          const pull = (base - ticker.bid) * 0.002;
          const step = Math.round(pull + (random() - 0.5) * Math.max(4, base * 0.0001));
          put(ticker, Math.max(1, ticker.bid + step));
          return symbol;
        }),
  };
}
