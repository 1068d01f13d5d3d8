import { mtSafeCodeApi } from '@/core/api/tradeApi';
import type { MtAccount, TradeResponse } from '@/core/trading/types';

import { store } from '../index';
import { setDefaultAccount } from '../slice/AccountSlice';
import { setLoginInfo, setToken } from '../slice/AuthSlice';
import { addProfitTicket, updateCurrentScreen } from '../slice/MarketDataSlice';
import { setNewOrderData, setOrderList, setPeddingOrderList } from '../slice/OrderSlice';

import { audioService } from './audioService';
import { FakeSocket } from './fakeSocket';
import { webSocketManager } from './webSocketManager';

jest.mock('@/core/api/tradeApi');

const source = 'trade';
const account = { server_host: 'wss://gate.example', server_name: 'S', loginid: 77 };
const wait = (time = 0) => jest.advanceTimersByTimeAsync(time);
const player = () => ({ play: jest.fn(), pause: jest.fn(), seekTo: jest.fn() });
const success = player();
const failure = player();

const order = {
  Ticket: 5,
  Symbol: 'EURUSD',
  Cmd: 0,
  Lots: 0.5,
  OpenPrice: 1.1,
  ClosePrice: 1.2,
  Digits: 5,
};
const commandsSent = () => FakeSocket.last.sent.filter((frame) => frame.startsWith('cmd:'));

/** Sends a command and answers it. */
async function answer(command: object, verdict: Partial<TradeResponse>): Promise<void> {
  const echo = { seq: 'q', servername: 'S', loginid: 77, symbol: 'EURUSD', ...command };
  webSocketManager.send(`cmd:${JSON.stringify(echo)}`);
  FakeSocket.last.tell('response', { ...echo, code: 0, data: order, ...verdict });
  await wait();
}

beforeAll(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: FakeSocket });
  audioService.initializeSuccessPlayer(success);
  audioService.initializeSuccessPlayer(failure);
  audioService.initializeFailedPlayer(failure);
});
beforeEach(async () => {
  jest
    .mocked(mtSafeCodeApi)
    .mockResolvedValue({ code: 200, message: '', data: { safe_code: 'once' } });
  store.dispatch(setLoginInfo({ token: 'token' }));
  store.dispatch(updateCurrentScreen(source));
  webSocketManager.connect(account);
  FakeSocket.last.accept();
  await wait();
  jest.clearAllMocks();
});
afterEach(() => webSocketManager.disconnect());

const REFUSED = { code: 10019, message: 'No money', data: undefined };

it.each<[string, object, Partial<TradeResponse>, object, sounds: (typeof success)[]]>([
  [
    'an opened order',
    { mtCmd: 1, method: 0, tp: 1.3 },
    {},
    { TICKET: 5, VOLUME: 0.5, OPEN_PRICE: 1.1, CLOSE_PRICE: 1.2, TP: 1.3, SL: 0, LOGIN: 77 },
    [success],
  ],
  [
    'a closed position',
    { mtCmd: 3, method: 1, ticket: 5, symbol: 'EURUSD.x' },
    {},
    { TICKET: 5, SYMBOL: 'EURUSD.x', method: 1 },
    [success],
  ],
  ['one of many closed', { mtCmd: 3, method: 2 }, {}, { TICKET: 5, method: 2 }, []],
  [
    'a reversed position',
    { mtCmd: 13, method: 5, ticket: 4 },
    {},
    { origin_ticket: 4, ticket: 5, SYMBOL: 'EURUSD' },
    [success],
  ],
  [
    'a position that could only be closed',
    { mtCmd: 13, method: 5, ticket: 4 },
    { data: undefined },
    { origin_ticket: 4, ticket: 0 },
    [success],
  ],
  ['a refusal', { mtCmd: 1, method: 0 }, REFUSED, { code: 10019, message: 'No money' }, [failure]],
  ['one refusal of many', { mtCmd: 3, method: 2 }, REFUSED, { code: 10019, method: 2 }, []],
])('stores %s as the latest result', async (_what, command, verdict, result, sounds) => {
  await answer(command, verdict);
  expect(store.getState().order.newOrderData).toMatchObject({ seq: 'q', ...result });
  for (const each of [success, failure]) {
    expect(each.play).toHaveBeenCalledTimes(sounds.includes(each) ? 1 : 0);
  }
});

it('lists a new pending order and takes a deleted one away', async () => {
  store.dispatch(setPeddingOrderList({ source, orders: [] }));
  await answer({ mtCmd: 1, method: 0, price: 1.05 }, { data: { ...order, Cmd: 2 } });
  const [item] = store.getState().order.peddingOrderObj[source] ?? [];
  expect(item).toMatchObject({ TICKET: 5, CMD: 2, OPEN_PRICE: 1.05 });

  await answer({ seq: 'other', mtCmd: 3, method: 6, item }, { data: undefined });
  const { peddingOrderObj, messageData, newOrderData } = store.getState().order;
  expect(peddingOrderObj[source]).toEqual([]);
  expect(messageData.at(-1)).toEqual({ event: 'pendingdelete', data: item });
  expect(newOrderData?.seq).toBe('q');

  // Filled at once, the order is a position before the reply comes.
  store.dispatch(setOrderList({ source, orders: [] }));
  FakeSocket.last.tell('positionadd', { TICKET: 5, SYMBOL: 'EURUSD', PROFIT: 1 });
  await answer({ mtCmd: 1, method: 0, price: 1.2 }, { data: { ...order, Cmd: 4 } });
  expect(store.getState().order.peddingOrderObj[source]).toEqual([]);
});

it('understands numbers that came as text', async () => {
  const orders = () => store.getState().order;
  const text = (numbers: object) =>
    Object.fromEntries(Object.entries(numbers).map(([name, value]) => [name, String(value)]));
  store.dispatch(setOrderList({ source, orders: [] }));
  store.dispatch(setPeddingOrderList({ source, orders: [] }));
  const limit = { ...order, ...text({ Ticket: 6, Cmd: 3, Digits: 2 }) };
  const verdict = { ...text({ code: 0, mtCmd: 1, method: 0 }), price: 1.3, data: limit };
  await answer({ mtCmd: 1, method: 0 }, verdict as Partial<TradeResponse>);
  expect(orders().newOrderData).toMatchObject({ code: 0, TICKET: 6, CMD: 3, DIGITS: 2 });
  expect(orders().peddingOrderObj[source]).toHaveLength(1);

  // Filled, changed and closed.
  FakeSocket.last.tell('positionadd', {
    ...text({ TICKET: 6, CMD: 1, DIGITS: 2 }),
    SYMBOL: 'EURUSD',
  });
  FakeSocket.last.tell('positionupdate', { TICKET: '6', CMD: null, DIGITS: '', SL: 1.4 });
  expect(orders().orderObj[source]).toMatchObject([{ TICKET: 6, CMD: 1, DIGITS: 2, SL: 1.4 }]);
  expect(orders().peddingOrderObj[source]).toEqual([]);
  FakeSocket.last.tell('positiondelete', { TICKET: '6', SYMBOL: 'EURUSD' });
  expect(orders().orderObj[source]).toEqual([]);
});

describe('a command refused for want of authorisation', () => {
  const unauthorised = { code: 400, message: 'unauthorized', data: undefined };
  const close = { mtCmd: 3, method: 1, ticket: 5, lots: 0.1 };
  const networkError = { seq: 'q', message: expect.stringContaining('Network error') };
  beforeEach(() => {
    store.dispatch(setNewOrderData({ seq: 'before', code: 1, message: '', method: 1 }));
  });

  it('goes out again whole, once the client has introduced itself', async () => {
    const before = store.getState().order.newOrderData;
    await answer(close, unauthorised);
    const command = FakeSocket.last.sent.at(-1);
    expect(FakeSocket.last.sent.slice(-3)).toEqual([command, 'auth:once', command]);
    expect(command).toContain('"ticket":5');
    expect(store.getState().order.newOrderData).toBe(before);
    expect(failure.play).not.toHaveBeenCalled();
  });

  it('goes out again once, also when the refusal comes twice', async () => {
    void answer(close, unauthorised);
    FakeSocket.last.tell('response', { seq: 'q', ...unauthorised });
    await wait(10_000);
    expect(commandsSent()).toHaveLength(2);
  });

  it('comes to nothing, and says so, when the member does not wait for it any more', async () => {
    jest.mocked(mtSafeCodeApi).mockRejectedValueOnce(new Error('offline'));
    await answer(close, unauthorised);
    await wait(10_000);
    expect(commandsSent()).toHaveLength(1);
    expect(store.getState().order.newOrderData).toMatchObject(networkError);
    expect(failure.play).toHaveBeenCalledTimes(1);
  });

  it('takes the socket of the login that its request has renewed', async () => {
    jest.mocked(mtSafeCodeApi).mockImplementationOnce(() => {
      store.dispatch(setToken('renewed'));
      return Promise.resolve({ code: 200, message: '', data: { safe_code: 'of the old socket' } });
    });
    const old = FakeSocket.last;
    await answer(close, unauthorised);
    expect(FakeSocket.last).not.toBe(old);
    FakeSocket.last.accept();
    await wait();
    const [command] = commandsSent();
    expect(command).toContain('"ticket":5');
    expect(FakeSocket.last.sent).toEqual(['auth:once', 'ping', 'marginquery', command]);
    expect(old.sent.at(-1)).toBe(command);
  });

  it('does not go out after the app has rested, for which some phones stop their clock', async () => {
    let giveCode = () => {};
    jest.mocked(mtSafeCodeApi).mockImplementationOnce(
      () =>
        new Promise((resolve) => {
          giveCode = () => resolve({ code: 200, message: '', data: { safe_code: 'late' } });
        }),
    );
    await answer(close, unauthorised);
    webSocketManager.disconnect(true);
    webSocketManager.connect(account);
    FakeSocket.last.accept();
    giveCode();
    await wait();
    expect(commandsSent()).toEqual([]);
    expect(store.getState().order.newOrderData).toMatchObject(networkError);
  });

  it('is asked again with the next beat if it only asks for profits, ever more rarely with a code', async () => {
    const random = jest.spyOn(Math, 'random').mockReturnValue(0);
    for (const ticket of [5, 6]) store.dispatch(addProfitTicket(ticket));
    for (let beat = 1; beat <= 12; beat += 1) {
      await wait(5000);
      expect(commandsSent()).toHaveLength(beat);
      const question = JSON.parse(commandsSent().at(-1)?.slice(4) ?? '');
      expect(question.tickets).toBe('5,6');
      FakeSocket.last.tell('response', { ...question, ...unauthorised });
    }
    random.mockRestore();
    expect(mtSafeCodeApi).toHaveBeenCalledTimes(5);
    expect(store.getState().order.newOrderData?.seq).toBe('before');
  });

  it('never reaches another account, and says so', async () => {
    jest.mocked(mtSafeCodeApi).mockRejectedValueOnce(new Error('offline'));
    await answer(close, unauthorised);
    webSocketManager.updateAccount({ ...account, loginid: 78 }).catch(() => {});
    FakeSocket.last.accept();
    await wait(10_000);
    expect(commandsSent()).toEqual([]);
    expect(store.getState().order.newOrderData).toMatchObject(networkError);
  });
});

it('hears of an order whose login is renewed before the answer comes', async () => {
  const command = { seq: 'on its way', mtCmd: 1, method: 0, servername: 'S', loginid: 77 };
  const old = FakeSocket.last;
  webSocketManager.send(`cmd:${JSON.stringify(command)}`);
  store.dispatch(setToken('renewed'));
  webSocketManager.updateAccount(account).catch(() => {});
  FakeSocket.last.accept();
  await wait();
  old.tell('response', { ...command, code: 0, data: order });
  expect(store.getState().order.newOrderData).toMatchObject({ seq: 'on its way', TICKET: 5 });
  expect([FakeSocket.last === old, old.readyState]).toEqual([false, 1]);
  await wait(3000);
  expect(old.readyState).toBe(2);
});

it.each([
  ['another login', { loginid: 78, servername: 'S' }],
  ['the same login of another server', { loginid: 77, servername: 'T' }],
  ['a pending order elsewhere', { loginid: 77, exchange_name: 'T' }],
])('sends no command that is meant for %s', (_whose, command) => {
  webSocketManager.send(`cmd:${JSON.stringify({ seq: 'q', ...command })}`);
  expect(commandsSent()).toEqual([]);
});

it('wakes the views for each result, but for quotes once per frame', async () => {
  const wake = jest.fn();
  const stop = store.subscribe(wake);
  for (let count = 0; count < 50; count++) {
    FakeSocket.last.receive(`EURUSD 1.${count} 1.${count} 1700000000 1 1 1 1`);
  }
  expect(store.getState().marketData.marketData[source]?.EURUSD?.bidPrice).toBe('1.49');
  expect(wake).not.toHaveBeenCalled();
  await wait(20);
  expect(wake).toHaveBeenCalledTimes(1);
  const seen: unknown[] = [];
  const read = store.subscribe(() => seen.push(store.getState().order.newOrderData?.seq));
  for (const seq of ['a', 'b']) {
    FakeSocket.last.tell('response', { ...REFUSED, seq, method: 2, mtCmd: 3 });
  }
  expect(seen).toEqual(['a', 'b']);
  stop();
  read();
});

it('takes over the account’s figures and outlives a frame that makes no sense', () => {
  for (const frame of ['#{"event":', 'pong', 'ping', '#{}', '#{"event":"news"}', '']) {
    FakeSocket.last.receive(frame);
  }
  const figures = { BALANCE: 2, CREDIT: 3, EQUITY: 4, MARGIN: 5, MARGIN_FREE: 6 };
  const show = (loginid: number) =>
    store.dispatch(setDefaultAccount({ ...account, loginid, balance: 1 } as MtAccount));
  show(77);
  FakeSocket.last.tell('accountmargin', figures);
  expect(store.getState().account.defaultAccount).toMatchObject({
    loginid: 77,
    balance: 2,
    credit: 3,
    equity: 4,
    margin: 5,
    margin_free: 6,
  });
  for (const told of [null, {}, [], { BALANCE: null, EQUITY: '1,004.5', CREDIT: '' }]) {
    FakeSocket.last.tell('accountmargin', told);
  }
  const { defaultAccount } = store.getState().account;
  expect(defaultAccount).toMatchObject({ balance: 2, credit: 3, equity: 1004.5, margin: 5 });

  // The app shows another account, to which the socket has yet to move.
  show(78);
  FakeSocket.last.tell('accountmargin', figures);
  expect(store.getState().account.defaultAccount).toMatchObject({ loginid: 78, balance: 1 });
});
