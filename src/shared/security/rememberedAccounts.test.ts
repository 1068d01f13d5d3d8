import { storage } from '@/platform/storage';

import {
  buildRememberedLoginAccount,
  clearRememberedLoginAccounts,
  getRememberedLoginAccounts,
  removeRememberedLoginAccount,
  REMEMBERED_LOGIN_ACCOUNTS_KEYS as KEYS,
  upsertRememberedLoginAccount,
  type LoginType,
} from './rememberedAccounts';

const signIn = (
  loginType: LoginType,
  accountValue: string,
  lastLoginAt: number,
  countryCode?: string,
) =>
  upsertRememberedLoginAccount(
    buildRememberedLoginAccount({ loginType, accountValue, countryCode, lastLoginAt }),
  );
const shown = async (loginType?: LoginType) =>
  (await getRememberedLoginAccounts(loginType)).map(({ displayAccount }) => displayAccount);

beforeEach(() => clearRememberedLoginAccounts());

test('however it is typed, an account has one entry, and the last one used comes first', async () => {
  await signIn('email', 'ann@a.example', 1);
  await signIn('email', 'bob@a.example', 2);
  await signIn('email', ' Ann@A.example ', 3);
  await signIn('phone', '139-1234', 4, '+86');
  await signIn('phone', '1391234', 5, '1');
  await signIn('phone', '139 1234', 6, '86');
  expect(await shown('email')).toEqual(['ann@a.example', 'bob@a.example']);
  expect(await getRememberedLoginAccounts()).toMatchObject([
    { displayAccount: '+86 1391234', isLastUsed: true },
    { displayAccount: '+1 1391234', isLastUsed: false },
    { displayAccount: 'ann@a.example', isLastUsed: false },
    { displayAccount: 'bob@a.example', isLastUsed: false },
  ]);
});

test('the eleventh account of a kind pushes out the oldest', async () => {
  await signIn('phone', '1', 1);
  for (let time = 1; time <= 11; time++) await signIn('email', `${time}@a.example`, time);
  const accounts = await shown('email');
  expect([accounts.length, accounts.at(-1)]).toEqual([10, '2@a.example']);
  expect(await shown('phone')).toEqual(['1']);
});

test('an entry from a time when the clock ran ahead stays first', async () => {
  await signIn('email', 'ahead@a.example', 9);
  expect(await signIn('email', 'now@a.example', 5)).toMatchObject([
    { accountValue: 'ahead@a.example', isLastUsed: true },
    { accountValue: 'now@a.example', isLastUsed: false },
  ]);
});

test.each(['not JSON', '{"a":1}', '[null, 5, {"accountKey":"email:x"}]'])(
  'what cannot be read counts as nothing, and is written anew: %s',
  async (text) => {
    await storage.setItem(KEYS.email, text);
    expect(await shown('email')).toEqual([]);
    await signIn('email', 'ann@a.example', 1);
    expect(await shown('email')).toEqual(['ann@a.example']);
  },
);

test('an entry without a text to show gets one', async () => {
  const entry = { accountKey: 'k', loginType: 'phone', accountValue: '139', lastLoginAt: 1 };
  await storage.setItem(KEYS.phone, JSON.stringify([entry, { ...entry, countryCode: '86' }]));
  expect(await shown('phone')).toEqual(['139', '+86 139']);
});

test('removing and clearing leave the other kind alone', async () => {
  await signIn('email', 'ann@a.example', 1);
  await signIn('phone', '139', 2);
  expect(await removeRememberedLoginAccount('unknown')).toHaveLength(2);
  expect(await removeRememberedLoginAccount('phone::139')).toEqual([]);
  expect(await shown()).toEqual(['ann@a.example']);
  await clearRememberedLoginAccounts('email');
  expect(await storage.getItem(KEYS.email)).toBe('[]');
  await clearRememberedLoginAccounts();
  expect(await storage.getItems(Object.values(KEYS))).toEqual([null, null]);
});
