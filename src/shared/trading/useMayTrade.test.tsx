import { act, render, waitFor } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';

import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount } from '@/store/slice/AccountSlice';
import { setLoginInfo } from '@/store/slice/AuthSlice';
import { infos, runSandbox, sandbox, toasts } from '@/testing/sandbox';

import { useMayTrade } from './useMayTrade';

const RESTRICTION = '/api/rrohibited/checkRestrictionStatus';
const PERMISSION = '/api/trade/check_permission';

let now = 0;
const action = jest.fn();

type MayTrade = ReturnType<typeof useMayTrade>;
const button = createRef<MayTrade>();
function TradeButton(conditions: Parameters<typeof useMayTrade>[0]) {
  const mayTrade = useMayTrade(conditions);
  useImperativeHandle(button, () => mayTrade);
  return null;
}
const press = (then = action) => act(async () => button.current?.ifAllowed(then));
const settled = () => waitFor(() => expect(button.current?.isAsking).toBe(false));
const account = (loginid: number) =>
  ({ loginid, server_id: 101, server_name: 'Live 1', currency: 'EUR' }) as MtAccount;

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
    let release = () => {};
    const isReleased = new Promise<void>((resolve) => (release = resolve));
    sandbox.faults.set(RESTRICTION, { ...fault, before: () => isReleased, times: 1 });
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
  expect(toasts.at(-1)).toMatch(/nothing was sent/);
}, 20_000);

test('a press that sends nothing gives way to an order, which gives way to none', async () => {
  const opening = jest.fn();
  const form = sandbox.faults.hold(RESTRICTION);
  render(<TradeButton />);
  await press(opening);
  await form.arrived;

  const order = sandbox.faults.hold(RESTRICTION);
  render(<TradeButton isOrder />);
  await press();
  await order.arrived;
  form.release();
  render(<TradeButton />);
  await press(opening);
  order.release();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  await settled();
  expect(opening).not.toHaveBeenCalled();
});
