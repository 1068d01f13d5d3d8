import { MT_COMMAND, SELL_BUY, TRADE_METHOD } from '../../src/core/trading/constants';
import { isBuySide } from '../../src/core/trading/profit';
import type {
  GatewayOrder,
  Numeric,
  OpenOrderRecord,
  OrderCommand,
  ProfitRefreshEntry,
  TradeSocketEvent,
} from '../../src/core/trading/types';

import type { TradingAccount } from './accounts';
import type { Valuation } from './valuation';

/** What came of a command, and what the gateway announces after its reply. */
export interface Deal {
  data?: GatewayOrder | ProfitRefreshEntry[];
  events: TradeSocketEvent[];
}

export interface OrderChange {
  tp?: number;
  sl?: number;
  price?: number;
}

interface OrderDetails {
  symbol: string;
  cmd: number;
  lots: number;
  /** The trigger price of a pending order. */
  price?: number;
  tp?: number;
  sl?: number;
}

const near = (a: number, b: number): boolean => Math.abs(a - b) < 1e-9;

/** Executes orders as the trade server would. Whatever it throws is the message of a refusal. */
export function createDealer(valuation: Valuation, now: () => number) {
  let lastTicket = 500_000;

  const figures = (account: TradingAccount): TradeSocketEvent => ({
    event: 'accountmargin',
    data: valuation.figuresOf(account),
  });
  const toGatewayOrder = (order: OpenOrderRecord, lots = Number(order.VOLUME)): GatewayOrder => ({
    Ticket: order.TICKET,
    Symbol: order.SYMBOL,
    Cmd: order.CMD,
    Lots: lots,
    OpenPrice: order.OPEN_PRICE,
    ClosePrice: valuation.exitPrice(order.SYMBOL, order.CMD),
    Digits: order.DIGITS,
    Comment: order.COMMENT,
    OpenTime: order.OPEN_TIME,
    margin: order.MARGIN,
  });
  function find(orders: OpenOrderRecord[], ticket: Numeric): OpenOrderRecord {
    const order = orders.find(({ TICKET }) => TICKET === Number(ticket));
    if (!order) throw new Error('The order no longer exists');
    return order;
  }

  function checkLots(symbol: string, lots: number): void {
    const { minLots, maxLots, lotStep } = valuation.instrumentOf(symbol);
    const steps = lots / lotStep;
    if (!(lots >= minLots && lots <= maxLots && near(steps, Math.round(steps)))) {
      throw new Error('Invalid volume');
    }
  }

  function createOrder(
    account: TradingAccount,
    { symbol, cmd, lots, price, tp = 0, sl = 0 }: OrderDetails,
  ): OpenOrderRecord {
    return {
      TICKET: ++lastTicket,
      SYMBOL: symbol,
      CMD: cmd,
      VOLUME: lots,
      OPEN_PRICE: price ?? valuation.entryPrice(symbol, cmd),
      CLOSE_PRICE: valuation.exitPrice(symbol, cmd),
      OPEN_TIME: new Date(now()).toISOString().slice(0, 19).replace('T', ' '),
      CLOSE_TIME: '',
      TP: tp,
      SL: sl,
      SWAPS: 0,
      COMMISSION: 0,
      // Told only when the client asks for it.
      PROFIT: 0,
      DIGITS: valuation.instrumentOf(symbol).digits,
      COMMENT: '',
      MARGIN: cmd > SELL_BUY.SELL ? 0 : valuation.marginOf(account, symbol, lots),
      LOGIN: account.loginid,
    };
  }

  function openPosition(account: TradingAccount, details: OrderDetails): Deal {
    const position = createOrder(account, details);
    if (Number(position.MARGIN) > valuation.figuresOf(account).MARGIN_FREE) {
      throw new Error('Not enough money');
    }
    account.positions.unshift(position);
    return {
      data: toGatewayOrder(position),
      events: [{ event: 'positionadd', data: position }, figures(account)],
    };
  }

  function closePosition(account: TradingAccount, ticket: Numeric, wanted?: number): Deal {
    const position = find(account.positions, ticket);
    const lots = wanted ?? Number(position.VOLUME);
    const rest = Math.round((Number(position.VOLUME) - lots) * 1e6) / 1e6;
    if (rest < 0) throw new Error('Invalid volume');
    const data = toGatewayOrder(position, lots);
    account.balance += valuation.profitOf(account, position, lots);
    if (rest === 0) {
      account.positions = account.positions.filter((other) => other !== position);
      const { TICKET, SYMBOL } = position;
      return {
        data,
        events: [{ event: 'positiondelete', data: { TICKET, SYMBOL } }, figures(account)],
      };
    }
    position.VOLUME = rest;
    position.MARGIN = valuation.marginOf(account, position.SYMBOL, rest);
    return { data, events: [changed(account, position), figures(account)] };
  }

  const changed = (account: TradingAccount, position: OpenOrderRecord): TradeSocketEvent => ({
    event: 'positionupdate',
    data: valuation.valued(account, position),
  });

  /** Turns a pending order into a position under the same ticket. */
  function fillPending(account: TradingAccount, ticket: number): TradeSocketEvent[] {
    const { TICKET, OPEN_PRICE, ...order } = find(account.pending, ticket);
    account.pending = account.pending.filter((other) => other.TICKET !== TICKET);
    const position = {
      ...createOrder(account, {
        symbol: order.SYMBOL,
        cmd: isBuySide(order.CMD) ? SELL_BUY.BUY : SELL_BUY.SELL,
        lots: Number(order.VOLUME),
        price: Number(OPEN_PRICE),
        tp: Number(order.TP),
        sl: Number(order.SL),
      }),
      TICKET,
    };
    account.positions.unshift(position);
    return [{ event: 'positionadd', data: position }, figures(account)];
  }

  return {
    execute(account: TradingAccount, command: OrderCommand): Deal {
      switch (command.mtCmd) {
        case MT_COMMAND.OPEN: {
          checkLots(command.symbol, command.lots);
          if (command.cmd <= SELL_BUY.SELL) return openPosition(account, command);
          const order = createOrder(account, command);
          account.pending.unshift(order);
          return { data: toGatewayOrder(order), events: [] };
        }
        case MT_COMMAND.CLOSE: {
          if (command.method !== TRADE_METHOD.PEDDING_CLOSE) {
            return closePosition(account, command.ticket, command.lots);
          }
          const order = find(account.pending, command.ticket);
          account.pending = account.pending.filter((other) => other !== order);
          return { data: toGatewayOrder(order), events: [] };
        }
        case MT_COMMAND.REVERSE: {
          const { SYMBOL, CMD, VOLUME } = find(account.positions, command.ticket);
          const closed = closePosition(account, command.ticket);
          const opposite = CMD === SELL_BUY.BUY ? SELL_BUY.SELL : SELL_BUY.BUY;
          const opened = openPosition(account, {
            symbol: SYMBOL,
            cmd: opposite,
            lots: Number(VOLUME),
          });
          return { data: opened.data, events: [...closed.events, ...opened.events] };
        }
        case MT_COMMAND.PROFIT_REFRESH: {
          const tickets = new Set(command.tickets.split(',').map(Number));
          return {
            data: account.positions
              .filter(({ TICKET }) => tickets.has(TICKET))
              .map((position) => valuation.valued(account, position))
              .map(({ TICKET, PROFIT, OPEN_PRICE, CLOSE_PRICE }) => ({
                TICKET,
                PROFIT,
                OPEN_PRICE,
                CLOSE_PRICE,
              })),
            events: [],
          };
        }
      }
    },
    /** Changes the levels of a position or a pending order; only positions are announced. */
    modify(account: TradingAccount, ticket: number, change: OrderChange): TradeSocketEvent[] {
      const order = find([...account.positions, ...account.pending], ticket);
      const { tp = order.TP, sl = order.SL, price = order.OPEN_PRICE } = change;
      Object.assign(order, { TP: tp, SL: sl });
      if (account.positions.includes(order)) return [changed(account, order)];
      order.OPEN_PRICE = price;
      return [];
    },
    fillPending,
    /** Fills the pending orders that the price has reached, and closes the positions at their stops. */
    followPrices(account: TradingAccount): TradeSocketEvent[] {
      const filled = account.pending
        .filter(({ SYMBOL, CMD, OPEN_PRICE }) => {
          const price = valuation.entryPrice(SYMBOL, CMD);
          const isBelow = CMD === SELL_BUY.BUY_LIMIT || CMD === SELL_BUY.SELL_STOP;
          return isBelow ? price <= Number(OPEN_PRICE) : price >= Number(OPEN_PRICE);
        })
        .flatMap(({ TICKET }) => fillPending(account, TICKET));
      const closed = account.positions
        .filter(({ SYMBOL, CMD, TP, SL }) => {
          const side = isBuySide(CMD) ? 1 : -1;
          const price = valuation.exitPrice(SYMBOL, CMD) * side;
          return (
            (Number(TP) > 0 && price >= Number(TP) * side) ||
            (Number(SL) > 0 && price <= Number(SL) * side)
          );
        })
        .flatMap(({ TICKET }) => closePosition(account, TICKET).events);
      return [...filled, ...closed];
    },
  };
}
