import type { TradingAccountRecord } from '@/core/trading/types';

import { accountRole } from './accountRole';
import { cardActions } from './cardActions';
import { sortAccounts } from './sortAccounts';

test('each account stands on its tab, the current one first', () => {
  const account = (id: string, real: unknown, status: unknown, isCurrent: unknown = 0) =>
    ({ id, real, status, default: isCurrent }) as TradingAccountRecord;
  const lists = sortAccounts([
    account('live', 1, 1),
    account('live, current', '1', '1', '1'),
    account('live, in no state that is known', 1, 3),
    account('demo', '0', 1, undefined),
    account('demo, without a state', 0, 0),
    account('demo, current', 0, 3, 1),
    account('live, archived', 1, 2),
    account('demo, archived', '0', '2'),
  ]);
  const ids = (list: TradingAccountRecord[]) => list.map(({ id }) => id);
  expect(ids(lists.live)).toEqual(['live, current', 'live']);
  expect(ids(lists.demo)).toEqual(['demo, current', 'demo', 'demo, without a state']);
  expect(ids(lists.archived)).toEqual(['live, archived', 'demo, archived']);
});

test.each([
  ['live', { real: 1, account_type: 0 }, true, 'trade deposit withdraw more'],
  ['live, without trading in this app', { real: '1' }, false, 'deposit withdraw more'],
  ['demo', { real: '0' }, true, 'trade deposit more'],
  ['PAMM', { real: 1, account_type: '10' }, true, 'trade more'],
  ['PAMM, without trading in this app', { real: 0, account_type: 10 }, false, 'more'],
])('offers on the card of an account: %s', (_kind, account, isTradeEnabled, expected) => {
  const actions = cardActions(account, isTradeEnabled).map(({ action }) => action);
  expect(actions.join(' ')).toBe(expected);
});

test.each([
  [{ account_type: '9', is_single: 1 }, 'qel_signal'],
  [{ account_type: 10, is_follow: 1 }, 'PAMM'],
  [{ account_type: 0, is_single: '1', is_follow: 1 }, 'zq_signal'],
  [{ is_follow: '1' }, 'zq_account'],
  [{ account_type: 0, is_single: 0 }, undefined],
])('names one role of %j', (account, role) => {
  expect(accountRole(account)).toBe(role);
});
