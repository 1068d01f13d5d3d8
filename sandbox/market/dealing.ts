import { MT_COMMAND, SELL_BUY, TRADE_METHOD } from '../../src/core/trading/constants';
import { isBuySide } from '../../src/core/trading/profit';
import type {
  GatewayOrder,
  OrderCommand,
  ProfitRefreshEntry,
  TradeSocketEvent,
} from '../../src/core/trading/types';
import type { Book } from '../book';
import type { Account, Deal } from '../book/records';

import { serverTime } from './clock';
import type { Order, Orders } from './orders';
import type { Valuation } from './valuation';

export interface OrderChange {
  tp?: number;
  sl?: number;
  price?: number;
}

export interface OrderDetails {
  symbol: string;
  /** A `SELL_BUY` value. */
  cmd: number;
  lots: number;
  /** The trigger price of a pending order. */
  price?: number;
  tp?: number;
  sl?: number;
}

interface Services {
  valuation: Valuation;
  orders: Orders;
  book: Book;
  now: () => number;
  announce: (account: Account, event: TradeSocketEvent) => void;
}

const near = (a: number, b: number): boolean => Math.abs(a - b) < 1e-9;

/** Executes orders as the trade server would. Whatever it throws is the message of a refusal. */
export function createDealer({ valuation, orders, book, now, announce }: Services) {
  let lastTicket = 500_000;

  const announceFigures = (account: Account): void =>
    announce(account, { event: 'accountmargin', data: orders.figuresOf(account) });
  const announceChange = (account: Account, order: Order): void =>
    announce(account, { event: 'positionupdate', data: orders.recordOf(account, order) });

  const toGatewayOrder = (order: Order, lots = order.lots): GatewayOrder => ({
    Ticket: order.ticket,
    Symbol: order.symbol,
    Cmd: order.cmd,
    Lots: lots,
    OpenPrice: order.openPrice,
    ClosePrice: valuation.exitPrice(order.symbol, order.cmd),
    Digits: valuation.instrumentOf(order.symbol).digits,
    Comment: '',
    OpenTime: serverTime(order.openedAt),
    margin: order.margin,
  });

  function checkLots(symbol: string, lots: number): void {
    const { minLots, maxLots, lotStep } = valuation.instrumentOf(symbol);
    const steps = lots / lotStep;
    if (!(lots >= minLots && lots <= maxLots && near(steps, Math.round(steps)))) {
      throw new Error('Invalid volume');
    }
  }

  function checkMoney(account: Account, { symbol, lots }: OrderDetails): void {
    const { minimum, paid } = book.firstFunding(account);
    if (paid < minimum) throw new Error('Trade is disabled');
    const margin = valuation.marginOf(account.currency, symbol, lots);
    if (margin > orders.figuresOf(account).MARGIN_FREE) throw new Error('Not enough money');
  }

  function addOrder(
    account: Account,
    details: OrderDetails,
    { ticket = ++lastTicket, openedAt }: Partial<Pick<Order, 'ticket' | 'openedAt'>> = {},
  ): Order {
    const { symbol, cmd, lots, price, tp = 0, sl = 0 } = details;
    const isPending = cmd > SELL_BUY.SELL;
    const order = {
      ticket,
      symbol,
      cmd,
      lots,
      tp,
      sl,
      openPrice: price ?? valuation.entryPrice(symbol, cmd, openedAt),
      openedAt: openedAt ?? now(),
      margin: isPending ? 0 : valuation.marginOf(account.currency, symbol, lots),
    };
    orders.add(account, order);
    if (isPending) return order;
    // The profit is told only when the client asks for it.
    const data = { ...orders.recordOf(account, order), PROFIT: 0 };
    announce(account, { event: 'positionadd', data });
    announceFigures(account);
    return order;
  }

  /** `openedAt` lies in the past for a position that somebody has had for a while. */
  function open(account: Account, details: OrderDetails, openedAt?: number): Order {
    checkLots(details.symbol, details.lots);
    if (details.cmd > SELL_BUY.SELL) return addOrder(account, details);
    checkMoney(account, details);
    // The price of an order at the market is not the client's to choose.
    return addOrder(account, { ...details, price: undefined }, { openedAt });
  }

  function close(account: Account, ticket: number | string, wanted?: number): GatewayOrder {
    const order = orders.find(account, ticket);
    const lots = wanted ?? order.lots;
    const rest = Math.round((order.lots - lots) * 1e6) / 1e6;
    if (!(lots > 0 && rest >= 0)) throw new Error('Invalid volume');
    const reply = toGatewayOrder(order, lots);
    const { symbol, cmd, openPrice, openedAt, tp, sl } = order;
    const part = { symbol, cmd, lots, openPrice, openedAt };
    const result = valuation.resultOf(part, account.currency);
    if (rest === 0) {
      orders.remove(account, order);
      announce(account, {
        event: 'positiondelete',
        data: { TICKET: order.ticket, SYMBOL: symbol },
      });
    } else {
      order.lots = rest;
      order.margin = valuation.marginOf(account.currency, symbol, rest);
      announceChange(account, order);
    }
    book.write<Deal>({
      kind: 'deal',
      account,
      position: order.ticket,
      tp,
      sl,
      ...part,
      ...result,
      closePrice: valuation.exitPrice(symbol, cmd),
      closedAt: now(),
    });
    return reply;
  }

  function deletePending(account: Account, ticket: number): GatewayOrder {
    const order = orders.find(account, ticket);
    if (order.cmd <= SELL_BUY.SELL) throw new Error('The order has been filled');
    orders.remove(account, order);
    return toGatewayOrder(order);
  }

  function reverse(account: Account, ticket: number | string): GatewayOrder {
    const { symbol, cmd, lots } = orders.find(account, ticket);
    const closed = close(account, ticket);
    const opposite = cmd === SELL_BUY.BUY ? SELL_BUY.SELL : SELL_BUY.BUY;
    try {
      return toGatewayOrder(open(account, { symbol, cmd: opposite, lots }));
    } catch {
      // The money does not suffice for the new one.
      return { ...closed, Ticket: 0 };
    }
  }

  /** Turns a pending order into a position under the same ticket. */
  function fillPending(account: Account, ticket: number): void {
    const order = orders.find(account, ticket);
    orders.remove(account, order);
    const cmd = isBuySide(order.cmd) ? SELL_BUY.BUY : SELL_BUY.SELL;
    addOrder(account, { ...order, cmd, price: order.openPrice }, { ticket });
  }

  function profitsOf(account: Account, tickets: string): ProfitRefreshEntry[] {
    const wanted = new Set(tickets.split(',').map(Number));
    return orders
      .openPositions(account)
      .filter(({ ticket }) => wanted.has(ticket))
      .map((order) => orders.recordOf(account, order))
      .map(({ TICKET, PROFIT, OPEN_PRICE, CLOSE_PRICE }) => ({
        TICKET,
        PROFIT,
        OPEN_PRICE,
        CLOSE_PRICE,
      }));
  }

  return {
    open,
    close,
    fillPending,
    announceFigures,

    execute(account: Account, command: OrderCommand): GatewayOrder | ProfitRefreshEntry[] {
      switch (command.mtCmd) {
        case MT_COMMAND.OPEN:
          return toGatewayOrder(open(account, command));
        case MT_COMMAND.CLOSE:
          return command.method === TRADE_METHOD.PEDDING_CLOSE
            ? deletePending(account, command.ticket)
            : close(account, command.ticket, command.lots);
        case MT_COMMAND.REVERSE:
          return reverse(account, command.ticket);
        case MT_COMMAND.PROFIT_REFRESH:
          return profitsOf(account, command.tickets);
      }
    },

    /** Changes the levels of a position or a pending order; only positions are announced. */
    modify(account: Account, ticket: number, { tp, sl, price }: OrderChange): void {
      const order = orders.find(account, ticket);
      if (price !== undefined && order.cmd <= SELL_BUY.SELL) throw new Error('Invalid price');
      order.tp = tp ?? order.tp;
      order.sl = sl ?? order.sl;
      if (order.cmd <= SELL_BUY.SELL) announceChange(account, order);
      else order.openPrice = price ?? order.openPrice;
    },

    /** Fills the pending orders that the price has reached, and closes the positions at their stops. */
    followPrices(account: Account): void {
      for (const { ticket, symbol, cmd, openPrice } of orders.pendingOrders(account)) {
        const price = valuation.entryPrice(symbol, cmd);
        const isBelow = cmd === SELL_BUY.BUY_LIMIT || cmd === SELL_BUY.SELL_STOP;
        const isReached = isBelow ? price <= openPrice : price >= openPrice;
        if (isReached) fillPending(account, ticket);
      }
      for (const { ticket, symbol, cmd, tp, sl } of orders.openPositions(account)) {
        const side = isBuySide(cmd) ? 1 : -1;
        const price = valuation.exitPrice(symbol, cmd) * side;
        const isReached = (tp > 0 && price >= tp * side) || (sl > 0 && price <= sl * side);
        if (isReached) close(account, ticket);
      }
    },
  };
}

export type Dealer = ReturnType<typeof createDealer>;
