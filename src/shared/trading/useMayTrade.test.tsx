import { act, render, waitFor } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';

import { addOpenSheet } from '@/components/sheets/openSheets';
import { Overlay } from '@/components/ui/Overlay';
import { checkSceneRestrictions } from '@/core/api/publicApi';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount } from '@/store/slice/AccountSlice';
import { setLoginInfo, setToken } from '@/store/slice/AuthSlice';
import { FakeSocket } from '@/store/trading/fakeSocket';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { infos, runSandbox, sandbox, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import type { Fault } from '../../../sandbox/faults';

import { useMayTrade } from './useMayTrade';

const RESTRICTION = '/api/rrohibited/checkRestrictionStatus';
const PERMISSION = '/api/trade/check_permission';

let now = 0;
const action = jest.fn();

type MayTrade = ReturnType<typeof useMayTrade>;
const button = createRef<MayTrade>();
function TradeButton(conditions: Partial<Parameters<typeof useMayTrade>[0]>) {
  const mayTrade = useMayTrade({ isOrder: false, ...conditions });
  useImperativeHandle(button, () => mayTrade);
  return null;
}
const press = (then = action) => act(async () => button.current?.ifAllowed(then));
const settled = () => waitFor(() => expect(button.current?.isAsking).toBe(false));
const account = (loginid: number) =>
  ({
    loginid,
    server_id: 101,
    server_name: 'Live 1',
    server_host: 'wss://gate.example',
    currency: 'EUR',
  }) as MtAccount;
/** By the time of a later answer, those released before are there too. */
const answered = () => act(async () => void (await checkSceneRestrictions({ type: [] })));
/** Keeps the next question waiting, and answers it like this once released. */
function hold(fault: Fault) {
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  const arrived = new Promise<void>((resolve) => {
    const before = () => {
      resolve();
      return isReleased;
    };
    sandbox.faults.set(RESTRICTION, { ...fault, before, times: 1 });
  });
  return { arrived, release };
}
const notNow = { reply: { code: 403, message: 'Not now' } };
const isBarred = { code: 200, data: { is_banned: 1, type_name: 'Trading' } };

runSandbox('perFile');
beforeAll(() => void jest.spyOn(Date, 'now').mockImplementation(() => now));
beforeEach(() => {
  jest.clearAllMocks();
  now += 10_000;
  store.dispatch(setLoginInfo({ token: 'token' }));
  store.dispatch(setDefaultAccount(account(77)));
});

test('a press goes through once allowed, one at a time and one a second', async () => {
  render(<TradeButton />);
  const held = sandbox.faults.hold(RESTRICTION);
  await press();
  await held.arrived;
  now += 5000;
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

test.each<[string, object, string, object, object | undefined]>([
  ['the country', { isAllowed: false }, '', {}, undefined],
  [
    'a bar',
    {},
    RESTRICTION,
    { data: { is_banned: 1, type_name: 'Trading', remark: 'Under review', operation_time: 0 } },
    { title: 'Trading', content: 'Under review' },
  ],
  ['no answer about a bar', {}, RESTRICTION, { code: 500, message: 'Down' }, undefined],
  ['a refusal to say', {}, RESTRICTION, { code: 403, message: 'Not now' }, undefined],
  [
    'a deposit that is missing',
    { needsTradePermission: true },
    PERMISSION,
    { data: { can_trade: '0', readonly_min_deposit: 500, current_balance: 200 } },
    {
      title: 'Trading permission pending',
      content: expect.stringContaining('remaining 300.00 EUR'),
    },
  ],
])('%s stops a press', async (_what, conditions, path, reply, told) => {
  render(<TradeButton {...conditions} />);
  if (path) sandbox.faults.set(path, { reply: { code: 200, message: '', ...reply } });
  await press();
  await settled();
  expect(action).not.toHaveBeenCalled();
  expect(infos).toEqual(told ? [told] : []);
  expect(toasts).toEqual('message' in reply ? [reply.message] : []);
});

test.each<[string, (unmount: () => void) => void]>([
  ['the account has changed', () => store.dispatch(setDefaultAccount(account(78)))],
  ['the member has left', (unmount) => unmount()],
])('once %s, nothing comes of a press, and the next need not wait', async (_what, change) => {
  const { unmount } = render(<TradeButton />);
  const held = sandbox.faults.hold(RESTRICTION);
  const overtaken = jest.fn();
  await press(overtaken);
  await held.arrived;
  act(() => change(unmount));

  render(<TradeButton />);
  await press();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  held.release();
  // By the time of a later answer, the one held back is there too.
  now += 1000;
  await press();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(2));
  expect(overtaken).not.toHaveBeenCalled();
});

test('an order that would come late does not go out, and does not hinder the next press', async () => {
  render(<TradeButton isOrder />);
  const told = () => toasts.filter((text) => /nothing was sent/.test(text)).length;
  async function pressInVain(fault = {}) {
    const { release } = hold(fault);
    const before = told();
    now += 1000;
    await press();
    await waitFor(() => expect(told()).toBe(before + 1), { timeout: 4000 });
    expect(button.current?.isAsking).toBe(false);
    return release;
  }

  // On a line that is always slow, the permission counts that has come since.
  const answer = await pressInVain();
  const slower = sandbox.faults.hold(RESTRICTION);
  now += 1000;
  await press();
  await slower.arrived;
  expect(action).not.toHaveBeenCalled();
  answer();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  slower.release();

  // A question that is lost on the way keeps nobody from another answer, nor does its error follow it.
  const lose = await pressInVain({ drop: true });
  now += 1000;
  await press();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(2));
  lose();
  now += 1000;
  await press();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(3));

  // Nor is there a word more of a refusal that comes after all.
  const refuse = await pressInVain(notNow);
  refuse();
  await answered();
  expect(toasts.at(-1)).toMatch(/nothing was sent/);
}, 20_000);

test('a late permission counts for its own account alone, and for a minute', async () => {
  render(<TradeButton isOrder />);
  const late = sandbox.faults.hold(RESTRICTION);
  await press();
  await waitFor(() => expect(toasts).toHaveLength(1), { timeout: 4000 });
  late.release();
  await answered();
  sandbox.faults.set(RESTRICTION, { reply: isBarred });
  for (const [loginid, pause] of [
    [78, 1000],
    [77, 60_000],
  ] as const) {
    now += pause;
    act(() => void store.dispatch(setDefaultAccount(account(loginid))));
    infos.length = 0;
    await press();
    await waitFor(() => expect(infos).toHaveLength(1));
  }
  expect(action).not.toHaveBeenCalled();
});

test('a press that sends nothing gives way to an order, which gives way to none', async () => {
  const opening = jest.fn();
  const form = hold(notNow);
  render(<TradeButton />);
  await press(opening);
  await form.arrived;

  const order = sandbox.faults.hold(RESTRICTION);
  render(<TradeButton isOrder />);
  await press();
  await order.arrived;
  form.release();
  await answered();
  render(<TradeButton />);
  await press(opening);
  order.release();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  await settled();
  expect(opening).not.toHaveBeenCalled();
  expect(toasts).toEqual([]);
});

test.each<[string, Parameters<typeof TradeButton>[0], number]>([
  ['a form stays away from', {}, 0],
  ['a question does, where an order might have gone out,', { isOrder: async () => false }, 0],
  ['an order goes out beneath', { isOrder: true }, 1],
])('%s what the member has opened since', async (_what, conditions, count) => {
  const result = addOpenSheet('the result before');
  const layers = render(<TradeButton {...conditions} />, { wrapper: TestRoot });
  const pressUnder = async (open: () => void, close: () => void) => {
    action.mockClear();
    now += 1000;
    const held = sandbox.faults.hold(RESTRICTION);
    await press();
    await held.arrived;
    act(open);
    held.release();
    await settled();
    act(close);
    return action.mock.calls.length;
  };
  let closeSheet = () => {};
  const openSheet = () => void (closeSheet = addOpenSheet('levels'));
  expect(await pressUnder(openSheet, () => closeSheet())).toBe(count);

  const show = (isOpen: boolean) =>
    layers.rerender(
      <>
        <TradeButton {...conditions} />
        <Overlay isOpen={isOpen} label="Delete Order">
          {null}
        </Overlay>
      </>,
    );
  show(false);
  const openDialog = () => show(true);
  expect(await pressUnder(openDialog, () => show(false))).toBe(count);

  // What closes meanwhile is in nobody's way.
  expect(await pressUnder(result, () => {})).toBe(1);
});

describe('an order whose question has renewed the login', () => {
  const sockets = FakeSocket.all;
  beforeEach(async () => {
    Object.assign(globalThis, { WebSocket: FakeSocket });
    sockets.length = 0;
    const reply = { code: 200, data: { safe_code: 'once' } };
    sandbox.faults.set('/api/trade/mt_safe_code', { reply });
    const isReady = webSocketManager.updateAccount(account(77));
    FakeSocket.last.accept();
    await isReady;
  });
  afterEach(() => webSocketManager.disconnect());

  /** The old socket still looks open when the permission comes. */
  async function pressAndRenew(meanwhile = () => {}) {
    const held = sandbox.faults.hold(RESTRICTION);
    const { unmount } = render(<TradeButton isOrder />);
    await press();
    await held.arrived;
    act(() => void store.dispatch(setToken('renewed')));
    act(meanwhile);
    held.release();
    await answered();
    return unmount;
  }
  const accept = async () => {
    FakeSocket.last.accept();
    await answered();
  };

  test('waits for the socket of the new one', async () => {
    await pressAndRenew();
    await waitFor(() => expect(sockets).toHaveLength(2));
    expect(action).not.toHaveBeenCalled();
    await accept();
    await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
    expect(toasts).toEqual([]);
  });

  test('waits also when that socket is opening already', async () => {
    store.dispatch(setToken('renewed'));
    const isReady = webSocketManager.updateAccount(account(77));
    render(<TradeButton isOrder scene={null} />);
    await press();
    await answered();
    expect(action).not.toHaveBeenCalled();
    await accept();
    await isReady;
    await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  });

  test.each<[string, (unmount: () => void) => unknown, number]>([
    ['the account has changed', () => store.dispatch(setDefaultAccount(account(78))), 0],
    ['the member has left', (unmount) => unmount(), 0],
    ['the app has rested', () => (now += 3000), 1],
  ])('does not go out once %s', async (_what, change, words) => {
    const unmount = await pressAndRenew();
    await waitFor(() => expect(sockets).toHaveLength(2));
    act(() => void change(unmount));
    await accept();
    await answered();
    expect(action).not.toHaveBeenCalled();
    expect(toasts).toHaveLength(words);
  });

  test('does not go out later than it may', async () => {
    await pressAndRenew();
    await waitFor(() => expect(toasts).toEqual([expect.stringMatching(/nothing was sent/)]), {
      timeout: 4000,
    });
    await accept();
    expect(action).not.toHaveBeenCalled();
  });

  test('opens no socket while the app is in the background', async () => {
    await pressAndRenew(() => webSocketManager.disconnect(true));
    await settled();
    expect(sockets).toHaveLength(1);
    expect(action).not.toHaveBeenCalled();
  });
});
