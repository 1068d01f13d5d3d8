import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import {
  getVisibleAccountBonusRows,
  getWithdrawVisibleAccountBonusRows,
  isMt4Account,
  isMt5Account,
  mergeMtAccountBonusFields,
  parseBonusAmount,
} from './accountBonus';

test.each([
  [{ mt_type: ' mt5 ' }, '5'],
  [{ type: 'MT4' }, '4'],
  [{ ver: '5' }, '5'],
  [{ ver: 4 }, '4'],
  [{ mt_type: 'MT4', ver: 5 }, '45'],
  [{ type: 'wallet', mt_type: 'MT5' }, ''],
  [{ mt_type: '', ver: null }, ''],
  [undefined, ''],
])('%j is on the platforms "%s"', (account, platforms) => {
  expect(
    [isMt4Account(account) && '4', isMt5Account(account) && '5'].filter(Boolean).join(''),
  ).toBe(platforms);
});

test.each([
  ['1,234.5', 1234.5],
  ['2,5 ', 25],
  ['none', 0],
  [' ', 0],
  [null, 0],
  [-3, -3],
])('an amount of %j counts as %d', (value, amount) => {
  expect(parseBonusAmount(value)).toBe(amount);
});

const BOTH = { bonus_credit: '10.00', bonus_non_loss_credit: -5 };
const CREDIT = { key: 'creditBonus', amount: '10.00' };
const NON_LOSS = { key: 'nonLossBonus', amount: -5 };

test.each([
  ['MT5', { mt_type: 'MT5', ...BOTH }, [CREDIT, NON_LOSS], [CREDIT, NON_LOSS]],
  ['MT4', { mt_type: 'MT4', ...BOTH }, [CREDIT], []],
  ['both', { mt_type: 'MT4', ver: 5, ...BOTH }, [CREDIT, NON_LOSS], [CREDIT, NON_LOSS]],
  ['credit alone', { ver: 4, credit: 50 }, [{ key: 'creditBonus', amount: 50 }], []],
  ['no bonus', { ver: 5, credit: 50, bonus_credit: '0.00' }, [], []],
  ['the wallet', { type: 'wallet', mt_type: 'MT5', ...BOTH }, [], []],
])('bonus rows of an account: %s', (_, account, rows, inWithdrawal) => {
  expect(getVisibleAccountBonusRows(account)).toEqual(rows);
  expect(getWithdrawVisibleAccountBonusRows(account)).toEqual(inWithdrawal);
});

describe('a bonus that a record came without', () => {
  const PATH = '/api/exchange/opt_my_account';
  runSandbox('perTest');

  test('is that of the same login on the same server, and stays away after a failure', async () => {
    await signIn('trader');
    const data = [
      { loginid: 7, server_id: 1, bonus_credit: 99 },
      { loginid: '7', server_id: '2', credit: 30, bonus_non_loss_credit: 4, ver: '5' },
    ];
    sandbox.faults.set(PATH, { reply: { code: 200, data }, times: 1 });
    const account = { login: 7, server_id: 2, type: 'MT5', bonus_credit: 0 };
    const complete = await mergeMtAccountBonusFields(account);
    expect(complete).toMatchObject({ bonus_credit: 30, bonus_non_loss_credit: 4, ver: '5' });

    sandbox.faults.set(PATH, { drop: true });
    expect(await mergeMtAccountBonusFields(complete)).toBe(complete);
    expect(await mergeMtAccountBonusFields(account)).toBe(account);
  });
});
