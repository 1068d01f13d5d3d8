import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebView, type WebViewProps } from 'react-native-webview';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import * as accountApi from '@/core/api/accountApi';
import * as fundingApi from '@/core/api/fundingApi';
import { asSent } from '@/core/format/money';
import { getCurrentRouteName, navigationRef } from '@/core/navigation/navigationRef';
import { NavigationService } from '@/core/navigation/NavigationService';
import type { AccountParam } from '@/core/navigation/routeParams';
import { errorReports } from '@/platform/errorReports';
import * as withdrawLimit from '@/shared/funding/withdrawLimit';
import { openScreens } from '@/testing/openScreens';
import { infos, letPass, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import WithdrawScreen from './WithdrawScreen';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));
jest.spyOn(errorReports, 'exception').mockImplementation();
jest.spyOn(errorReports, 'breadcrumb').mockImplementation();
const openBan = jest.spyOn(globalDialogs.withdrawLimit, 'open').mockReturnValue(true);
const openKyc = jest.spyOn(globalDialogs.kyc, 'open').mockReturnValue(true);
const closeKyc = jest.spyOn(globalDialogs.kyc, 'close');

const MAIN = 8_010_010;
const CENT = 8_010_011;

runSandbox('perTest');
beforeEach(() => jest.clearAllMocks());

/** Opens the screen for the account, or for the one that the server lists first. */
async function open(account?: AccountParam, name = 'trader', sign: string | RegExp = /^Fee/) {
  await signIn(name);
  openScreens({ withdraw: WithdrawScreen }, { account });
  await screen.findByText(sign);
}

const next = () => screen.getByRole('button', { name: 'Next Step' });
const password = () => screen.getByLabelText('Step 3. Fund Password');
/** A dialog may lie over it. */
const chip = (name: string) => screen.getByRole('radio', { name, includeHiddenElements: true });
const withdrawals = () =>
  sandbox.book
    .movements()
    .filter(({ kind, state }) => kind === 'withdrawal' && state === 'waiting')
    .filter(({ from }) => from.account?.memberId === memberOf('trader').id)
    .map(({ from }) => [from.account?.loginid, from.amount]);

async function chooseCurrency(name = 'USD') {
  fireEvent.press(chip(name));
  await waitFor(() => expect(chip(name)).toBeChecked());
}

async function pickAccount(login: string) {
  fireEvent.press(screen.getByText(new RegExp(`^${MAIN}`)));
  fireEvent.press(await screen.findByRole('radio', { name: new RegExp(login) }));
}

/** Goes as far as the payout page, and gives the way in which it speaks to the app. */
async function openPage() {
  fireEvent.changeText(password(), '123456');
  await waitFor(() => expect(next()).toBeEnabled());
  jest.mocked(WebView).mockClear();
  fireEvent.press(next());
  await waitFor(() => expect(WebView).toHaveBeenCalled());
  const { source, onMessage } = jest.mocked(WebView).mock.lastCall![0] as WebViewProps;
  const page = (source as { uri: string }).uri;
  return (field: string, value = '', url = page) => {
    const data = JSON.stringify({ type: 'iframe_message', data: { field, value } });
    act(() => onMessage?.({ nativeEvent: { data, url } } as never));
  };
}

/** Fills the page in for a member who needs no codes. */
async function submitPage(amount: string) {
  const member = memberOf('trader');
  letPass(member, 'withdraw');
  const send = await openPage();
  send('withdraw_amount', amount);
  send('receive_name', member.nickname);
  send('submit');
  return send;
}

test('money leaves the account of the press once, however often the page submits', async () => {
  await open({ value: CENT, server_id: '101' });
  await chooseCurrency();
  const { arrived, release } = sandbox.faults.hold('/api/pay/get_out_html');
  const opened = submitPage('5000');
  await arrived;
  expect(chip('JPY')).toBeDisabled();
  release();
  const send = await opened;
  send('withdraw_amount', '1');
  send('submit');
  await waitFor(() => expect(toasts).toEqual(['Submit Success']));
  expect(withdrawals()).toEqual([[CENT, 5000]]);
  expect(next()).toBeBusy();
});

test('a stranger who gets into the payout page can say neither where the money goes nor that it goes', async () => {
  await open();
  await chooseCurrency();
  const member = memberOf('trader');
  letPass(member, 'withdraw');
  const send = await openPage();
  send('withdraw_amount', '100');
  send('receive_name', member.nickname);
  send('bank_no', 'GB1');
  send('bank_no', 'STRANGER', 'https://stranger.example/');
  send('submit', '', 'https://stranger.example/');
  expect(screen.getByRole('button', { name: 'Close' })).toBeOnTheScreen();

  const sent = jest.spyOn(fundingApi, 'withdraw');
  send('submit');
  await waitFor(() => expect(toasts).toEqual(['Submit Success']));
  expect(sent.mock.lastCall?.[0]).toMatchObject({ bankcardnum: 'GB1', amount: '100' });
});

test('a payout page that the phone has ended leaves nothing to the one that begins anew', async () => {
  await open();
  await chooseCurrency();
  const member = memberOf('trader');
  letPass(member, 'withdraw');
  const send = await openPage();
  send('swift_code', 'FIRST');
  const page = jest.mocked(WebView).mock.lastCall![0] as WebViewProps;
  act(() => page.onContentProcessDidTerminate?.({} as never));

  const sent = jest.spyOn(fundingApi, 'withdraw');
  send('withdraw_amount', '100');
  send('receive_name', member.nickname);
  send('submit');
  await waitFor(() => expect(toasts).toEqual(['Submit Success']));
  expect(sent.mock.lastCall?.[0]).toMatchObject({ amount: '100', swift_code: '' });
});

test('a refused attempt leaves nothing to the next one', async () => {
  await open({ value: MAIN, server_id: 101 });
  await chooseCurrency();
  sandbox.faults.set('/api/pay/withdraw', { reply: { code: 10088 }, times: 1 });
  await submitPage('100');
  await screen.findByText('Incorrect name');
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(password()).toHaveDisplayValue('');

  await pickAccount('Wallet');
  await submitPage('100');
  await waitFor(() => expect(withdrawals()).toEqual([[memberOf('trader').id, 100]]));
});

test('nobody says that a withdrawal without an answer has failed', async () => {
  await open();
  await chooseCurrency();
  sandbox.faults.set('/api/pay/withdraw', { drop: true });
  await submitPage('100');
  const account = sandbox.book.findAccount(memberOf('trader'), { loginid: MAIN, server_id: 101 });
  sandbox.book.withdraw(account, 100);
  await waitFor(() =>
    expect(infos).toMatchObject([
      { title: 'Withdraw: 100 USD', content: expect.stringContaining('check your fund flow') },
    ]),
  );
  // The money may be gone.
  await screen.findByText(new RegExp(asSent(sandbox.book.balanceOf(account))));
});

test('a page that was closed can submit nothing', async () => {
  await open();
  await chooseCurrency();
  const send = await openPage();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(password()).toHaveDisplayValue('');
  const verify = jest.spyOn(sandbox.faults, 'take');
  send('submit');
  await openPage();
  expect(verify.mock.calls.flat()).not.toContain('/api/v2/security/get_risk_param');
});

const soon = () => Math.floor(Date.now() / 1000) + 3661;
test.each<[string, string, object, RegExp | undefined, boolean]>([
  ['no bank account', 'USD', { bank_exist: 0 }, /^Bank Account Not Added$/, false],
  ['no wallet', 'USDT-TRC20', { bank_exist: false }, /^Crypto Wallet Not Added$/, false],
  ['a ban', 'USD', { bank_exist: 1, bank_time: soon() }, undefined, false],
  ['a ban that is over', 'USD', { bank_exist: 1, bank_time: 1 }, undefined, true],
  [
    'a changed account',
    'USD',
    {
      bank_exist: true,
      withdraw_limit_type: 'within_limit',
      bind_type: 'modify_bind',
      rule_limit_seconds: 86_400,
      cooldown_seconds: '60',
    },
    /\[Modify Binding\].* within 1 day\. .* after 1 minute\./,
    true,
  ],
  [
    'a first account',
    'USD',
    { bank_exist: true, withdraw_limit_type: 'within_limit', bind_type: 'first_bind' },
    undefined,
    true,
  ],
])('%s decides whether a currency can be chosen', async (_, name, data, text, isChosen) => {
  await open();
  const PATH = '/api/pay/withdraw_channel_risk_check';
  sandbox.faults.set(PATH, { reply: { code: 200, data } });
  fireEvent.press(chip(name));
  if (text) {
    await screen.findByText(text);
    fireEvent.press(screen.getByRole('button', { name: /^(Cancel|I Understand)$/ }));
  }
  await waitFor(() => expect(chip(name)).not.toBeBusy());
  expect(chip(name).props.accessibilityState).toMatchObject({ checked: isChosen });
  expect(openBan).toHaveBeenCalledTimes('bank_time' in data && !isChosen ? 1 : 0);
});

test('who presses a currency that cannot be checked hears why, and has chosen none', async () => {
  await open();
  const reply = { code: 404, message: 'Not now' };
  sandbox.faults.set('/api/pay/withdraw_channel_risk_check', { reply });
  fireEvent.press(chip('USD'));
  await waitFor(() => expect(toasts).toEqual(['Not now']));
  await waitFor(() => expect(chip('USD')).not.toBeBusy());
  expect(chip('USD')).not.toBeChecked();
});

test('the currency pressed last counts, whichever is answered first', async () => {
  await open();
  const { arrived, release } = sandbox.faults.hold('/api/pay/withdraw_channel_risk_check');
  fireEvent.press(chip('JPY'));
  await arrived;
  await chooseCurrency('USD');
  release();
  await waitFor(() => expect(chip('USD')).toBeChecked());
  expect(chip('JPY')).not.toBeChecked();
});

test('an account with open orders is given up or leads to them', async () => {
  const account = sandbox.book.accounts.find(({ loginid }) => loginid === MAIN)!;
  sandbox.market.placePending(account, { symbol: 'EURUSD', cmd: 2, lots: 0.1, price: 0.9 });
  await open({ value: MAIN, server_id: 101 }, 'trader', 'Withdrawal Restriction');
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  await screen.findByText('Please select');
  expect(screen.queryByText(/^Fee/)).toBeNull();
  expect(next()).toBeDisabled();

  const showOrders = jest.spyOn(NavigationService, 'goOder').mockImplementation();
  fireEvent.press(screen.getByText('Please select'));
  fireEvent.press(await screen.findByRole('radio', { name: new RegExp(String(MAIN)) }));
  fireEvent.press(await screen.findByRole('button', { name: 'Close Position' }));
  await waitFor(() => expect(showOrders).toHaveBeenCalledWith({ activeTab: 'positions' }));
});

test.each([
  ['without a fund password', 'partner', 1, 'Account Security Reminder'],
  ['in their country', 'trader', 0, /withdrawal/],
])(
  'nobody is asked to close orders for money that cannot leave %s',
  async (_, name, withdraw_enabled, sign) => {
    sandbox.faults.set('/api/member/country_business_permission', {
      reply: { code: 200, data: { withdraw_enabled } },
    });
    const [account] = sandbox.book.accountsOf(memberOf(name));
    sandbox.market.placePending(account!, { symbol: 'EURUSD', cmd: 2, lots: 0.1, price: 0.9 });
    const asked = jest.spyOn(accountApi, 'getWithdrawUserInfo');
    const { loginid: value, server_id } = account!;
    await open({ value, server_id }, name, sign);
    await waitFor(() => expect(asked).toHaveBeenCalled());
    await act(() => Promise.allSettled(asked.mock.results.map(({ value }) => value)));
    expect(
      screen.queryByText('Withdrawal Restriction', { includeHiddenElements: true }),
    ).toBeNull();
  },
);

test('who has no fund password is told, and who is not verified before that', async () => {
  await open(undefined, 'partner', 'Account Security Reminder');
  expect(openKyc).not.toHaveBeenCalled();
  screen.unmount();
  await open(undefined, 'newcomer', 'Wallet');
  await waitFor(() => expect(openKyc).toHaveBeenCalledWith(null, 'goBack'));
  expect(screen.queryByText('Account Security Reminder')).toBeNull();
  closeKyc.mockClear();
  screen.unmount();
  expect(closeKyc).toHaveBeenCalled();
});

const BAR = { reply: { code: 200, data: { remaining_time: '60' } } };
test.each<[string, object, boolean, string, string[]]>([
  ['a bar', BAR, false, 'home', ['home']],
  ['a bar of which they hear after they have left', BAR, true, 'home', []],
  ['a refused question', { reply: { code: 5, message: 'Later' } }, false, 'withdraw', []],
])('whom a link has led past the buttons meets %s', async (_, fault, isLeft, end, dialogs) => {
  const openedOver: (string | undefined)[] = [];
  openBan.mockImplementation(() => openedOver.push(getCurrentRouteName()) > 0);
  const asked = jest.spyOn(withdrawLimit, 'getWithdrawLimit');
  await signIn('trader');
  openScreens({ home: null, withdraw: WithdrawScreen });
  const { arrived, release } = sandbox.faults.hold('/api/security/get_limitation_time_info', fault);
  act(() => navigationRef.navigate('withdraw'));
  await arrived;
  if (isLeft) act(navigationRef.goBack);
  release();
  await act(() => Promise.allSettled(asked.mock.results.map(({ value }) => value)));
  expect([getCurrentRouteName(), openedOver, toasts]).toEqual([end, dialogs, []]);
});
