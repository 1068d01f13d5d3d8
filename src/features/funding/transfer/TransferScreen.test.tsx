import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { asSent } from '@/core/format/money';
import type { ParamsGiven } from '@/core/navigation/routeParams';
import { store } from '@/store';
import { fetchDefaultAccount } from '@/store/slice/AccountSlice';
import { openScreens } from '@/testing/openScreens';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import TransferScreen from './TransferScreen';

const [LIVE, SECOND] = [101, 103];
const MAIN = 8_010_010;
const TRANSFER = '/api/cash/transfer';

const find = (server_id: number) =>
  sandbox.book.findAccount(memberOf('trader'), { loginid: MAIN, server_id });
/** What has been transferred since the start: from where, to where and how much. */
const transfers = () =>
  sandbox.book
    .movements()
    .filter(({ kind, requestedAt }) => kind === 'transfer' && requestedAt > startedAt)
    .map(({ from, to }) => [from.account, to.account, from.amount]);
let startedAt = 0;

runSandbox('perTest');
beforeEach(() => {
  sandbox.market.hold();
  startedAt = Date.now() - 1;
  // Two live servers have given the same login.
  const account = sandbox.book.openAccount(memberOf('trader'), {
    server_id: SECOND,
    loginid: MAIN,
  });
  sandbox.book.deposit(account, 500);
});

const show = (params?: ParamsGiven<'transfer'>) =>
  openScreens({ transfer: TransferScreen }, params);

async function open(params?: ParamsGiven<'transfer'>, name = 'trader') {
  await signIn(name);
  await act(async () => void (await store.dispatch(fetchDefaultAccount())));
  show(params);
  await waitFor(() => expect(screen.queryByLabelText('Loading...')).toBeNull(), { timeout: 5000 });
}

const confirm = () => screen.getByRole('button', { name: 'Confirm Transfer' });
const external = () => screen.getByRole('tab', { name: 'External Transfer' });
const receiver = () => screen.getByLabelText('To Account');
const email = () => screen.getByLabelText('To Member Email');

/** Fills in the amount and the password, and sends the form. */
async function send(amount: string, password = '123456') {
  fireEvent.changeText(screen.getByLabelText('Transfer Amount'), amount);
  fireEvent.changeText(screen.getByLabelText('Fund Password'), password);
  await waitFor(() => expect(confirm()).toBeEnabled());
  fireEvent.press(confirm());
}

test('money goes once between two accounts with one login, as they were at the press', async () => {
  await open({ fromAccount: { value: String(MAIN), server_id: SECOND, currency: 'USD' } });
  screen.getByText('8010010 GPW-Rmfr_2');
  fireEvent.press(screen.getByText('Please select to account'));
  fireEvent.press(await screen.findByRole('radio', { name: /8010010 GPW-Rmfr_2/ }));
  await screen.findByText('To account cannot be the same as from account');
  fireEvent.press(screen.getAllByText('8010010 GPW-Rmfr_2').at(-1)!);
  fireEvent.press(await screen.findByRole('radio', { name: /8010010 GPW-Rmfr_1/ }));
  await waitFor(() => expect(screen.queryByText(/cannot be the same/)).toBeNull());

  const { arrived, release } = sandbox.faults.hold(TRANSFER);
  await send('100.5');
  await act(() => arrived);
  expect(confirm()).toBeBusy();
  fireEvent.press(confirm());
  expect(screen.getByLabelText('Transfer Amount').props.editable).toBe(false);
  release();
  await waitFor(() => expect(toasts).toEqual(['Transfer successful']));
  expect(confirm()).toBeBusy();
  expect(transfers()).toEqual([[find(SECOND), find(LIVE), 100.5]]);
});

test('who leaves while money is on its way can send none from that account until it has gone', async () => {
  const params = { account: { value: MAIN + 1 } };
  await open(params);
  const { arrived, release } = sandbox.faults.hold(TRANSFER);
  await send('300');
  await act(() => arrived);
  screen.unmount();

  show(params);
  await waitFor(() => expect(confirm()).toBeBusy());
  fireEvent.changeText(screen.getByLabelText('Fund Password'), '123456');
  const pickSource = async (name: RegExp) => {
    fireEvent.press(screen.getAllByText(/^8010010|^Please select/)[0]!);
    fireEvent.press(await screen.findByRole('radio', { name }));
  };
  await pickSource(/8010010 GPW-Rmfr_2/);
  await waitFor(() => expect(confirm()).toBeEnabled());
  await pickSource(/8010010 GPW-Rmfr_1/);
  await waitFor(() => expect(confirm()).toBeBusy());
  release();
  await waitFor(() => expect(toasts).toEqual(['Transfer successful']));
  await waitFor(() => expect(confirm()).toBeEnabled());
  expect(screen.getByLabelText('Fund Password')).toHaveDisplayValue('');
  await screen.findByText(new RegExp(asSent(sandbox.book.balanceOf(find(LIVE)))));
  expect(transfers()).toHaveLength(1);
});

test('who leaves while the password is checked has transferred, unless they sign out', async () => {
  const asked = jest.spyOn(sandbox.faults, 'take');
  const leave = async () => {
    await open({ account: { value: MAIN + 1 } });
    const { arrived, release } = sandbox.faults.hold('/api/pay/check_password');
    await send('300');
    await act(() => arrived);
    screen.unmount();
    return release;
  };
  (await leave())();
  await waitFor(() => expect(toasts).toEqual(['Transfer successful']));
  expect(transfers()).toHaveLength(1);

  const release = await leave();
  await signIn('partner');
  release();
  await open(undefined, 'partner');
  expect(asked.mock.calls.flat().filter((path) => path === TRANSFER)).toHaveLength(1);
});

test('an amount goes with the currency that it was meant in', async () => {
  await open();
  const amount = () => screen.getByLabelText('Transfer Amount');
  for (const [from, to, left] of [
    [/^8010010 /, /8010010 GPW-Rmfr_2/, '100'],
    [/^8010010 /, /8010011/, ''],
  ] as const) {
    fireEvent.changeText(amount(), '100');
    fireEvent.press(screen.getByText(from));
    fireEvent.press(await screen.findByRole('radio', { name: to }));
    await waitFor(() => expect(amount()).toHaveDisplayValue(left));
  }
});

test('another member is credited on the account that was shown for these texts', async () => {
  await open();
  fireEvent.press(external());
  fireEvent.changeText(await screen.findByLabelText('To Member Email'), 'partner@demo.example');
  fireEvent.changeText(receiver(), '1');
  fireEvent(receiver(), 'blur');
  await screen.findByText('This member has no such account');
  fireEvent.changeText(receiver(), ' ٨٠١٠٠٢٠ ');
  expect(screen.queryByText('This member has no such account')).toBeNull();
  fireEvent(receiver(), 'blur');
  await screen.findByText('GPW-Rmfr_1 · USD');

  // Who types on has to see first whom the new texts name.
  fireEvent.changeText(receiver(), '1002');
  expect(screen.queryByText('GPW-Rmfr_1 · USD')).toBeNull();
  await send('20');
  await waitFor(() => expect(confirm()).toBeEnabled());
  expect(transfers()).toEqual([]);
  await screen.findByText('1002');
  fireEvent.press(confirm());
  const partner = sandbox.book.walletOf(memberOf('partner'));
  await waitFor(() => expect(transfers()).toEqual([[find(LIVE), partner, 20]]));

  await waitFor(() => expect(toasts).toEqual(['Transfer successful']));
});

test('no money leaves for a receiver whom nobody has found', async () => {
  await open();
  fireEvent.press(external());
  fireEvent.changeText(await screen.findByLabelText('To Member Email'), 'partner@demo.example');
  const asked = jest.spyOn(sandbox.faults, 'take');
  for (const data of [null, [], { type: 'MT5', currency: 'USD' }]) {
    sandbox.faults.set('/api/cash/transfer_receiver', { reply: { code: 200, data } });
    fireEvent.changeText(receiver(), `${JSON.stringify(data).length}`);
    fireEvent(receiver(), 'blur');
    await screen.findByText(/please check input information/);
    await send('20');
    await screen.findByText(/please check input information/);
  }
  expect(asked.mock.calls.flat()).not.toContain(TRANSFER);
});

test('a wrong password, a refusal and a lost answer are told apart', async () => {
  await open({ account: { value: MAIN + 1 } });
  await screen.findByText(/^8010011 /);
  await send('10', '000000');
  await screen.findByText('Wrong fund password');
  sandbox.faults.set(TRANSFER, { reply: { code: 422, message: 'Not today' }, times: 1 });
  await send('10');
  await waitFor(() => expect(toasts).toEqual(['Not today']));
  expect(screen.getByLabelText('Fund Password')).toHaveDisplayValue('');
  expect(infos).toEqual([]);
  sandbox.faults.set(TRANSFER, { drop: true, times: 1 });
  await send('10');
  await waitFor(() =>
    expect(infos).toMatchObject([
      { title: 'Transfer: 10 USD', content: expect.stringContaining('check your fund flow') },
    ]),
  );
  // The balances are asked for anew.
  await waitFor(() => expect(screen.getAllByText(/^80100/)).toHaveLength(2));
});

test.each<[string, object, boolean]>([
  ['no ban', { reply: { code: 200, data: null } }, true],
  [
    'a ban',
    { reply: { code: 200, data: { remaining_time: '60', risk_security_text: 'X' } } },
    false,
  ],
  ['no answer', { drop: true }, true],
])('with %s the tab for other members is asked for once', async (_, fault, isOpen) => {
  await open();
  const asked = jest.spyOn(sandbox.faults, 'take');
  sandbox.faults.set('/api/security/get_limitation_time_info', fault);
  fireEvent.press(external());
  expect(external()).toBeDisabled();
  fireEvent.press(external());
  if (!isOpen) {
    await screen.findByText(/unavailable due to X\./);
    fireEvent.press(screen.getByRole('button', { name: 'I Understand' }));
  }
  await waitFor(() => expect(external()).toBeEnabled());
  expect(external().props.accessibilityState).toMatchObject({ selected: isOpen });
  const paths = asked.mock.calls.flat();
  expect(paths.filter((path) => path.endsWith('limitation_time_info'))).toHaveLength(1);
  if (!isOpen) return;

  fireEvent.changeText(email(), 'a');
  fireEvent.press(screen.getByRole('tab', { name: 'Internal Transfer' }));
  fireEvent.press(external());
  await waitFor(() => expect(email()).toHaveDisplayValue(''));
});

test('a country can bar transfers to other members', async () => {
  const reply = { code: 200, data: { external_transfer_enabled: '0' } };
  sandbox.faults.set('/api/member/country_business_permission', { reply });
  await open();
  await screen.findByText(/^8010010 /);
  expect(screen.queryByText(/restricted region/)).toBeNull();
  fireEvent.press(external());
  await screen.findByText(/transfer services are temporarily unavailable/);
  screen.getByText('Please select to account');
});

test('an account with open orders is given up or leads to them, and a password has to be set', async () => {
  sandbox.market.placePending(find(LIVE), { symbol: 'EURUSD', cmd: 2, lots: 0.1, price: 0.9 });
  await open();
  await screen.findByText('Transfer Restriction');
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  await screen.findByText('Please select from account');
  screen.unmount();

  await open(undefined, 'partner');
  fireEvent(screen.getByLabelText('Fund Password'), 'focus');
  await screen.findByText('Account Security Reminder');
});
