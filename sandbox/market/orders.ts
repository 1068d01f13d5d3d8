import { Decimal } from 'decimal.js';

import { SELL_BUY } from '../../src/core/trading/constants';
import type { AccountFigures, OpenOrderRecord } from '../../src/core/trading/types';
import type { Book } from '../book';
import type { Account, Deal } from '../book/records';

import { serverTime } from './clock';
import type { Valuation } from './valuation';

/** An open position or a pending order. */
export interface Order extends Pick<
  Deal,
  'symbol' | 'cmd' | 'lots' | 'openPrice' | 'openedAt' | 'tp' | 'sl'
> {
  ticket: number;
  margin: number;
}

const isPosition = ({ cmd }: Order): boolean => cmd <= SELL_BUY.SELL;

/** The open orders of each account, and what they make of its money. */
export function createOrders(valuation: Valuation, book: () => Book) {
  const orders = new Map<Account, Order[]>();
  const ordersOf = (account: Account): Order[] => orders.get(account) ?? [];
  const openPositions = (account: Account): Order[] => ordersOf(account).filter(isPosition);

  const recordOf = (account: Account, order: Order): OpenOrderRecord => {
    const result = isPosition(order) && valuation.resultOf(order, account.currency);
    return {
      TICKET: order.ticket,
      SYMBOL: order.symbol,
      CMD: order.cmd,
      VOLUME: order.lots,
      OPEN_PRICE: order.openPrice,
      CLOSE_PRICE: valuation.exitPrice(order.symbol, order.cmd),
      OPEN_TIME: serverTime(order.openedAt),
      CLOSE_TIME: '',
      TP: order.tp,
      SL: order.sl,
      SWAPS: result ? result.interest : 0,
      COMMISSION: result ? result.commission : 0,
      PROFIT: result ? result.profit : 0,
      DIGITS: valuation.instrumentOf(order.symbol).digits,
      COMMENT: '',
      MARGIN: order.margin,
      LOGIN: account.loginid,
    };
  };

  /** What closing all positions would bring. */
  const profitOf = (account: Account): number =>
    openPositions(account)
      .map((order) => valuation.resultOf(order, account.currency))
      .reduce(
        (sum, { profit, interest, commission }) => sum.plus(profit).plus(interest).plus(commission),
        new Decimal(0),
      )
      .toNumber();

  return {
    /** Newest first. */
    openPositions,
    pendingOrders: (account: Account): Order[] =>
      ordersOf(account).filter((order) => !isPosition(order)),
    recordOf,

    find(account: Account, ticket: number | string): Order {
      const order = ordersOf(account).find((one) => one.ticket === Number(ticket));
      if (!order) throw new Error('The order no longer exists');
      return order;
    },
    add: (account: Account, order: Order): void =>
      void orders.set(account, [order, ...ordersOf(account)]),
    remove: (account: Account, order: Order): void =>
      void orders.set(
        account,
        ordersOf(account).filter((other) => other !== order),
      ),

    profitOf,

    figuresOf(account: Account): Record<keyof AccountFigures, number> {
      const balance = book().balanceOf(account);
      const credit = book().creditOf(account);
      const equity = Decimal.sum(balance, credit, profitOf(account));
      const margin = Decimal.sum(0, ...openPositions(account).map((order) => order.margin));
      return {
        BALANCE: balance,
        CREDIT: credit,
        EQUITY: equity.toNumber(),
        MARGIN: margin.toNumber(),
        MARGIN_FREE: equity.minus(margin).toNumber(),
      };
    },
  };
}

export type Orders = ReturnType<typeof createOrders>;
