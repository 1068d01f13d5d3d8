import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { WebView, type WebViewProps } from 'react-native-webview';

import type { PayChannel } from '@/core/api/fundingApi';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import type { ParamsGiven } from '@/core/navigation/routeParams';
import { uploadFile } from '@/core/upload/uploadFile';
import { pickPicture } from '@/platform/filePicker';
import { watchReturns } from '@/testing/appReturns';
import { openScreens } from '@/testing/openScreens';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import ConfirmDepositScreen from './ConfirmDepositScreen';
import DepositChannelScreen from './DepositChannelScreen';
import LocalBankDepositScreen from './LocalBankDepositScreen';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));
jest.mock('@/platform/filePicker');
jest.mock('@/core/upload/uploadFile');

const SCREENS = {
  confirmDeposit: ConfirmDepositScreen,
  localBankDeposit: LocalBankDepositScreen,
};

const [CARD, VIET_QR, BANK] = [11, 12, 14];
const LOGIN = 8_010_010;
const GET_PAY = '/api/pay/get_pay';
const RESTRICTION = '/api/rrohibited/checkRestrictionStatus';

runSandbox('perTest');
beforeEach(() => sandbox.market.hold());

async function open<Name extends keyof typeof SCREENS>(
  name: Name,
  params: ParamsGiven<Name>,
  member = 'trader',
) {
  await signIn(member);
  openScreens({ [name]: SCREENS[name], ...SCREENS }, params);
}

const payNow = () => screen.getByRole('button', { name: 'Pay Now' });
const type = (amount: string) =>
  fireEvent.changeText(screen.getByLabelText('Deposit Amount'), amount);
const deposits = (name = 'trader') =>
  sandbox.book
    .movements()
    .filter(({ kind, to }) => kind === 'deposit' && to.account?.memberId === memberOf(name).id)
    .filter(({ requestedAt }) => requestedAt > Date.now() - 60_000)
    .map(({ state, to }) => [state, to.account?.server_id, to.amount]);

/** Pays on the provider's page, which tells the app so twice. */
async function payOnPage() {
  jest.mocked(WebView).mockClear();
  fireEvent.press(await screen.findByRole('button', { name: 'Confirm' }));
  await waitFor(() => expect(WebView).toHaveBeenCalled());
  const { source, onMessage } = jest.mocked(WebView).mock.lastCall![0] as WebViewProps;
  const { searchParams } = new URL((source as { uri: string }).uri);
  await axios.post(`${sandbox.url}/sandbox/payment/done`, { id: searchParams.get('id') });
  const say = (message: unknown, url = 'https://any-bank.example/') =>
    act(() => onMessage?.({ nativeEvent: { data: JSON.stringify(message), url } } as never));
  say('payment_success');
  say({ type: 'page_loaded' });
  expect(screen.getByRole('button', { name: 'Close' })).toBeOnTheScreen();
  say({ type: 'payment_success' });
  say({ type: 'payment_success' });
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
}

test('of two accounts with one login the one on the screen is paid, with what the screen promised', async () => {
  const trader = memberOf('trader');
  sandbox.book.openAccount(trader, { server_id: 103, loginid: LOGIN });
  sandbox.faults.set('/api/comm/currency_exchange', {
    reply: { code: 200, data: { rate: 2, rate_in: '1.15' } },
  });
  await open('confirmDeposit', {
    id: String(VIET_QR),
    account: { value: LOGIN, server_id: '103' },
  });
  await screen.findByText('MT4');
  expect(payNow()).toBeDisabled();
  type('100');
  await screen.findByText('115 VND');
  screen.getByText('100.00 USD');
  await waitFor(() => expect(payNow()).toBeEnabled());
  fireEvent.press(payNow());
  fireEvent.press(payNow());
  await payOnPage();
  expect(deposits()).toEqual([['done', 103, 100]]);

  // Back to how the form was opened, with the new balance.
  await screen.findByText(/100\.00 USD$/);
  screen.getByText('MT4');
  screen.getByText('Viet QR');
  expect(screen.getByLabelText('Deposit Amount')).toHaveDisplayValue('');
});

test('the button waits until the server allows deposits to the very account on the screen', async () => {
  const first = sandbox.faults.hold(RESTRICTION);
  await open('confirmDeposit', { id: CARD });
  await first.arrived;
  type('100');
  fireEvent.press(screen.getByText(new RegExp(`^${LOGIN}`)));
  const ban = { is_banned: 1, type_name: 'Restricted', remark: 'Please contact us' };
  sandbox.faults.set(RESTRICTION, { reply: { code: 200, data: ban }, times: 1 });
  fireEvent.press(await screen.findByRole('radio', { name: /8010011/ }));
  await waitFor(() => expect(infos).toMatchObject([{ content: 'Please contact us' }]));
  await act(async () => first.release());
  expect(payNow()).toBeDisabled();

  // What cannot be asked now the server judges when the money is sent.
  sandbox.faults.set(RESTRICTION, { drop: true });
  fireEvent.press(screen.getByText(/^8010011/));
  fireEvent.press(await screen.findByRole('radio', { name: /Wallet/ }));
  await waitFor(() => expect(payNow()).toBeEnabled());
});

test.each([
  ['100.01', 'limit'],
  ['100', 'payment'],
])(
  'who is not verified can deposit 3000 USD in all: %s on top of 2900 leads to the %s',
  async (amount, end) => {
    sandbox.faults.set('/api/pay/money_payed', {
      reply: { code: 200, data: { amount: '2,900.00' } },
    });
    await open('confirmDeposit', { id: CARD }, 'newcomer');
    type(amount);
    await waitFor(() => expect(payNow()).toBeEnabled());
    fireEvent.press(payNow());
    await screen.findByText(end === 'limit' ? 'Deposit Exceeded' : 'Go to Payment');
  },
);

test('a channel without a currency and limits stands among all others', async () => {
  const channels = [{ id: 1, name: 'Odd' }, null, { id: 2, name: 'Card', currency: 'USD' }];
  sandbox.faults.set('/api/pay/get_pay', { reply: { code: 200, data: channels } });
  await signIn('trader');
  openScreens({ depositChannel: DepositChannelScreen, ...SCREENS });
  await screen.findByText('Odd');
  expect(screen.getAllByText('0 - 0 USD')).toHaveLength(2);
  expect(screen.getAllByRole('tab')).toHaveLength(2);
  fireEvent.press(screen.getByRole('tab', { name: 'USD' }));
  expect(screen.queryByText('Odd')).toBeNull();
  screen.getByText('Card');
});

test('each kind of channel has its own form, and the account goes along', async () => {
  await open('confirmDeposit', { id: BANK, account: { value: 8_010_011, server_id: 101 } });
  await screen.findByText('Demo Markets Ltd');
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'localBankDeposit' });
  await screen.findByText(/^Transfer from an account in your own name/);
  await screen.findByText(/^8010011/);
  fireEvent.press(screen.getByText('Bank Transfer'));
  fireEvent.press(await screen.findByRole('radio', { name: /Card Payment/ }));
  await waitFor(() =>
    expect(navigation.getCurrentRoute()).toMatchObject({
      name: 'confirmDeposit',
      params: { id: CARD, account: { value: '8010011', server_id: 101, currency: 'USC' } },
    }),
  );
});

test('what a notice has in angle brackets can be read', async () => {
  const content = '<p>Reference: &lt;member ID&gt;</p>';
  sandbox.faults.set('/api/article/detail', { reply: { code: 200, data: { content } } });
  await open('localBankDeposit', { id: BANK });
  await screen.findByText('Reference: <member ID>');
});

async function fillTransfer() {
  const file = { uri: 'file:///receipt.png', name: 'receipt.png', size: 2048 };
  jest.mocked(pickPicture).mockResolvedValue(file);
  jest
    .mocked(uploadFile)
    .mockResolvedValue({ code: 200, message: '', data: { file_path: 'https://files.example/1' } });
  await screen.findByText('Demo Markets Ltd');
  type('250');
  expect(payNow()).toBeDisabled();
  fireEvent.press(screen.getByText('Upload File'));
  fireEvent.press(await screen.findByText('Photo Album'));
  await screen.findByRole('button', { name: 'Remove receipt.png' });
}

test('who comes back from their bank finds its newest account, and the form as they left it', async () => {
  const comeBack = watchReturns();
  await open('localBankDeposit', { id: BANK });
  await fillTransfer();
  await waitFor(() => expect(payNow()).toBeEnabled());

  sandbox.faults.rewrite((data, path) =>
    path === GET_PAY
      ? (data as PayChannel[]).map(({ wireBank, ...channel }) => ({
          ...channel,
          wireBank: wireBank && { ...wireBank, account: 'Demo Markets II Ltd' },
        }))
      : data,
  );
  sandbox.faults.set(GET_PAY, { drop: true, times: 1 });
  await comeBack();
  await waitFor(() => expect(toasts.at(-1)).toMatch(/network/));
  screen.getByText('Demo Markets Ltd');
  expect(payNow()).toBeEnabled();

  const renewal = sandbox.faults.hold(GET_PAY);
  await comeBack();
  await renewal.arrived;
  screen.getByText('Demo Markets Ltd');
  await act(async () => renewal.release());
  await screen.findByText('Demo Markets II Ltd');
  expect(screen.getByLabelText('Deposit Amount')).toHaveDisplayValue('250');
  screen.getByRole('button', { name: 'Remove receipt.png' });
  expect(payNow()).toBeEnabled();
});

test('who comes back to a channel that is gone is not led to pay through another', async () => {
  const comeBack = watchReturns();
  // Without a channel of its own the form begins with the first.
  await open('confirmDeposit', {});
  type('100');
  await waitFor(() => expect(payNow()).toBeEnabled());
  sandbox.faults.rewrite((data, path) => (path === GET_PAY ? (data as []).slice(1) : data));
  await comeBack();
  await waitFor(() => expect(payNow()).toBeDisabled());
  expect(screen.getByLabelText('Deposit Amount')).toHaveDisplayValue('100');
});

test('a bank transfer without an answer is not called a failure, and is not sent again by itself', async () => {
  // The member types dollars whatever the channel is paid in.
  sandbox.faults.rewrite((data, path) =>
    path === '/api/pay/get_pay'
      ? (data as object[]).map((channel) => ({ ...channel, currency: 'JPY' }))
      : data,
  );
  await open('localBankDeposit', { id: BANK });
  await fillTransfer();
  await waitFor(() => expect(payNow()).toBeEnabled());

  sandbox.faults.set('/api/pay/pay', { drop: true, times: 1 });
  fireEvent.press(payNow());
  await waitFor(() => expect(infos[0]?.content).toMatch(/cannot say whether this went through/));
  expect(infos[0]?.title).toMatch(/ 250 USD$/);
  expect(screen.getByLabelText('Deposit Amount')).toHaveDisplayValue('250');

  await waitFor(() => expect(payNow()).toBeEnabled());
  fireEvent.press(payNow());
  await screen.findByText('Remittance Application Submitted Successfully');
  expect(deposits()).toEqual([['waiting', 101, 250]]);
});

test('who leaves while a bank transfer is on its way cannot announce it once more unread', async () => {
  await open('localBankDeposit', { id: BANK });
  await fillTransfer();
  await waitFor(() => expect(payNow()).toBeEnabled());
  const { arrived, release } = sandbox.faults.hold('/api/pay/pay');
  fireEvent.press(payNow());
  await act(() => arrived);
  screen.unmount();

  openScreens({ localBankDeposit: LocalBankDepositScreen }, { id: BANK });
  await fillTransfer();
  await waitFor(() => expect(payNow()).toBeBusy());
  release();
  await waitFor(() => expect(toasts).toContain('Remittance Application Submitted Successfully'));
  await waitFor(() => expect(payNow()).not.toBeBusy());
  expect(payNow()).toBeDisabled();
  expect(deposits()).toHaveLength(1);
});
