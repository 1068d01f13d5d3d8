import { getTradeSymbolInfoApi, mtSafeCodeApi } from '@/core/api/tradeApi';
import type { OpenOrderRecord, SymbolInfo } from '@/core/trading/types';

import { store } from '../index';
import { resetSymbolInfo, setSymbolInfo } from '../slice/AccountSlice';
import { setLoginInfo, setToken } from '../slice/AuthSlice';
import {
  selectTicketPnl,
  selectTotalPnlValueBySource,
  updateCurrentScreen,
} from '../slice/MarketDataSlice';
import { resetOrderState, selectOrderListBySource, setOrderList } from '../slice/OrderSlice';

import { FakeSocket } from './fakeSocket';
import { webSocketManager } from './webSocketManager';

jest.mock('@/core/api/tradeApi');

const source = 'accounts';
const account = { server_host: 'wss://gate.example', server_name: 'S', loginid: 77 };
const reply = <T>(data: T) => ({ code: 200, message: '', data });
const wait = (time = 0) => jest.advanceTimersByTimeAsync(time);
const nextFrame = () => wait(20);

const position = (details: Partial<OpenOrderRecord>): OpenOrderRecord => ({
  TICKET: 1,
  SYMBOL: 'EURUSD',
  CMD: 0,
  VOLUME: 1,
  OPEN_PRICE: 1.1,
  CLOSE_PRICE: 1.101,
  PROFIT: 100,
  OPEN_TIME: '',
  CLOSE_TIME: '',
  TP: 0,
  SL: 0,
  SWAPS: 0,
  COMMISSION: 0,
  DIGITS: 5,
  COMMENT: '',
  MARGIN: 0,
  LOGIN: 77,
  ...details,
});
const hold = (...orders: OpenOrderRecord[]) => store.dispatch(setOrderList({ source, orders }));
const quote = (symbol: string, bid: number, ask = bid) =>
  FakeSocket.last.receive(`${symbol} ${ask} ${bid} 1700000000 1 1 1 1`);
const total = () => selectTotalPnlValueBySource(source)(store.getState());
const profit = (ticket = 1) => selectTicketPnl(ticket)(store.getState());
const asked = () =>
  FakeSocket.last.sent
    .filter((frame) => frame.startsWith('cmd:'))
    .map((frame) => JSON.parse(frame.slice(4)));

beforeAll(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: FakeSocket });
});
beforeEach(async () => {
  jest.mocked(mtSafeCodeApi).mockResolvedValue(reply({ safe_code: 'once' }));
  jest.mocked(getTradeSymbolInfoApi).mockResolvedValue(reply({}));
  store.dispatch(setLoginInfo({ token: 'token' }));
  store.dispatch(resetOrderState());
  store.dispatch(updateCurrentScreen(source));
  webSocketManager.connect(account);
  FakeSocket.last.accept();
  webSocketManager.send('sub:EURUSD,GBPUSD', source);
  await wait();
});
afterEach(() => webSocketManager.disconnect());

it.each<[string, Partial<OpenOrderRecord>, bid: number, ask: number, expected: number]>([
  ['a buy at the bid', {}, 1.1015, 1.2, 150],
  ['a sell at the ask', { CMD: 1, CLOSE_PRICE: 1.099 }, 1, 1.09876, 124],
  [
    'a pair in yen',
    { SYMBOL: 'USDJPY', VOLUME: 0.1, OPEN_PRICE: 150, CLOSE_PRICE: 150.15, PROFIT: 9.99 },
    150.301,
    150.31,
    20.05,
  ],
  [
    'gold',
    {
      SYMBOL: 'XAUUSD',
      CMD: 1,
      VOLUME: 0.01,
      OPEN_PRICE: 2400.1,
      CLOSE_PRICE: 2395.6,
      PROFIT: 4.5,
    },
    2390,
    2390.33,
    9.77,
  ],
  [
    'an index without decimals',
    { SYMBOL: 'JP225', VOLUME: 0.1, OPEN_PRICE: '38000', CLOSE_PRICE: '38120', PROFIT: '8' },
    37_985,
    37_992,
    -1,
  ],
  ['an account in cents', { PROFIT: 10_000, VOLUME: '0.1' }, 1.09999, 1.1, -100],
])('values %s', (_what, details, bid, ask, expected) => {
  const held = position(details);
  hold(held);
  quote(held.SYMBOL, bid, ask);
  expect(profit()).toBe(expected);
  expect(total()).toBe(expected);
});

it('shows the server’s total until there are quotes, and keeps it in step', async () => {
  hold(position({}), position({ TICKET: 2 }), position({ TICKET: 3, SYMBOL: 'GBPUSD' }));
  expect(total()).toBe(300);
  quote('EURUSD', 1.1001);
  expect(total()).toBe(120);
  quote('GBPUSD', 1.1002);
  expect(total()).toBe(40);

  // Within half a second only the last of these counts.
  for (const bid of [1.2, 1.3, 1.1003]) quote('EURUSD', bid);
  expect(total()).toBe(40);
  await wait(500);
  expect(total()).toBe(80);

  // A list that a view loads anew is valued at the last prices.
  hold(position({ TICKET: 3, SYMBOL: 'GBPUSD' }));
  // Hundreds may go at once: those that are left can wait.
  await wait(120);
  expect(total()).toBe(20);
  FakeSocket.last.tell('positiondelete', { TICKET: 3, SYMBOL: 'GBPUSD' });
  await wait(120);
  expect([total(), profit(3)]).toEqual([0, 0]);
});

it('counts a halted share, of which no quote comes, as the server does', async () => {
  const halted = { TICKET: 2, SYMBOL: 'AAPL', PROFIT: '-1,316.00' };
  hold(position({}), position(halted));
  quote('EURUSD', 1.1001);
  expect([total(), profit(2)]).toEqual([-1306, -1316]);
  // Each night it costs interest. The news of it bring no price.
  FakeSocket.last.tell('positionupdate', { ...halted, SWAPS: -2, PROFIT: -1316 });
  await nextFrame();
  expect([total(), profit(2)]).toEqual([-1306, -1316]);
  expect(asked()).toEqual([]);
});

it('waits for a price where the gateway has none yet', () => {
  hold(position({}));
  quote('EURUSD', 1.1001);
  for (const line of ['EURUSD 0.00000 0.00000 0 0 0 0 0', 'EURUSD  1.1 1.1 1 1 1 1 1']) {
    FakeSocket.last.receive(line);
  }
  hold(position({}));
  expect([total(), profit()]).toEqual([10, 10]);
});

it('keeps the last figures while the gateway is away, until there are newer ones', async () => {
  const halted = position({ TICKET: 2, SYMBOL: 'AAPL', PROFIT: -20 });
  hold(position({}), halted);
  quote('EURUSD', 1.1001);
  FakeSocket.last.drop();
  await wait(3000);
  FakeSocket.last.accept();
  await wait();
  expect([total(), profit()]).toEqual([-10, 10]);
  hold(position({}), halted);
  expect([total(), profit()]).toEqual([80, 100]);

  quote('EURUSD', 1.1001);
  FakeSocket.last.drop();
  hold(position({ PROFIT: 50 }), halted);
  expect([total(), profit()]).toEqual([30, 50]);
});

it('keeps the last figures under a renewed login, until there are newer ones', async () => {
  hold(position({}));
  quote('EURUSD', 1.1001);
  // This one's turn comes on the next socket.
  quote('EURUSD', 1.1002);
  store.dispatch(setToken('renewed'));
  webSocketManager.updateAccount(account).catch(() => {});
  FakeSocket.last.accept();
  await wait(500);
  expect([total(), profit()]).toEqual([10, 10]);
  quote('EURUSD', 1.1003);
  expect([total(), profit()]).toEqual([30, 30]);
});

it('counts a position once that is announced twice', () => {
  hold(position({}));
  quote('EURUSD', 1.1001);
  FakeSocket.last.tell('positionadd', position({}));
  expect(total()).toBe(10);
  FakeSocket.last.tell('positionadd', position({ TICKET: 2, CMD: 1, CLOSE_PRICE: 1.099 }));
  expect(total()).toBe(0);
});

it('asks for the profit of a fresh position and for quotes of its symbol', async () => {
  hold(position({}));
  quote('EURUSD', 1.1001);
  const fresh = { TICKET: 2, SYMBOL: 'USDJPY', OPEN_PRICE: 150, CLOSE_PRICE: 150, PROFIT: 0 };
  // The row of the symbol has just left the screen, which the view's subscriptions do not tell.
  webSocketManager.send('sub:USDJPY', source);
  webSocketManager.send('unsub:USDJPY');
  FakeSocket.last.tell('positionadd', position(fresh));
  expect(FakeSocket.last.sent.at(-1)).toBe('sub:USDJPY');
  quote('USDJPY', 150);
  expect(asked()).toMatchObject([{ mtCmd: 62, servername: 'S', loginid: 77, tickets: '2' }]);

  const answer = { TICKET: 2, PROFIT: 66.6, OPEN_PRICE: 150, CLOSE_PRICE: 150.1 };
  FakeSocket.last.tell('response', { ...asked()[0], code: 0, data: [answer] });
  quote('USDJPY', 150.2);
  await wait(500);
  expect([profit(2), total()]).toEqual([133.2, 143.2]);
  await wait(5000);
  expect(asked()).toHaveLength(1);
  // Scaled up further, the rounding of the server's profit would show.
  quote('USDJPY', 150.3);
  expect(asked()).toHaveLength(2);
  quote('USDJPY', 150.31);
  await wait(2000);
  expect(asked()).toHaveLength(2);
  await wait(5000);
  expect(asked()).toHaveLength(3);
});

it('asks once for all positions whose swaps are booked at midnight', async () => {
  const held = [1, 2, 3].map((TICKET) => position({ TICKET }));
  hold(...held);
  quote('EURUSD', 1.101);
  for (const { TICKET } of held) {
    FakeSocket.last.tell('positionupdate', { TICKET, SYMBOL: 'EURUSD', SWAPS: -2, PROFIT: 100 });
  }
  await nextFrame();
  expect(asked()).toMatchObject([{ tickets: '1,2,3' }]);
  expect(total()).toBe(300);
});

it('has the server convert a profit of another currency anew when the price has moved', async () => {
  const info = { contract_size: 100_000 } as SymbolInfo;
  store.dispatch(setSymbolInfo({ EURUSD: info, USDJPY: info }));
  const yen = { TICKET: 2, OPEN_PRICE: 150.014, CLOSE_PRICE: 148.5, PROFIT: -1019.53 };
  hold(position({}), position({ SYMBOL: 'USDJPY', ...yen }));
  quote('EURUSD', 1.1015);
  quote('USDJPY', 148.5);
  expect(asked()).toEqual([]);
  quote('USDJPY', 147);
  await wait(500);
  expect(asked()).toMatchObject([{ tickets: '2' }]);
  const answer = { ...yen, CLOSE_PRICE: 147, PROFIT: -2050.34 };
  FakeSocket.last.tell('response', { ...asked()[0], code: 0, data: [answer] });
  expect([profit(2), total()]).toEqual([-2050.34, -1900.34]);

  for (let bid = 146; bid > 145; bid -= 0.1) {
    quote('USDJPY', bid);
    await wait(500);
  }
  expect(asked()).toHaveLength(2);
  store.dispatch(resetSymbolInfo());
});

it.each([
  ['with its price', { CLOSE_PRICE: 1.102, PROFIT: 200 }],
  ['without its price', { PROFIT: 200 }],
  ['as a price alone', { CLOSE_PRICE: 1.102 }],
  ['for a part that is left', { CLOSE_PRICE: 1.102, PROFIT: 100, VOLUME: 0.5 }, 50],
  ['for a part that is left, without its price', { PROFIT: 100, VOLUME: 0.5 }, 50],
])(
  'keeps the profit right when a change brings the server’s profit %s',
  async (_how, change, now = 100) => {
    hold(position({}));
    quote('EURUSD', 1.101);
    expect(profit()).toBe(100);
    FakeSocket.last.tell('positionupdate', { TICKET: 1, SYMBOL: 'EURUSD', SL: 1.09, ...change });
    await nextFrame();
    expect([profit(), total()]).toEqual([now, now]);
    // Only the server can tell the profit to the cent again.
    expect(asked()).toHaveLength('PROFIT' in change && 'CLOSE_PRICE' in change ? 0 : 1);
    expect(selectOrderListBySource(source)(store.getState())[0]).toMatchObject({ SL: 1.09, TP: 0 });
  },
);
