import { Decimal } from 'decimal.js';

import { SELL_BUY } from './constants';
import { tryDecimal } from './decimal';
import { volumeOf } from './lots';
import type { Numeric, OpenOrderRecord } from './types';

/** What a move of 1.0 in price is worth for one lot of a symbol, in account currency. */
export type BaseValues = Record<string, number>;

const BUY_SIDE: number[] = [SELL_BUY.BUY, SELL_BUY.BUY_LIMIT, SELL_BUY.BUY_STOP];

export const isBuySide = (cmd: number): boolean => BUY_SIDE.includes(cmd);

/** How far the price has gone in the order's favour. */
const gain = ({ CMD, OPEN_PRICE }: OpenOrderRecord, price: Numeric): Decimal =>
  isBuySide(CMD) ? new Decimal(price).minus(OPEN_PRICE) : new Decimal(OPEN_PRICE).minus(price);

/** Adding 0 turns a negative zero into a plain one. */
const toCents = (profit: Decimal | undefined): number =>
  (profit?.toDecimalPlaces(2).toNumber() ?? 0) + 0;

/**
 * An open position's profit at a price: the bid for a buy, the ask for a sell. It scales the trade
 * server's own profit, and takes the symbol's base value where there is none; 0 without either.
 */
export function calcPnlValue(
  order: OpenOrderRecord,
  baseValues: BaseValues,
  price: Numeric,
): number {
  const { SYMBOL, PROFIT, CLOSE_PRICE, OPEN_PRICE } = order;
  const scaled = tryDecimal(() =>
    new Decimal(price)
      .minus(OPEN_PRICE)
      .times(PROFIT)
      .div(new Decimal(CLOSE_PRICE).minus(OPEN_PRICE)),
  );
  const baseValue = baseValues[SYMBOL];
  return (
    toCents(scaled) ||
    (baseValue
      ? toCents(tryDecimal(() => gain(order, price).times(baseValue).times(volumeOf(order))))
      : 0)
  );
}

/** The symbol's base value as the server's profit of one order tells it; 0 when it does not. */
export function calcBaseValue(order: OpenOrderRecord): number {
  if (!order.SYMBOL) return 0;
  const { OPEN_PRICE = 0, CLOSE_PRICE = 0, PROFIT = 0 } = order;
  const value = tryDecimal(() =>
    new Decimal(PROFIT).div(gain({ ...order, OPEN_PRICE }, CLOSE_PRICE)).div(volumeOf(order) || 1),
  );
  return value?.toNumber() ?? 0;
}

/**
 * Whether the server has converted the position's profit into the account's currency. The rate moves
 * with the price, or beside it, so that the profit at another price does not follow from this one.
 */
export function isConverted(order: OpenOrderRecord, contractSize: Numeric | undefined): boolean {
  const { CMD, OPEN_PRICE, CLOSE_PRICE, PROFIT } = order;
  const move = (Number(CLOSE_PRICE) - Number(OPEN_PRICE)) * (isBuySide(CMD) ? 1 : -1);
  const unconverted = move * volumeOf(order) * Number(contractSize);
  return Math.abs(unconverted - Number(PROFIT)) > 0.01;
}

/** What the open positions have cost so far, or earned, beside their profit. */
const sumCharges = (orders: OpenOrderRecord[]): Decimal =>
  orders
    .flatMap(({ COMMISSION, SWAPS }) => [COMMISSION, SWAPS])
    .reduce<Decimal>((sum, charge) => sum.plus(Number(charge) || 0), new Decimal(0));

/**
 * What the open positions are worth with their charges: the part of the equity, and so of the free
 * margin, that moves with the quotes. A total of 0 has not been reckoned yet.
 */
export const calcFloatingProfit = (orders: OpenOrderRecord[], totalProfit: number): number =>
  orders.length > 0 && totalProfit !== 0 ? sumCharges(orders).plus(totalProfit).toNumber() : 0;
