import { CURRENCY_RATE, SELL_BUY } from '../../src/core/trading/constants';
import { isBuySide } from '../../src/core/trading/profit';
import type { AccountFigures, OpenOrderRecord } from '../../src/core/trading/types';

import type { TradingAccount } from './accounts';
import type { Instrument } from './instruments';
import type { Prices } from './prices';

/** Currencies without a symbol of their own, in units per dollar. */
const FIXED_RATES: Record<string, number | undefined> = { USD: 1, HKD: 7.8 };

const toCents = (amount: number): number => Math.round(amount * 100) / 100;

/** What orders are worth to an account at the present prices. */
export function createValuation(instruments: Map<string, Instrument>, prices: Prices) {
  function inDollars(currency: string): number {
    const fixed = FIXED_RATES[currency];
    if (fixed) return 1 / fixed;
    return instruments.has(`${currency}USD`)
      ? prices.get(`${currency}USD`).bid
      : 1 / prices.get(`USD${currency}`).bid;
  }
  function instrumentOf(symbol: string): Instrument {
    const instrument = instruments.get(symbol);
    if (!instrument) throw new Error(`Unknown symbol ${symbol}`);
    return instrument;
  }
  /** Where an order of this side would be opened, or closed. */
  const entryPrice = (symbol: string, cmd: number): number =>
    isBuySide(cmd) ? prices.get(symbol).ask : prices.get(symbol).bid;
  const exitPrice = (symbol: string, cmd: number): number =>
    entryPrice(symbol, isBuySide(cmd) ? SELL_BUY.SELL : SELL_BUY.BUY);

  function profitOf(account: TradingAccount, position: OpenOrderRecord, lots: number): number {
    const { contractSize, profitCurrency } = instrumentOf(position.SYMBOL);
    const move = exitPrice(position.SYMBOL, position.CMD) - Number(position.OPEN_PRICE);
    const gain = (isBuySide(position.CMD) ? move : -move) * lots * contractSize;
    return toCents(gain * inDollars(profitCurrency) * CURRENCY_RATE[account.currency]);
  }

  return {
    instrumentOf,
    entryPrice,
    exitPrice,
    profitOf,
    marginOf(account: TradingAccount, symbol: string, lots: number): number {
      const { contractSize, marginCurrency, type, leverage } = instrumentOf(symbol);
      const units = lots * contractSize * (type === 'Forex' ? 1 : prices.get(symbol).ask);
      return toCents(
        (units * inDollars(marginCurrency) * CURRENCY_RATE[account.currency]) / leverage,
      );
    },
    /** The position with the server's present word on its profit. */
    valued(account: TradingAccount, position: OpenOrderRecord): OpenOrderRecord {
      return {
        ...position,
        CLOSE_PRICE: exitPrice(position.SYMBOL, position.CMD),
        PROFIT: profitOf(account, position, Number(position.VOLUME)),
      };
    },
    figuresOf(account: TradingAccount): AccountFigures & Record<keyof AccountFigures, number> {
      const sum = (value: (position: OpenOrderRecord) => number) =>
        account.positions.reduce((total, position) => total + value(position), 0);
      const profit = sum((position) => profitOf(account, position, Number(position.VOLUME)));
      const margin = sum(({ MARGIN }) => Number(MARGIN));
      const equity = account.balance + account.credit + profit;
      return {
        BALANCE: toCents(account.balance),
        CREDIT: toCents(account.credit),
        EQUITY: toCents(equity),
        MARGIN: toCents(margin),
        MARGIN_FREE: toCents(equity - margin),
      };
    },
  };
}

export type Valuation = ReturnType<typeof createValuation>;
