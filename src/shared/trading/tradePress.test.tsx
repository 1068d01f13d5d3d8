import { act, render, waitFor } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';
import { AppState } from 'react-native';

import { addOpenSheet } from '@/components/sheets/openSheets';
import { Overlay } from '@/components/ui/Overlay';
import { checkSceneRestrictions } from '@/core/api/publicApi';
import { connectClient } from '@/core/http/client';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount, setSwitchTarget } from '@/store/slice/AccountSlice';
import { clearToken, setLoginInfo, setToken } from '@/store/slice/AuthSlice';
import { FakeSocket } from '@/store/trading/fakeSocket';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { openScreens } from '@/testing/openScreens';
import { infos, runSandbox, sandbox, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import type { Fault } from '../../../sandbox/faults';

import type { Wish } from './tradePress';
import { useTradePress } from './useTradePress';

jest.mock('@/core/pause', () => ({ pause: async () => {} }));

const RESTRICTION = '/api/rrohibited/checkRestrictionStatus';
const PERMISSION = '/api/trade/check_permission';
const TOO_LATE = expect.stringMatching(/took too long.*nothing was sent/);
const SWITCHED = expect.stringMatching(/account is being switched/);

let now = 0;
const action = jest.fn();

type Button = ReturnType<typeof useTradePress>;
const button = createRef<Button>();
const otherButton = createRef<Button>();
const thirdButton = createRef<Button>();
function TradeButton({
  ref = button,
  ...props
}: Partial<Parameters<typeof useTradePress>[0]> & { ref?: typeof button }) {
  const tradePress = useTradePress({ tickets: [5], ...props });
  useImperativeHandle(ref, () => tradePress);
  return null;
}
const question: Wish = { aim: 'change', isOrder: false, asks: ['restriction'], act: action };
const order: Wish = { ...question, isOrder: true };
const press = (wish: Wish = question, on = button) => act(async () => on.current?.press(wish));
const settled = () => waitFor(() => expect(button.current?.isBusy).toBe(false));
const account = (loginid: number) =>
  ({
    loginid,
    server_id: 101,
    server_name: 'Live 1',
    server_host: 'wss://gate.example',
    currency: 'EUR',
  }) as MtAccount;
const show = (loginid: number) => void store.dispatch(setDefaultAccount(account(loginid)));
/** By the time of a later answer, those released before are there too. */
const answered = () => act(async () => void (await checkSceneRestrictions({ type: [] })));
/** Presses, and does something before the answer comes. */
async function pressAnd(meanwhile: () => void, wish?: Wish): Promise<void> {
  const held = sandbox.faults.hold(RESTRICTION);
  await press(wish);
  await held.arrived;
  await act(async () => meanwhile());
  held.release();
  await answered();
}
const notNow = { reply: { code: 403, message: 'Not now' } };
const isBarred = { code: 200, data: { is_banned: 1, type_name: 'Trading' } };

runSandbox('perFile');
beforeAll(() => void jest.spyOn(Date, 'now').mockImplementation(() => now));
beforeEach(() => {
  jest.clearAllMocks();
  now += 100_000;
  store.dispatch(setLoginInfo({ token: 'token' }));
  show(77);
});

test('a press goes through once allowed, one at a time and one a second', async () => {
  render(<TradeButton />);
  const held = sandbox.faults.hold(RESTRICTION);
  await press();
  await held.arrived;
  now += 2000;
  await press();
  held.release();
  await settled();
  expect(action.mock.calls).toEqual([[account(77)]]);

  now += 999;
  await press();
  expect(action).toHaveBeenCalledTimes(1);
  now += 1;
  await press();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(2));
});

test.each<[string, boolean, string, object, object | undefined]>([
  ['the country', false, '', {}, undefined],
  [
    'a bar',
    true,
    RESTRICTION,
    { data: { is_banned: 1, type_name: 'Trading', remark: 'Under review', operation_time: 0 } },
    { title: 'Trading', content: 'Under review' },
  ],
  ['no answer about a bar', true, RESTRICTION, { code: 500, message: 'Down' }, undefined],
  ['a refusal to say', true, RESTRICTION, { code: 403, message: 'Not now' }, undefined],
  [
    'a deposit that is missing',
    true,
    PERMISSION,
    { data: { can_trade: '0', readonly_min_deposit: 500, current_balance: 200 } },
    {
      title: 'Trading permission pending',
      content: expect.stringContaining('remaining 300.00 EUR'),
    },
  ],
])('%s stops a press', async (_what, isAllowed, path, reply, told) => {
  render(<TradeButton isAllowed={isAllowed} />);
  if (path) sandbox.faults.set(path, { reply: { code: 200, message: '', ...reply } });
  await press({ ...question, asks: ['deposit', 'restriction'] });
  await settled();
  expect(action).not.toHaveBeenCalled();
  expect(infos).toEqual(told ? [told] : []);
  expect(toasts).toEqual('message' in reply ? [reply.message] : []);
});

test('a question about deposits that is lost on the way bars nobody, and is not spoken of', async () => {
  render(<TradeButton />);
  sandbox.faults.set(PERMISSION, { drop: true });
  await press({ ...question, asks: ['deposit', 'restriction'] });
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  expect(toasts).toEqual([]);
});

describe('who closes a position', () => {
  const closing: Wish = { ...question, aim: 'close' };
  const busy = (status: number) => ({ status, reply: { code: 500, message: 'Busy' } });

  test.each<[string, Fault, number]>([
    ['an overloaded server', busy(503), 1],
    ['one that is asked too often', busy(429), 1],
    ['a lost question', { drop: true }, 1],
    ['a refusal to say', notNow, 0],
    ['a bar', { reply: isBarred }, 0],
    ['a login that has ended', { reply: { code: 401 } }, 0],
  ])('and meets %s', async (_what, fault, count) => {
    render(<TradeButton />);
    for (const isOrder of [true, false]) {
      now += 1000;
      action.mockClear();
      sandbox.faults.set(RESTRICTION, fault);
      await press({ ...closing, isOrder });
      await settled();
      expect(action).toHaveBeenCalledTimes(count);
    }
    if (count) expect(toasts).toEqual([]);

    // Who opens or reverses one waits for the answer.
    now += 1000;
    action.mockClear();
    await press(order);
    await settled();
    expect(action).not.toHaveBeenCalled();
  });

  test('and meets a server that refuses a login which holds', async () => {
    connectClient({ refreshToken: async () => 'renewed' });
    render(<TradeButton />);
    sandbox.faults.set('/api/member/info', { reply: { code: 200 } });
    sandbox.faults.set(RESTRICTION, { reply: { code: 401 } });
    await press(closing);
    await settled();
    expect(action).toHaveBeenCalledTimes(1);
    expect(toasts).toEqual([]);
    connectClient({ refreshToken: async () => null });
  });

  test('waits two seconds for an answer, and hears of a bar that comes before the order has gone', async () => {
    render(<TradeButton />);
    const late = sandbox.faults.hold(RESTRICTION, { reply: isBarred });
    await press(closing);
    await late.arrived;
    await waitFor(() => expect(action).toHaveBeenCalledTimes(1), { timeout: 2900 });
    expect([toasts, infos]).toEqual([[], []]);

    // The question that has opened is answered by then.
    late.release();
    await answered();
    for (const count of [1, 2]) {
      now += 1000;
      await press({ ...closing, isOrder: true, asks: [] });
      expect(infos).toHaveLength(count);
    }
    expect(action).toHaveBeenCalledTimes(1);
  });
});

/** The app is covered or left, and in front again at once. */
function leaveFor(state: 'inactive' | 'background'): void {
  const listeners = jest.mocked(AppState.addEventListener).mock.calls;
  for (const each of [state, 'active'] as const) {
    for (const [event, tell] of listeners) if (event === 'change') tell(each);
  }
}
beforeEach(() => void jest.spyOn(AppState, 'addEventListener'));

test('a glance at an iPhone’s notices ends no press', async () => {
  render(<TradeButton />);
  await pressAnd(() => leaveFor('inactive'), order);
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  expect(toasts).toEqual([]);
});

describe('a press ends for good, also when the member comes back at once,', () => {
  test.each<[string, () => void, unknown[]]>([
    ['once the account has changed', () => [78, 77].forEach(show), [SWITCHED]],
    ['once the app has rested', () => leaveFor('background'), [TOO_LATE]],
    ['once the login has ended', () => store.dispatch(clearToken()), []],
  ])('%s', async (_when, change, words) => {
    render(<TradeButton />);
    await pressAnd(change, order);
    expect(toasts).toEqual(words);
    toasts.length = 0;
    store.dispatch(setLoginInfo({ token: 'token' }));
    show(77);
    now += 1000;
    await pressAnd(change);
    expect(toasts).toEqual([]);
    expect(action).not.toHaveBeenCalled();
  });

  test('once they have left the screen', async () => {
    openScreens({ kline: TradeButton, settings: null });
    for (const wish of [order, question]) {
      // The permission that nobody has heard does not count any more.
      now += 60_000;
      const held = sandbox.faults.hold(RESTRICTION);
      await press(wish);
      await held.arrived;
      await act(async () => navigation.navigate('settings'));
      await act(async () => navigation.goBack());
      held.release();
      await answered();
    }
    expect(action).not.toHaveBeenCalled();
    expect(toasts).toEqual([TOO_LATE]);
  });

  test('once they have closed the sheet around it', async () => {
    const { rerender } = render(<TradeButton />);
    await pressAnd(() => rerender(<TradeButton isOpen={false} />), order);
    expect([toasts, action.mock.calls]).toEqual([[], []]);
  });
});

test.each([
  ['order', order],
  ['question', question],
])(
  'no %s comes late, nor hinders the next press',
  async (_what, wish) => {
    render(<TradeButton />);
    async function pressInVain(fault: Fault = {}) {
      const { release } = sandbox.faults.hold(RESTRICTION, fault);
      toasts.length = 0;
      now += 1000;
      await press(wish);
      await waitFor(() => expect(toasts).toEqual([TOO_LATE]), { timeout: 4000 });
      expect(button.current?.isBusy).toBe(false);
      return release;
    }

    // On a line that is always slow, the permission counts that has come since.
    const answer = await pressInVain();
    const slower = sandbox.faults.hold(RESTRICTION);
    now += 1000;
    await press(wish);
    await slower.arrived;
    expect(action).not.toHaveBeenCalled();
    answer();
    await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
    slower.release();

    // A question that is lost on the way keeps nobody from another answer, nor does its error follow it.
    const lose = await pressInVain({ drop: true });
    now += 1000;
    await press(wish);
    await waitFor(() => expect(action).toHaveBeenCalledTimes(2));
    lose();

    // Nor is there a word more of a refusal that comes after all.
    const refuse = await pressInVain(notNow);
    refuse();
    const bar = await pressInVain({ reply: isBarred });
    bar();
    await answered();
    expect([toasts, infos]).toEqual([[TOO_LATE], []]);
  },
  20_000,
);

test('a late permission counts for its own account alone, and for a minute', async () => {
  render(<TradeButton />);
  const late = sandbox.faults.hold(RESTRICTION);
  await press(order);
  await waitFor(() => expect(toasts).toHaveLength(1), { timeout: 4000 });
  late.release();
  await answered();
  sandbox.faults.set(RESTRICTION, { reply: isBarred });
  for (const [loginid, pause] of [
    [78, 1000],
    [77, 60_000],
  ] as const) {
    now += pause;
    act(() => show(loginid));
    infos.length = 0;
    await press(order);
    await waitFor(() => expect(infos).toHaveLength(1));
  }
  expect(action).not.toHaveBeenCalled();
});

test('presses on other orders run beside each other, but of two questions only the later one opens', async () => {
  const other = jest.fn();
  render(
    <>
      <TradeButton tickets={[5, 6]} />
      <TradeButton tickets={[6]} ref={otherButton} />
      <TradeButton tickets={[7]} ref={thirdButton} />
    </>,
  );
  const first = sandbox.faults.hold(RESTRICTION);
  await press(order);
  await first.arrived;
  expect([button, otherButton, thirdButton].map(({ current }) => current?.isBusy)).toEqual([
    true,
    true,
    false,
  ]);
  await press({ ...order, act: other }, otherButton);
  await press({ ...order, act: other }, thirdButton);
  await waitFor(() => expect(other).toHaveBeenCalledTimes(1));
  expect(action).not.toHaveBeenCalled();
  first.release();
  await settled();
  expect(action).toHaveBeenCalledTimes(1);

  now += 1000;
  const earlier = sandbox.faults.hold(RESTRICTION);
  await press();
  await earlier.arrived;
  await press({ ...question, act: other }, thirdButton);
  earlier.release();
  await answered();
  expect([action, other].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
});

test.each<[string, Wish, number]>([
  ['a form or a question stays away from', question, 0],
  ['an order goes out beneath', order, 1],
])('%s what the member has opened since', async (_what, wish, count) => {
  const result = addOpenSheet('the result before');
  const layers = render(<TradeButton />, { wrapper: TestRoot });
  const pressUnder = async (open: () => void, close: () => void) => {
    action.mockClear();
    now += 1000;
    await pressAnd(open, wish);
    act(close);
    return action.mock.calls.length;
  };
  let closeSheet = () => {};
  const openSheet = () => void (closeSheet = addOpenSheet('levels'));
  expect(await pressUnder(openSheet, () => closeSheet())).toBe(count);

  const showDialog = (isOpen: boolean) =>
    layers.rerender(
      <>
        <TradeButton />
        <Overlay isOpen={isOpen} label="Delete Order">
          {null}
        </Overlay>
      </>,
    );
  showDialog(false);
  const openDialog = () => showDialog(true);
  expect(await pressUnder(openDialog, () => showDialog(false))).toBe(count);

  // What closes meanwhile is in nobody's way.
  expect(await pressUnder(result, () => {})).toBe(1);
});

describe('an order waits for the gateway', () => {
  const sockets = FakeSocket.all;
  const accept = async () => {
    FakeSocket.last.accept();
    await answered();
  };
  const renewLogin = (token = 'renewed') => void store.dispatch(setToken(token));
  const moveSocket = (to = 77) => void webSocketManager.updateAccount(account(to)).catch(() => {});

  beforeEach(async () => {
    Object.assign(globalThis, { WebSocket: FakeSocket });
    sockets.length = 0;
    const reply = { code: 200, data: { safe_code: 'once' } };
    sandbox.faults.set('/api/trade/mt_safe_code', { reply });
    moveSocket();
    await accept();
    render(<TradeButton />);
  });
  afterEach(() => webSocketManager.disconnect());

  test('whose socket its question has made an old one, and goes on when the next is replaced too', async () => {
    await pressAnd(renewLogin, order);
    await waitFor(() => expect(sockets).toHaveLength(2));
    expect(action).not.toHaveBeenCalled();
    renewLogin('renewed again');
    moveSocket();
    expect(sockets).toHaveLength(3);
    await accept();
    await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
    expect(toasts).toEqual([]);
  });

  test('whose socket is opening already, and is told at once when that fails', async () => {
    renewLogin();
    moveSocket();
    await press({ ...order, asks: [] });
    await answered();
    expect(action).not.toHaveBeenCalled();
    act(() => FakeSocket.last.drop());
    // It finds no socket, and says so.
    await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  });

  test.each<[string, () => unknown, unknown]>([
    ['the account has changed', () => [show(78), moveSocket(78)], SWITCHED],
    ['the phone has rested', () => (now += 3000), TOO_LATE],
  ])('and does not go out once %s', async (_what, change, word) => {
    await pressAnd(renewLogin, order);
    await waitFor(() => expect(sockets).toHaveLength(2));
    act(() => void change());
    const { url, length } = { url: FakeSocket.last.url, length: sockets.length };
    await accept();
    await answered();
    expect(action).not.toHaveBeenCalled();
    expect(toasts).toEqual([word]);
    expect([FakeSocket.last.url, sockets.length]).toEqual([url, length]);
  });

  test('until a switch of account has ended', async () => {
    store.dispatch(setSwitchTarget(2));
    await press({ ...order, asks: [] });
    await answered();
    expect(action).not.toHaveBeenCalled();
    act(() => void store.dispatch(setSwitchTarget(null)));
    await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  });

  const lose = () => {
    FakeSocket.last.drop();
    webSocketManager.retryNow();
  };
  const rest = () => {
    webSocketManager.disconnect(true);
    moveSocket();
  };
  test.each([
    ['lost one only when a position is closed', lose, 'close', 1],
    ['lost one, not when a position is reversed or an order deleted', lose, 'change', 0],
    ['one from before the app has rested, not then either', rest, 'change', 0],
    ['one of another account, whose orders are new', () => [show(78), moveSocket(78)], 'change', 1],
  ] as const)('that takes the place of a %s', async (_, replace, aim, count) => {
    replace();
    await press({ ...order, aim, asks: [] });
    await accept();
    await settled();
    expect(action).toHaveBeenCalledTimes(count);
    expect(toasts).toEqual(count ? [] : [TOO_LATE]);

    now += 1000;
    await press({ ...order, aim, asks: [] });
    await waitFor(() => expect(action).toHaveBeenCalledTimes(count + 1));
  });

  test('for three seconds with its question', async () => {
    await pressAnd(renewLogin, order);
    await waitFor(() => expect(toasts).toEqual([TOO_LATE]), { timeout: 4000 });
    await accept();
    expect(action).not.toHaveBeenCalled();
  });

  test('that rests between two attempts only to close, and opens nothing without it', async () => {
    FakeSocket.last.drop();
    await press({ ...order, aim: 'open' });
    expect(button.current?.isBusy).toBe(false);
    await answered();
    expect(action).not.toHaveBeenCalled();
    now += 1000;
    await press({ ...order, asks: [] });
    expect([action.mock.calls.length, sockets.length]).toEqual([1, 1]);
    now += 1000;
    await press({ ...order, aim: 'close', asks: [] });
    expect([action.mock.calls.length, sockets.length]).toEqual([1, 2]);
    await accept();
    await waitFor(() => expect(action).toHaveBeenCalledTimes(2));

    now += 1000;
    await pressAnd(() => FakeSocket.last.drop(), { ...order, aim: 'close' });
    expect([action.mock.calls.length, sockets.length]).toEqual([2, 3]);
    await accept();
    await waitFor(() => expect(action).toHaveBeenCalledTimes(3));
  });
});
