import { Decimal } from 'decimal.js';

import { SELL_BUY } from '../../src/core/trading/constants';
import { isBuySide } from '../../src/core/trading/profit';
import type { Rates } from '../book/rates';
import type { Deal } from '../book/records';

import { DAY } from './clock';
import type { Instrument } from './instruments';
import type { Prices } from './prices';

/** The share of a position's value that each full day costs. */
const INTEREST = 0.00006;

type Result = Pick<Deal, 'profit' | 'interest' | 'commission'>;

/** What orders are worth, at present or at a time in the past. */
export function createValuation(
  instruments: Map<string, Instrument>,
  prices: Prices,
  rates: Rates,
  now: () => number,
) {
  function instrumentOf(symbol: string): Instrument {
    const instrument = instruments.get(symbol);
    if (!instrument) throw new Error(`Unknown symbol ${symbol}`);
    return instrument;
  }
  /** Where an order of this side would be opened, or closed. */
  const entryPrice = (symbol: string, cmd: number, time?: number): number =>
    isBuySide(cmd) ? prices.get(symbol, time).ask : prices.get(symbol, time).bid;
  const exitPrice = (symbol: string, cmd: number, time?: number): number =>
    entryPrice(symbol, isBuySide(cmd) ? SELL_BUY.SELL : SELL_BUY.BUY, time);

  return {
    instrumentOf,
    entryPrice,
    exitPrice,

    /** What closing a position brings, in the given currency. */
    resultOf(
      {
        symbol,
        cmd,
        lots,
        openPrice,
        openedAt,
      }: Pick<Deal, 'symbol' | 'cmd' | 'lots' | 'openPrice' | 'openedAt'>,
      currency: string,
      time?: number,
    ): Result {
      const { contractSize, profitCurrency, commission = 0 } = instrumentOf(symbol);
      const units = new Decimal(lots).times(contractSize);
      const worth = (price: Decimal.Value) =>
        rates.convert(units.times(price), profitCurrency, currency, time);
      const move = new Decimal(exitPrice(symbol, cmd, time)).minus(openPrice);
      const days = Math.floor(((time ?? now()) - openedAt) / DAY);
      return {
        profit: worth(isBuySide(cmd) ? move : move.negated()),
        interest: worth(-openPrice * INTEREST * days),
        commission: worth(-openPrice * commission),
      };
    },

    /** What a position was worth when it was opened, in dollars. */
    worthOf({ symbol, lots, openPrice, openedAt }: Deal): number {
      const { contractSize, profitCurrency } = instrumentOf(symbol);
      const worth = new Decimal(lots).times(contractSize).times(openPrice);
      return rates.convert(worth, profitCurrency, 'USD', openedAt);
    },

    marginOf(currency: string, symbol: string, lots: number): number {
      const { contractSize, marginCurrency, type, leverage } = instrumentOf(symbol);
      const units = new Decimal(lots).times(contractSize).div(leverage);
      const price = type === 'Forex' ? 1 : prices.get(symbol).ask;
      return rates.convert(units.times(price), marginCurrency, currency);
    },
  };
}

export type Valuation = ReturnType<typeof createValuation>;
