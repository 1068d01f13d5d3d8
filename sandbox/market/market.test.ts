import type { OpenCommand, OrderCommand, TradeResponse } from '../../src/core/trading/types';
import type { Account } from '../book/records';
import type { Member } from '../broker';

import { createMarket } from './index';

const members = [{ id: 1 }] as Member[];

function setUp() {
  const market = createMarket({ members, now: () => 0 });
  const [dollars, cents] = market.accounts as [Account, Account];
  const events: string[] = [];
  market.listen((_account, { event }) => events.push(event));
  const send = (account: Account, command: object): TradeResponse => {
    const replies: TradeResponse[] = [];
    market.execute(account, command as OrderCommand, (reply) => replies.push(reply));
    return replies[0] as TradeResponse;
  };
  const open = (account: Account, order: Partial<OpenCommand>) =>
    send(account, { mtCmd: 1, method: 0, seq: 'q', symbol: 'EURUSD', cmd: 0, lots: 1, ...order });
  return { market, dollars, cents, events, send, open };
}

it.each([
  ['a buy', { symbol: 'EURUSD' }, 1.1001, -2],
  ['a sell', { symbol: 'EURUSD', cmd: 1 }, 1.0995, 38],
  ['yen', { symbol: 'USDJPY', lots: 0.1 }, 152.2, 64.78],
  ['gold', { symbol: 'XAUUSD', lots: 0.5 }, 2360, 487.5],
  ['an index without decimals', { symbol: 'JP225', lots: 2 }, 39_500, 5.42],
])('values %s', (_what, order, bid, profit) => {
  const { market, dollars, cents, open } = setUp();
  open(dollars, order);
  open(cents, order);
  market.setPrice(order.symbol, bid);
  expect(market.positionsOf(dollars)[0]).toMatchObject({ PROFIT: profit });
  expect(market.figuresOf(dollars).EQUITY).toBeCloseTo(10_000 + profit, 2);
  const inCents = Number(market.positionsOf(cents)[0]?.PROFIT);
  expect(Math.abs(inCents - profit * 100)).toBeLessThan(1);
});

it('closes in parts, reverses and books the profit', () => {
  const { market, dollars, events, send, open } = setUp();
  open(dollars, {});
  const ticket = market.positionsOf(dollars)[0]?.TICKET;
  market.setPrice('EURUSD', 1.10112);
  send(dollars, { mtCmd: 3, method: 1, ticket, lots: 0.4 });
  expect(market.figuresOf(dollars).BALANCE).toBe(10_040);
  const { code } = send(dollars, { mtCmd: 13, method: 5, ticket });
  expect(code).toBe(0);
  expect(market.positionsOf(dollars)).toMatchObject([{ CMD: 1, VOLUME: 0.6 }]);
  expect(market.figuresOf(dollars).BALANCE).toBe(10_100);
  expect(events.filter((event) => event !== 'accountmargin')).toEqual([
    'positionadd',
    'positionupdate',
    'positiondelete',
    'positionadd',
  ]);
});

it('only closes a position when there is no money for the opposite one', () => {
  const { market, dollars, events, send, open } = setUp();
  open(dollars, { lots: 10 });
  const ticket = market.positionsOf(dollars)[0]?.TICKET;
  market.setPrice('EURUSD', 1.0935);
  const { code, data } = send(dollars, { mtCmd: 13, method: 5, ticket });
  expect([code, data]).toMatchObject([0, { Ticket: 0 }]);
  expect(market.positionsOf(dollars)).toEqual([]);
  expect(events).toContain('positiondelete');
});

it('fills pending orders and stops when the price comes', () => {
  const { market, dollars, open, send } = setUp();
  const { data } = open(dollars, { cmd: 2, price: 1.095, sl: 1.09 });
  market.setPrice('EURUSD', 1.096);
  market.tick();
  expect(market.pendingOf(dollars)).toHaveLength(1);
  market.setPrice('EURUSD', 1.0948);
  market.tick();
  expect(market.positionsOf(dollars)).toMatchObject([
    { TICKET: (data as { Ticket: number }).Ticket, CMD: 0 },
  ]);
  // Who wants the order deleted keeps the position.
  const { TICKET: ticket } = market.positionsOf(dollars)[0]!;
  expect(send(dollars, { mtCmd: 3, method: 6, ticket })).toMatchObject({ code: 422 });
  expect(market.positionsOf(dollars)).toHaveLength(1);
  market.setPrice('EURUSD', 1.0899);
  market.tick();
  expect([market.positionsOf(dollars), market.pendingOf(dollars)]).toEqual([[], []]);
});

it('gives prices a past that stays as it is, and tells the day from it', () => {
  const [yesterday, today, tomorrow] = [13, 14, 15].map((day) => Date.UTC(2030, 0, day, 21));
  let time = Date.UTC(2030, 0, 15, 12);
  const { candle, price, quoteLine, setPrice, tick } = createMarket({ members, now: () => time });
  const past = candle('EURUSD', Number(yesterday), Number(today));
  time += 5 * 60 * 60 * 1000;
  tick();
  const { bid } = price('EURUSD');
  expect(bid).not.toBe(1.1);
  time += 1000;
  setPrice('EURUSD', 1.2);
  expect(candle('EURUSD', Number(yesterday), Number(today))).toEqual(past);
  expect(price('EURUSD', time - 1000).bid).toBe(bid);

  const day = candle('EURUSD', Number(today), Number(tomorrow));
  expect(day).toMatchObject({ high: 1.2, close: 1.2 });
  const told = quoteLine('EURUSD').split(' ').map(Number);
  expect(told.slice(4)).toEqual([day?.open, day?.high, day?.low, past?.close]);
});

it('refuses what the rules forbid and what a test wants refused', () => {
  const { market, dollars, open, send } = setUp();
  expect(open(dollars, { lots: 0.015 })).toMatchObject({ code: 422, message: 'Invalid volume' });
  expect(open(dollars, { lots: 100 })).toMatchObject({ message: 'Not enough money' });
  const unpaid = market.book.openAccount({ id: 1 }, { server_id: 101 });
  const order = { mtCmd: 1, method: 0, symbol: 'EURUSD', cmd: 0, lots: 0.01 };
  expect(send(unpaid, order)).toMatchObject({ message: 'Trade is disabled' });
  market.refuse('Off quotes');
  expect(open(dollars, {})).toMatchObject({ code: 422, message: 'Off quotes' });
  market.staySilent();
  expect(open(dollars, {})).toBeUndefined();
  expect(open(dollars, {})).toMatchObject({ code: 0 });
});
