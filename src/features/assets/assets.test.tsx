import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { AppState } from 'react-native';

import * as api from '@/core/api/assetsApi';
import { store } from '@/store';
import { selectToken, setLoginInfo } from '@/store/slice/AuthSlice';
import { trade } from '@/store/trading/useTrade';
import { openScreens } from '@/testing/openScreens';
import { sandbox, signIn, writeDeal } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';
import { runTrading } from '@/testing/trading';

import type { Account, Movement } from '../../../sandbox/book/records';
import type { Member } from '../../../sandbox/broker';

import AssetsScreen from './AssetsScreen';
import ReportScreen from './report/ReportScreen';
import { AccountPeriodSelect } from './trading/AccountPeriodSelect';

// The pictures have tests of their own; what they say to screen readers stands beside them.
jest.mock('@/components/charts/ChartSurface', () => ({ __esModule: true, default: () => null }));

const FUNDS = '/api/report/my_funds_report';
const ANALYSIS = '/api/report/my_mt_analysis_report';
const DAY = 24 * 60 * 60 * 1000;

let member: Member;

const asked: string[] = [];
runTrading('perTest', (line) => void asked.push(line));
beforeEach(async () => {
  // Their only money is what the tests pay in.
  member = await signIn('newcomer');
});

async function open(Screen: ComponentType) {
  await act(() => trade.updateAccount());
  openScreens({ here: Screen });
  // The first focus is told a moment later.
  await act(async () => {});
}

function openAccount(server_id: number, loginid: number, name = 'Own'): Account {
  return sandbox.book.openAccount(member, { server_id, loginid, account_name: name });
}

function pay(
  kind: 'deposit' | 'withdrawal' | 'transfer',
  amount: number,
  from?: Account,
  to?: Account,
) {
  const requestedAt = Date.now() - DAY;
  const side = (account?: Account) => ({ account, amount, currency: 'USD' });
  sandbox.book.write<Movement>({
    kind,
    state: 'done',
    requestedAt,
    decidedAt: requestedAt,
    fee: 0,
    rate: 1,
    from: side(from),
    to: side(to),
  });
}

const close = (account: Account, symbol: string, profit: number) =>
  writeDeal(account, {
    symbol,
    lots: 1,
    profit,
    interest: -0.5,
    commission: -1,
    closedAt: Date.now() - 1000,
  });

/** Numbers, since it takes seconds to write the message of a search that found nothing. */
const count = (text: string) => screen.queryAllByText(text).length;
const shows = (text: string, times = 1) => waitFor(() => expect(count(text)).toBe(times));
const press = (text: string) => fireEvent.press(screen.getByText(text));

test('the pandect adds up the member’s money, and never shows one account’s under another’s name', async () => {
  const account = openAccount(101, 5001);
  const wallet = sandbox.book.walletOf(member);
  pay('deposit', 1000.1, undefined, account);
  pay('withdrawal', 200, account);
  pay('transfer', 50.05, account, wallet);
  await open(AssetsScreen);

  await shows('1,000.10 USD');
  expect(count('800.10')).toBe(1);
  expect(count('50.05 USD')).toBe(1);
  await shows('****** USD', 4);
  const spokenTotal = () => screen.queryByLabelText(/750\.05/);
  expect(spokenTotal()).toBeNull();
  fireEvent.press(screen.getByRole('switch'));
  expect(spokenTotal()).not.toBeNull();
  // The total, and the net inflow, which is as much.
  expect(count('800.10')).toBe(2);
  expect(count('750.05 USD')).toBe(1);
  expect(count('******')).toBe(0);

  const choose = async (label: string) => {
    fireEvent.press(screen.getAllByLabelText(/^Select Account: /)[0] as never);
    await shows(label);
    press(label);
  };
  // The answer for the account comes after the wallet was chosen.
  const late = sandbox.faults.hold(FUNDS);
  await choose('MT5-5001');
  await act(() => late.arrived);
  expect(count('1,000.10 USD')).toBe(0);
  await choose(`wallet-${member.id}`);
  // It has seen a transfer alone; the other two are what the member has in copies and in PAMM.
  await shows('0.00 USD', 4);
  await act(async () => late.release());
  await act(api.getMyWalletReport); // answered after it
  expect(count('0.00 USD')).toBe(4);

  sandbox.faults.set(FUNDS, { reply: { code: 500 } });
  await choose('MT5-5001');
  await shows('--', 4);
});

test('the history goes on from where the server says, page by page as large as it wants', async () => {
  const sent = jest.spyOn(api, 'searchMoneyChanges');
  const report = jest.spyOn(api, 'getMyFundsReport');
  const data = { data: [{ id: 1 }], has_next: true, next_cursor: 'second', page_size: 7 };
  sandbox.faults.set('/api/v2/pay/money_change_detail_search_signal', {
    reply: { code: 200, data },
  });
  await open(AssetsScreen);
  await shows('Fund Flow: ');
  fireEvent(screen.getByText('Fund Details'), 'endReached');
  await waitFor(() => expect(sent).toHaveBeenCalledTimes(2));
  const all = { loginid: '', server_id: '', search_member: '' };
  expect(sent.mock.calls).toMatchObject([
    [{ ...all, page_size: 10, next_cursor: null }],
    [{ ...all, page_size: 7, next_cursor: 'second' }],
  ]);
  expect(report.mock.lastCall![0]).not.toHaveProperty('search_member');
});

test('a return from another app brings what is new, and leaves the history as long as it was', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const account = openAccount(101, 5001);
  for (let amount = 1; amount <= 11; amount += 1) pay('deposit', amount, undefined, account);
  await open(AssetsScreen);
  await shows('+$ 11.00');
  fireEvent(screen.getByText('Fund Details'), 'endReached');
  await shows('No more data');

  pay('deposit', 12, undefined, account);
  act(() => listen.mock.calls.forEach(([, hear]) => hear('active')));
  await shows('+$ 12.00');
  expect(count('No more data')).toBe(1);
});

test('a statement without figures is none, and not one of zeros', async () => {
  pay('deposit', 100, undefined, openAccount(101, 5001));
  sandbox.faults.set(FUNDS, { reply: { code: 200, data: [] } });
  await open(AssetsScreen);
  await shows('No Data');
  expect(count('0.00 USD')).toBe(0);
});

test('the report is that of the current account, though another server has given its login too', async () => {
  const [other, current] = [openAccount(101, 5001, 'First'), openAccount(103, 5001, 'Second')];
  pay('deposit', 100, undefined, current);
  pay('withdrawal', 40.5, current);
  close(current, 'EURUSD', 10);
  close(other, 'XAUUSD', 77);
  sandbox.book.makeCurrent(current);
  await open(ReportScreen);
  await shows('Second - 5001');
  await shows('8.50'); // 10 less interest and commission
  expect(count('59.50')).toBe(1);

  press('All Symbols');
  fireEvent.press(await screen.findByRole('radio', { name: 'EURUSD' }));
  await waitFor(() => expect(count('All Symbols')).toBe(0));

  // Renewed, the report is that of all symbols again, for which it asks once.
  asked.length = 0;
  press('Second - 5001');
  fireEvent.press(await screen.findByRole('radio', { name: 'Second - 5001' }));
  await shows('All Symbols');
  await act(api.getMyWalletReport); // answered after it
  expect(asked.filter((line) => line.includes('profit'))).toHaveLength(1);

  sandbox.faults.set(ANALYSIS, { reply: { code: 200, data: null }, times: 1 });
  press('Second - 5001');
  fireEvent.press(await screen.findByRole('radio', { name: 'Second - 5001' }));
  await act(api.getMyWalletReport); // answered after it
  expect(count('8.50')).toBe(1);

  // What is known of one account never stands under the other's name.
  sandbox.faults.set(ANALYSIS, { reply: { code: 500 } });
  press('Second - 5001');
  fireEvent.press(await screen.findByRole('radio', { name: 'First - 5001' }));
  await shows('All Symbols');
  expect(count('8.50')).toBe(0);
  await waitFor(() => expect(screen.getByLabelText(/ 77/)).toBeTruthy());
  expect(count('--')).toBe(13);
});

test('a demo account has no report: the newest live one takes its place, and the member hears of it', async () => {
  const demo = openAccount(102, 6001, 'Demo');
  await open(ReportScreen);
  await shows('(Demo accounts are not supported)');
  screen.unmount();
  expect(store.getState().order.messageData).toEqual([]);

  openAccount(101, 6002, 'Old');
  openAccount(101, 6003, 'New');
  sandbox.book.makeCurrent(demo);
  await open(ReportScreen);
  await shows('New - 6003');
  expect(store.getState().order.messageData).toEqual([{ event: 'report', data: {} }]);
});

test('an account is chosen with its server, and the wallet by its member', async () => {
  const { book } = sandbox;
  // As after a sign-in whose profile could not be had.
  act(() => void store.dispatch(setLoginInfo({ token: selectToken(store.getState()) ?? '' })));
  const account = book.openAccount(member, { server_id: 101 });
  const hear = jest.fn();
  render(<AccountPeriodSelect loads={1} onDateRangeChange={hear} onAccountChange={hear} />, {
    wrapper: TestRoot,
  });
  const choose = async (from: string, to: string) => {
    fireEvent.press(await screen.findByText(from));
    fireEvent.press(await screen.findByText(to));
  };
  const label = `${account.mt_type} - ${account.loginid}`;
  await choose('All Accounts', label);
  expect(hear).toHaveBeenLastCalledWith({
    loginid: account.loginid,
    keyName: 'account',
    serverid: 101,
  });
  await choose(label, `wallet-${member.id}`);
  expect(hear).toHaveBeenLastCalledWith({ loginid: member.id, keyName: 'wallet' });
});
