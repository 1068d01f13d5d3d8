import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { getExchangeMyAccount, getOptMyAccount } from '@/core/api/accountApi';
import type { TradingAccountRecord } from '@/core/trading/types';
import { store } from '@/store';
import { fetchDefaultAccount, selectAccountName } from '@/store/slice/AccountSlice';
import { press } from '@/testing/press';
import { memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { sheets, TestSheets } from '@/testing/TestSheets';

import type { AccountSheet } from './accountSheets';

const LIVE = 101;
const DEMO = 102;
/** Both servers have given it. */
const LOGIN = 8010010;
const GOOD = 'Abcdef1!';

const trader = () => memberOf('trader');
const stored = (server: number) =>
  sandbox.book.findAccount(trader(), { loginid: LOGIN, server_id: server });
async function record(server: number): Promise<TradingAccountRecord> {
  const { data } = await act(() => getOptMyAccount({ type: 'all', sort_type: 'newest' }));
  return data!.find((one) => one.loginid === LOGIN && one.server_id === server)!;
}
const open = (sheet: AccountSheet) => act(async () => sheets.current?.open(sheet));
const type = (label: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const title = (name: string) => screen.queryByRole('heading', { name });
const gone = (name: string) =>
  waitFor(() => expect(title(name)).not.toBeOnTheScreen(), { timeout: 5000 });

runSandbox('perFile');
beforeAll(async () => {
  sandbox.market.hold();
  await signIn('trader');
  await store.dispatch(fetchDefaultAccount());
});
beforeEach(async () => {
  render(<TestSheets />);
  await open({ kind: 'list' });
  await screen.findByText(`ID - ${LOGIN + 1}`);
});

test('a password is changed for the account of its server, each with a code of its own', async () => {
  await open({ kind: 'readonlyPassword', account: await record(DEMO) });
  await press('Send Code');
  await screen.findByText('60 seconds after retry');
  type('New Read-Only Password', 'Abcdef12');
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  type('New Read-Only Password', GOOD);
  await press('Confirm');
  await screen.findByText('Please input verification code');

  type(/code/i, sandbox.broker.codes.sent[0]?.code ?? '');
  await press('Confirm');
  await waitFor(() => expect(stored(DEMO).passwords).toEqual({ readOnly: GOOD }));
  expect(stored(LIVE).passwords).toEqual({});
  await gone('Set Read-Only Password');
  expect(title('Account Management')).toBeOnTheScreen();

  await open({ kind: 'tradingPassword', account: await record(DEMO) });
  type('Please enter password', GOOD);
  await press('Confirm');
  await screen.findByText('Please input verification code');
});

test('a new name is for the account of its server, and shows in the bar if that is the current one', async () => {
  const name = () => selectAccountName(store.getState());
  await open({ kind: 'rename', account: await record(DEMO) });
  type('Account Nickname', ' 🚀 ');
  await press('Confirm');
  await screen.findByText('Please enter account nickname');
  type('Account Nickname', ' Practice 🚀');
  await press('Confirm');
  await waitFor(() => expect(stored(DEMO).account_name).toBe('Practice'));
  await gone('Change Nickname');
  expect([stored(LIVE).account_name, name()]).toEqual(['Main', 'Main']);

  await open({ kind: 'rename', account: await record(LIVE) });
  type('Account Nickname', 'Savings');
  await press('Confirm');
  await waitFor(() => expect(name()).toBe('Savings'));
  await gone('Change Nickname');
});

test('of two accounts with one login at other brokers the pressed one is reloaded and deleted', async () => {
  for (const server_id of [901, 903]) {
    const server = { server_id, server_name: `Server ${server_id}`, mt_type: 'MT5' };
    sandbox.book.bindAccount(trader(), { loginid: 555, account_name: 'Other', ...server });
  }
  const bound = () => sandbox.book.externalAccountsOf(trader());
  const { data } = await act(() => getExchangeMyAccount({ sort_type: 'newest' }));
  const account = data.find(({ server_id }) => server_id === 901)!;

  // The chosen server stays until an account was reached through it.
  await open({ kind: 'reload', account });
  await press('Confirm');
  await screen.findByText('Please select a server');
  await waitFor(() => expect(screen.getByRole('button', { name: /Assign Server/ })).toBeEnabled());
  fireEvent.press(screen.getByText('Please select'));
  fireEvent.press(await screen.findByText('Singapore'));
  sandbox.faults.set('/api/exchange/reload_account', { reply: { code: 200, data: 0 } });
  await press('Confirm');
  await waitFor(() => expect(toasts.at(-1)).toContain('busy'));
  act(() => sheets.current?.close('reload'));
  await open({ kind: 'reload', account });
  await screen.findByText('Singapore');

  sandbox.faults.set('/api/exchange/delete_account', { reply: { code: 422, message: 'No' } });
  await open({ kind: 'delete', account });
  await press('Confirm');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).toBeEnabled());
  expect(bound()).toHaveLength(2);
  sandbox.faults.clear();
  await press('Confirm');
  await waitFor(() => expect(bound()).toMatchObject([{ server_id: 903 }]));
  // No second press while the dialog still shows.
  expect(title('Delete Account')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  await gone('Delete Account');
});

test('older orders are fetched behind the back of the member, who hears what came of it', async () => {
  const path = '/api/follow2/syncTradeDataOfOutAccount';
  for (const reply of [{ code: 404, message: 'There is no such signal' }, { code: 200 }]) {
    sandbox.faults.set(path, { reply, times: 1 });
    await open({ kind: 'syncHistory', signal_id: 6001 });
    await press('Confirm');
    await gone('Sync Instructions');
  }
  await waitFor(() => expect(toasts).toEqual(['There is no such signal', 'History sync started']));
});

test('who wants to transfer from an account with open orders is told about transfers', async () => {
  const order = { symbol: 'EURUSD', cmd: 0, lots: 0.01 };
  const ticket = sandbox.market.openPosition(stored(LIVE), order);
  await open({ kind: 'menu', account: await record(LIVE) });
  await press('Transfer');
  expect(await screen.findByText('Transfer Restriction')).toBeOnTheScreen();
  sandbox.market.closePosition(stored(LIVE), ticket);
});

test('a signal account stays, any other goes to the archive', async () => {
  const account = await record(LIVE);
  await open({ kind: 'menu', account: { ...account, is_single: '1' } });
  await press('Archive Account');
  expect(toasts.at(-1)).toContain('cancel signal first');
  expect(title('Archive Account')).toBeNull();

  await open({ kind: 'menu', account });
  await press('Archive Account');
  await press('Confirm');
  await waitFor(() => expect(stored(LIVE).isArchived).toBe(true));
  expect(stored(DEMO).isArchived).toBe(false);
  await waitFor(() => expect(store.getState().account.defaultAccount?.loginid).toBe(LOGIN + 1));
  await waitFor(() => expect(screen.queryByText(`ID - ${LOGIN}`)).not.toBeOnTheScreen());
});
