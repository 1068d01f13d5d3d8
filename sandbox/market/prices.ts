import type { Instrument } from './instruments';

/** A symbol's price in whole points, so that no rounding creeps in. */
interface Ticker {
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

const symbolTable = <T>(instruments: Instrument[], value: (instrument: Instrument) => T) => {
  const table = new Map(instruments.map((instrument) => [instrument.symbol, value(instrument)]));
  return (symbol: string): T => {
    const found = table.get(symbol);
    if (found === undefined) throw new Error(`The sandbox knows no ${symbol}`);
    return found;
  };
};

/** Prices that wander around their base, as the random source wills. */
export function createPrices(instruments: Instrument[], random: () => number): Prices {
  const instrumentOf = symbolTable(instruments, (instrument) => instrument);
  const tickerOf = symbolTable(instruments, ({ price, digits }): Ticker => {
    const base = Math.round(price * 10 ** digits);
    const near = () => Math.round(base * (1 + (random() - 0.5) * 0.008));
    const [open, close] = [near(), near()];
    return { bid: base, open, high: Math.max(base, open), low: Math.min(base, open), close };
  });

  function put(ticker: Ticker, bid: number): void {
    ticker.bid = bid;
    ticker.high = Math.max(ticker.high, bid);
    ticker.low = Math.min(ticker.low, bid);
  }

  return {
    get(symbol) {
      const { digits, spread } = instrumentOf(symbol);
      const { bid } = tickerOf(symbol);
      const unit = 10 ** digits;
      return { bid: bid / unit, ask: (bid + spread) / unit };
    },
    line(symbol, time) {
      const { digits, spread } = instrumentOf(symbol);
      const { bid, open, high, low, close } = tickerOf(symbol);
      const write = (points: number) => (points / 10 ** digits).toFixed(digits);
      return [
        symbol,
        write(bid + spread),
        write(bid),
        time,
        ...[open, high, low, close].map(write),
      ].join(' ');
    },
    set: (symbol, bid) =>
      put(tickerOf(symbol), Math.round(bid * 10 ** instrumentOf(symbol).digits)),
    move: () =>
      instruments
        .filter(() => random() < 0.6)
        .map(({ symbol, price, digits }) => {
          const ticker = tickerOf(symbol);
          const base = price * 10 ** digits;
          const pull = (base - ticker.bid) * 0.002;
          const step = Math.round(pull + (random() - 0.5) * Math.max(4, base * 0.0001));
          put(ticker, Math.max(1, ticker.bid + step));
          return symbol;
        }),
  };
}
