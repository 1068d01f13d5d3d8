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

test('an order that would come late does not go out; its permission counts for the next press', async () => {
  render(<TradeButton isOrder />);
  const told = () => toasts.filter((text) => /nothing was sent/.test(text)).length;
  const pressInVain = async () => {
    const before = told();
    await press();
    await waitFor(() => expect(told()).toBe(before + 1), { timeout: 4000 });
    expect(button.current?.isAsking).toBe(false);
  };
  const asked = jest.fn();
  const hold = (is_banned: boolean) => {
    let release = () => {};
    const isReleased = new Promise<void>((resolve) => (release = resolve));
    const before = () => {
      asked();
      return isReleased;
    };
    sandbox.faults.set(RESTRICTION, { before, reply: { code: 200, data: { is_banned } } });
    return release;
  };

  const allow = hold(false);
  await pressInVain();
  now += 1000;
  await press();
  allow();
  await waitFor(() => expect(action).toHaveBeenCalledTimes(1));
  expect(asked).toHaveBeenCalledTimes(1);

  // A refusal does not: the next press is to hear why.
  now += 1000;
  const bar = hold(true);
  await pressInVain();
  bar();
  await waitFor(() => expect(infos).toHaveLength(1));
  now += 1000;
  await press();
  await waitFor(() => expect(infos).toHaveLength(2));
  expect(asked).toHaveBeenCalledTimes(3);
  expect(action).toHaveBeenCalledTimes(1);
}, 20_000);
