import { Decimal } from 'decimal.js';

import type { Numeric, OpenOrderRecord } from './types';

/** What a move of 1.0 in price is worth for one lot of a symbol, in account currency. */
export type BaseValues = Record<string, number>;

/** Market buys, buy limits and buy stops are even. Missing or odd types count as sells. */
export const isBuySide = (cmd: number): boolean => cmd === 0 || cmd === 2 || cmd === 4;

/** The signed way that the price went in the order's favour. */
const gainedPrice = (
  order: Pick<OpenOrderRecord, 'CMD' | 'OPEN_PRICE'>,
  price: Numeric,
): Decimal => {
  const move = new Decimal(price).minus(order.OPEN_PRICE || 0);
  return isBuySide(order.CMD) ? move : move.negated();
};

/** Derives the symbol's base value from the trade server's own profit; 0 when it cannot be told. */
export function calcBaseValue(order: OpenOrderRecord): number {
  if (!order.SYMBOL) return 0;
  try {
    const value = new Decimal(order.PROFIT || 0)
      .div(gainedPrice(order, order.CLOSE_PRICE || 0))
      .div(Number(order.VOLUME) ? order.VOLUME : 1)
      .toNumber();
    return Number.isFinite(value) ? value : 0;
  } catch {
    return 0;
  }
}
