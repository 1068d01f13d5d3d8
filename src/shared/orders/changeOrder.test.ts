import { appEvents } from '@/core/events';
import type { OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { selectMessageData } from '@/store/slice/OrderSlice';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import { changeOrder } from './changeOrder';

const MODIFY = '/api/trade/order_modify';
const order = { TICKET: 5, SYMBOL: 'EURUSD', CMD: 0, DIGITS: 5 } as OpenOrderRecord;

runSandbox('perFile');

test.each([
  ['a success', { reply: { code: 200 } }],
  ['a refusal', { reply: { code: 422, message: 'Market closed' } }],
  ['a lost answer', { drop: true }],
])('the next member hears nothing of %s to a change of the last one', async (_what, fault) => {
  const isUnanswered = jest.fn();
  appEvents.on('order:unanswered', isUnanswered);
  await signIn('trader');
  const before = () => signIn('partner').then(() => {});
  sandbox.faults.set(MODIFY, { ...fault, before });
  await expect(changeOrder(order, 'accounts', { sl: 1.02 })).resolves.toBe(false);
  expect([...selectMessageData(store.getState()), ...toasts]).toEqual([]);
  expect(isUnanswered).not.toHaveBeenCalled();
});
