import { mtSafeCodeApi } from '@/core/api/tradeApi';
import { appEvents } from '@/core/events';
import type { OrderCommand } from '@/core/trading/types';
import * as platform from '@/platform/sockets';

import { store } from '../index';
import { setLoginInfo, clearToken } from '../slice/AuthSlice';

import { FakeSocket } from './fakeSocket';
import { webSocketManager } from './webSocketManager';

jest.mock('@/core/api/tradeApi');

const safeCode = jest.mocked(mtSafeCodeApi);
const reply = <T>(data: T) => ({ code: 200, message: '', data });

const account = { server_host: 'wss://gate.example/ws', server_name: 'Live 1', loginid: 77 };
const other = { ...account, loginid: 78 };

const sockets = () => FakeSocket.all.length;
const wait = (time = 0) => jest.advanceTimersByTimeAsync(time);
/** Rests between attempts last their whole time, unless a test says otherwise. */
const random = jest.spyOn(Math, 'random');

/** Opens the socket and lets the client introduce itself. */
async function connected(to = account): Promise<FakeSocket> {
  webSocketManager.connect(to);
  FakeSocket.last.accept();
  await wait();
  return FakeSocket.last;
}

beforeAll(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: FakeSocket });
});
beforeEach(() => {
  FakeSocket.all.length = 0;
  random.mockReturnValue(0);
  safeCode.mockReset().mockResolvedValue(reply({ safe_code: 'once' }));
  store.dispatch(setLoginInfo({ token: 'first' }));
});
afterEach(() => webSocketManager.disconnect());

describe('connecting', () => {
  it('introduces the client, then subscribes what views asked for meanwhile', async () => {
    const isReady = jest.fn();
    appEvents.once('gateway:ready', isReady);
    webSocketManager.connect({ ...account, server_name: 'A&B #1' });
    webSocketManager.connect(account);
    webSocketManager.send('sub:EURUSD,GBPUSD', 'quotes');
    webSocketManager.send('cmd:{"seq":"lost"}');
    expect(sockets()).toBe(1);
    FakeSocket.last.accept();
    await wait();
    expect(isReady).toHaveBeenCalledTimes(1);
    expect(FakeSocket.last.url).toBe(
      'wss://gate.example/ws?auth=1&servername=A%26B%20%231&loginid=77',
    );
    const query = { exchange_name: 'A&B #1', loginid: '77' };
    expect(safeCode).toHaveBeenCalledWith(query, expect.anything());
    expect(FakeSocket.last.sent).toEqual(['auth:once', 'ping', 'sub:EURUSD,GBPUSD', 'marginquery']);
  });

  it.each([
    ['a visitor', account, () => store.dispatch(clearToken())],
    ['a member without an account', { ...account, loginid: 0 }, () => {}],
  ])('needs no code for %s', async (_who, to, prepare) => {
    prepare();
    const ready = webSocketManager.updateAccount(to);
    FakeSocket.last.accept();
    await ready;
    expect(safeCode).not.toHaveBeenCalled();
  });

  it('refuses an account without an address or a login', async () => {
    await expect(webSocketManager.updateAccount({ loginid: 1 })).rejects.toThrow(
      'account is Empty',
    );
    await expect(webSocketManager.updateAccount({ server_host: 'wss://x' })).rejects.toThrow();
    expect(sockets()).toBe(0);

    // Nor does the last account's socket stay in its place.
    await connected();
    const { server_host: _, ...lost } = account;
    await expect(webSocketManager.updateAccount(lost)).rejects.toThrow();
    expect(webSocketManager.isConnected()).toBe(true);
    await expect(webSocketManager.updateAccount({ ...lost, loginid: 78 })).rejects.toThrow();
    expect(webSocketManager.isConnected()).toBe(false);
  });
});

describe('a lost connection', () => {
  it('comes back after growing waits, with its subscriptions', async () => {
    const first = await connected();
    webSocketManager.send('sub:EURUSD,XAUUSD', 'accounts');
    webSocketManager.send('unsub:XAUUSD', 'accounts');
    first.drop();
    for (const [count, delay] of [3000, 6000, 12_000, 24_000, 48_000, 60_000, 60_000].entries()) {
      await wait(delay - 1);
      expect(sockets()).toBe(count + 1);
      await wait(1);
      expect(sockets()).toBe(count + 2);
      FakeSocket.last.drop();
    }
    await wait(60_000);
    FakeSocket.last.accept();
    await wait();
    expect(FakeSocket.last.sent).toEqual(['auth:once', 'ping', 'sub:EURUSD', 'marginquery']);
  });

  it('leaves a gateway in peace that lets it in and sends it away, and comes at its own time', async () => {
    await connected();
    // The last one stays for longer.
    for (const [stay, rest] of [
      [4999, 3000],
      [4999, 6000],
      [4999, 12_000],
      [5000, 3000],
    ] as const) {
      await wait(stay);
      random.mockReturnValue(0.5);
      FakeSocket.last.drop();
      const before = sockets();
      await wait(rest * 0.75 - 1);
      expect(sockets()).toBe(before);
      await wait(1);
      expect(sockets()).toBe(before + 1);
      FakeSocket.last.accept();
      await wait();
    }
  });

  it('comes back at once with the network', async () => {
    const first = await connected();
    appEvents.emit('network:reconnected');
    expect(sockets()).toBe(1);
    first.drop();
    appEvents.emit('network:reconnected');
    expect(sockets()).toBe(2);
    await wait(10_000);
    expect(sockets()).toBe(2);
    webSocketManager.disconnect(true);
    appEvents.emit('network:reconnected');
    expect(sockets()).toBe(2);
  });

  it('gives up a socket that does not open, and replaces it at once with the network', async () => {
    const isReady = jest.fn();
    void webSocketManager.updateAccount(account).then(isReady, () => {});
    const [first] = FakeSocket.all;
    await wait(9999);
    webSocketManager.connect(account);
    expect(sockets()).toBe(1);
    appEvents.emit('network:reconnected');
    expect([sockets(), first?.readyState]).toEqual([2, 2]);
    // An Android phone opens it all the same.
    first?.accept();
    expect(first?.readyState).toBe(2);
    FakeSocket.last.accept();
    await wait();
    expect(isReady).toHaveBeenCalledTimes(1);

    FakeSocket.last.drop();
    await wait(3000 + 19_999);
    expect(sockets()).toBe(3);
    await wait(1 + 6000);
    expect(sockets()).toBe(4);
    appEvents.emit('network:reconnected');
    expect(sockets()).toBe(5);
    await wait(10_000 + 3000);
    expect(sockets()).toBe(6);
  });

  it('may have moved: whoever wants to trade has that looked up, and others by chance', async () => {
    const isMissing = jest.fn();
    appEvents.on('gateway:missing', isMissing);
    const times = () => isMissing.mock.calls.length;
    random.mockReturnValue(0.999);
    webSocketManager.connect(account);
    webSocketManager.retryNow();
    expect(times()).toBe(0);
    for (let press = 0; press < 12; press += 1) {
      FakeSocket.last.drop();
      webSocketManager.retryNow();
      await wait(10_000);
    }
    expect(times()).toBe(2);

    // Each failed attempt counts for as long as the rest after it.
    random.mockReturnValue(0.015);
    webSocketManager.disconnect();
    webSocketManager.connect(account);
    FakeSocket.last.drop();
    expect(times()).toBe(2);
    await wait(3000);
    FakeSocket.last.drop();
    expect(times()).toBe(3);

    // The old address may not answer at all.
    random.mockReturnValue(0.999);
    await wait(66_000);
    expect(webSocketManager.getConnectionState()).toBe(0);
    webSocketManager.retryNow();
    expect(times()).toBe(4);
    appEvents.off('gateway:missing', isMissing);
  });

  it('waits longer when the code is refused, and tells members of the first refusal alone', async () => {
    safeCode.mockRejectedValueOnce({ code: 500, message: 'no' });
    await connected();
    expect(webSocketManager.isConnected()).toBe(false);
    await wait(5999);
    expect(sockets()).toBe(1);
    await wait(1);
    expect(sockets()).toBe(2);
    FakeSocket.last.accept();
    await wait();
    expect(safeCode.mock.calls.map(([, options]) => options?.isBackground)).toEqual([false, true]);
  });

  it.each(['pong', 'ping'])(
    'is noticed once a gateway that has sent "%s" falls silent',
    async (sign) => {
      const socket = await connected();
      // Not every gateway answers pings, and quotes alone come when they come.
      socket.receive('EURUSD 1.1 1.1 1700000000 1 1 1 1');
      await wait(60_000);
      expect(webSocketManager.isConnected()).toBe(true);
      socket.receive(sign);
      await wait(15_000);
      socket.receive('EURUSD 1.1 1.1 1700000000 1 1 1 1');
      await wait(15_000);
      expect(webSocketManager.isConnected()).toBe(true);
      await wait(5000);
      expect(webSocketManager.isConnected()).toBe(false);
    },
  );

  it('goes on until a code to introduce the client with is there', async () => {
    safeCode.mockResolvedValueOnce(reply({} as { safe_code: string }));
    const socket = await connected();
    expect(socket.sent).toEqual([]);
    await wait(6000);
    FakeSocket.last.accept();
    await wait();
    expect(FakeSocket.last.sent[0]).toBe('auth:once');
  });
});

describe('a line that only looks open', () => {
  const order = { seq: 'q', mtCmd: 3, loginid: 77, servername: 'Live 1' } as OrderCommand;
  /** Sends an order to which no answer comes in time. */
  async function orderInVain(word?: string): Promise<void> {
    webSocketManager.sendCommand(order);
    if (word) FakeSocket.last.receive(word);
    await wait(3000);
    appEvents.emit('order:unanswered');
    await wait(1);
  }

  it('takes another socket after an order in vain, and hears what the old one still tells', async () => {
    const silent = await connected();
    silent.receive('pong');
    // The next regular ping buys it no time.
    await wait(4900);
    await orderInVain();
    expect([sockets(), webSocketManager.isConnected()]).toEqual([2, false]);
    expect(webSocketManager.hasMissedNews()).toBe(true);
    FakeSocket.last.accept();
    await wait();
    expect(webSocketManager.hasMissedNews()).toBe(false);
    // Some gateways answer nothing else while an order keeps them busy.
    await wait(14_000);
    silent.tell('response', { ...order, code: 1, message: 'Off quotes' });
    expect(store.getState().order.newOrderData).toMatchObject({ seq: 'q', message: 'Off quotes' });
    const frames = FakeSocket.all.flatMap(({ sent }) => sent);
    expect(frames.filter((frame) => frame.startsWith('cmd:'))).toHaveLength(1);
  });

  it.each(['pong', 'EURUSD 1.1 1.1 1700000000 1 1 1 1'])(
    'keeps the socket of a gateway that is only slow with an order, and says "%s"',
    async (word) => {
      await connected();
      await orderInVain(word);
      expect(sockets()).toBe(1);
      // A ping that went out just before another order is given up has its three seconds, too.
      await wait(2999);
      appEvents.emit('order:unanswered');
      await wait(1999);
      expect(sockets()).toBe(1);
      await wait(1);
      expect(sockets()).toBe(2);
    },
  );

  it.each([
    ['does not answer', () => {}],
    ['has no code for the client', () => FakeSocket.last.accept()],
  ])('is tried anew after eight seconds at which the gateway %s', async (_what, proceed) => {
    safeCode.mockReturnValue(new Promise(() => {}));
    const isReady = jest.fn();
    void webSocketManager.updateAccount(account).then(isReady);
    proceed();
    await wait(8000);
    webSocketManager.retryNow();
    expect(sockets()).toBe(1);
    await wait(1);
    webSocketManager.retryNow();
    webSocketManager.retryNow();
    expect([sockets(), webSocketManager.hasMissedNews()]).toEqual([2, true]);
    safeCode.mockResolvedValue(reply({ safe_code: 'once' }));
    FakeSocket.last.accept();
    await wait();
    expect(isReady).toHaveBeenCalledTimes(1);
    await wait(9000);
    webSocketManager.retryNow();
    expect(sockets()).toBe(2);
  });

  it('lets a slow gateway come to an end, however often somebody wants to trade', async () => {
    const isReady = jest.fn();
    appEvents.once('gateway:ready', isReady);
    safeCode.mockImplementation(
      () => new Promise((answer) => setTimeout(answer, 10_000, reply({ safe_code: 'once' }))),
    );
    webSocketManager.connect(account);
    for (let second = 0; second < 20; second += 1) {
      if (!webSocketManager.isConnected()) FakeSocket.last.accept();
      await wait(1000);
      webSocketManager.retryNow();
    }
    expect([sockets(), isReady.mock.calls.length]).toEqual([2, 1]);
  });
});

describe('a line on which sockets open slowly', () => {
  it('takes whichever opens first, however often somebody wants to trade', async () => {
    webSocketManager.connect(account);
    for (let second = 0; second < 13; second += 1) {
      await wait(1000);
      webSocketManager.retryNow();
    }
    const [first, next] = FakeSocket.all as [FakeSocket, FakeSocket];
    first.accept();
    // An Android phone opens the other all the same.
    next.accept();
    await wait();
    // The code has as long as on any other line.
    webSocketManager.retryNow();
    expect([sockets(), first.readyState, next.readyState]).toEqual([2, 1, 2]);
    expect([first.sent[0], next.sent]).toEqual(['auth:once', []]);
    await wait(60_000);
    expect([sockets(), first.readyState]).toEqual([2, 1]);
  });

  it.each([
    ['another has opened', () => FakeSocket.last.accept()],
    [
      'the app shows another account',
      () => void webSocketManager.updateAccount(other).catch(() => {}),
    ],
    [
      'the login is renewed',
      () => {
        store.dispatch(setLoginInfo({ token: 'second' }));
        void webSocketManager.updateAccount(account).catch(() => {});
      },
    ],
    ['the network is back', () => void appEvents.emit('network:reconnected')],
    ['the app rests', () => webSocketManager.disconnect(true)],
    ['it has had its time', () => wait(20_000 - 3000)],
  ])('closes one that was kept once %s', async (_why, end) => {
    webSocketManager.connect(account);
    const [slow] = FakeSocket.all as [FakeSocket];
    await wait(10_000 + 3000);
    expect([sockets(), slow.readyState]).toEqual([2, 0]);
    await end();
    expect(slow.readyState).toBe(2);
    slow.accept();
    await wait();
    expect([slow.readyState, slow.sent]).toEqual([2, []]);
  });

  it('closes each at once in browsers, which open one after the other', async () => {
    const together = jest.replaceProperty(platform, 'OPENS_SOCKETS_TOGETHER', false);
    webSocketManager.connect(account);
    await wait(10_000);
    expect(FakeSocket.last.readyState).toBe(2);
    together.restore();
  });
});

describe('switching the account', () => {
  it('keeps the socket for the same account and login alone', async () => {
    await connected();
    webSocketManager.send('sub:EURUSD', 'quotes');
    await webSocketManager.updateAccount({ ...account });
    expect(sockets()).toBe(1);

    store.dispatch(setLoginInfo({ token: 'second' }));
    const renewed = webSocketManager.updateAccount(account);
    FakeSocket.last.accept();
    await renewed;
    const switched = webSocketManager.updateAccount(other);
    FakeSocket.last.accept();
    await switched;
    expect(sockets()).toBe(3);
    expect(FakeSocket.last.sent).toEqual(['auth:once', 'ping', 'sub:EURUSD', 'marginquery']);
  });

  it.each([
    ['its time is up', () => wait(1)],
    ['the gateway closes it', (old: FakeSocket) => old.drop()],
  ])(
    'misses nothing under a renewed login while the old socket still tells, until %s',
    async (_when, end) => {
      const old = await connected();
      store.dispatch(setLoginInfo({ token: 'second' }));
      webSocketManager.updateAccount(account).catch(() => {});
      await wait(2999);
      expect(webSocketManager.hasMissedNews()).toBe(false);
      await end(old);
      expect(webSocketManager.hasMissedNews()).toBe(true);
      FakeSocket.last.accept();
      await wait(3000);
      expect(webSocketManager.hasMissedNews()).toBe(false);
    },
  );

  it.each([
    ['a gateway that has moved', { server_host: 'wss://new.example' }, 1],
    ['a server of another name', { server_name: 'Live 2' }, 0],
  ])(
    'may have missed news of %s, and waits on for the same account alone',
    async (_what, change, count) => {
      (await connected()).drop();
      const isReady = jest.fn();
      void webSocketManager.updateAccount(account).then(isReady, () => {});
      void webSocketManager.updateAccount({ ...account, ...change });
      expect(webSocketManager.hasMissedNews()).toBe(true);
      FakeSocket.last.accept();
      await wait();
      expect(isReady).toHaveBeenCalledTimes(count);
      expect(webSocketManager.hasMissedNews()).toBe(false);
    },
  );

  it('hears nothing more of the socket it replaced', async () => {
    const old = await connected();
    const ready = webSocketManager.updateAccount(other);
    FakeSocket.last.accept();
    await ready;
    old.tell('accountmargin', {});
    old.drop();
    await wait(5000);
    expect(webSocketManager.isConnected()).toBe(true);
    expect(FakeSocket.last.sent).toContain('ping');
    // The next real drop reconnects all the same.
    FakeSocket.last.drop();
    await wait(3000);
    expect(sockets()).toBe(3);
  });

  it('does not use a code that was asked for another account', async () => {
    let answer = (_: ReturnType<typeof reply<{ safe_code: string }>>) => {};
    safeCode.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    const old = await connected();
    const onReady = jest.fn();
    const ready = webSocketManager.updateAccount(other).then(onReady);
    answer(reply({ safe_code: 'for 77' }));
    await wait();
    expect(onReady).not.toHaveBeenCalled();
    FakeSocket.last.accept();
    await ready;
    expect([...old.sent, ...FakeSocket.last.sent]).toEqual(['auth:once', 'ping', 'marginquery']);
  });

  it.each([
    ['at the first close', () => FakeSocket.last.drop(), 0],
    ['after a while', () => {}, 15_000],
  ])('stops waiting %s', async (_when, fail, delay) => {
    const ready = expect(webSocketManager.updateAccount(account)).rejects.toThrow();
    fail();
    await wait(delay);
    await ready;
  });
});

it('forgets the account on leaving, and the subscriptions unless told', async () => {
  await connected();
  webSocketManager.send('sub:EURUSD', 'quotes');
  webSocketManager.disconnect(true);
  await wait(100_000);
  expect(sockets()).toBe(1);
  expect((await connected()).sent).toEqual(['auth:once', 'ping', 'sub:EURUSD', 'marginquery']);
  webSocketManager.disconnect();
  expect((await connected()).sent).toEqual(['auth:once', 'ping', 'marginquery']);
});
