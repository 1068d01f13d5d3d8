import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import type { PayoutKind } from '@/core/api/fundingApi';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { infos, letPass, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import AddBankCardScreen from './AddBankCardScreen';
import CurrencyWalletScreen from './CurrencyWalletScreen';
import DepositTypeScreen from './DepositTypeScreen';

const openKyc = jest.spyOn(globalDialogs.kyc, 'open').mockReturnValue(true);
const closeKyc = jest.spyOn(globalDialogs.kyc, 'close');

const stored = (kind: PayoutKind, name = 'trader') =>
  sandbox.book.payoutAccountsOf(memberOf(name), kind);
const route = () => navigation.getCurrentRoute()?.name;
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(button(name));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

runSandbox('perTest');
beforeEach(() => jest.clearAllMocks());

/** Opens the list as a member who needs no codes. */
async function open(name = 'trader', sign = 'Bank Card') {
  const member = await signIn(name);
  openScreens({
    depositType: DepositTypeScreen,
    currencyWallet: CurrencyWalletScreen,
    addBankCard: AddBankCardScreen,
  });
  await screen.findByText(sign);
  letPass(member, 'withdraw_address');
}

test('a wallet is added once, and shows in the list that the member comes back to', async () => {
  await open();
  press('Add Account Cryptocurrency Wallet');
  const confirm = await screen.findByRole('button', { name: 'Confirm Add' });
  type('Wallet Address', '  ');
  fireEvent.press(confirm);
  expect(toasts).toEqual(['Please enter wallet address']);

  type('Wallet Address', ' 0xNew ');
  const { arrived, release } = sandbox.faults.hold('/api/member/bind_withdraw_address');
  await waitFor(() => expect(confirm).toBeEnabled());
  fireEvent.press(confirm);
  await act(() => arrived);
  expect(confirm).toBeBusy();
  release();
  await waitFor(() => expect(toasts.at(-1)).toBe('Add Success'));
  expect(confirm).toBeBusy();
  expect(stored('trc20')).toMatchObject([{}, { type: 'erc', address: '0xNew' }]);
  await waitFor(() => expect(route()).toBe('depositType'), { timeout: 3000 });
  await screen.findByText(/0xNew/);
  await screen.findByText(/\[Not First Bind\] · Withdrawals and transfers restricted until \d{4}-/);
});

test('a wallet is changed on its own network, and a reply without data says nothing', async () => {
  await open();
  const [wallet] = stored('trc20');
  press('Edit Tether (USDT TRC20)');
  await screen.findByDisplayValue(wallet!.address!);
  type('Wallet Address', 'TNew');
  const empty = sandbox.faults.hold('/api/member/bind_withdraw_address', { reply: { code: 200 } });
  press('Confirm Edit');
  await act(() => empty.arrived);
  empty.release();
  await waitFor(() => expect(button('Confirm Edit')).toBeEnabled());
  expect([toasts, route()]).toEqual([[], 'currencyWallet']);
  press('Confirm Edit');
  await waitFor(() => expect(toasts).toEqual(['Edit Success']));
  expect(stored('trc20')).toMatchObject([{ id: wallet!.id, type: 'trc20', address: 'TNew' }]);
});

test('a wallet is bound also when the server says so with an empty list', async () => {
  await open();
  press('Add Account Cryptocurrency Wallet');
  await screen.findByRole('button', { name: 'Confirm Add' });
  type('Wallet Address', 'TNew');
  sandbox.faults.set('/api/member/bind_withdraw_address', { reply: { code: 200, data: [] } });
  press('Confirm Add');
  await waitFor(() => expect(toasts).toEqual(['Add Success']));
});

test.each([
  ['addBankCard', { type: 'bank' }, 'Confirm Add Bank Card'],
  ['currencyWallet', {}, 'Confirm Add'],
] as const)(
  '%s adds an account when the one to change is not known',
  async (name, params, text) => {
    await open();
    // As a reload of the browser leaves it.
    act(() => navigation.navigate(name, { ...params, isEdit: true }));
    await screen.findByRole('button', { name: text });
  },
);

test('the name of the member fills the holder unless they have typed one', async () => {
  await open();
  const { arrived, release } = sandbox.faults.hold('/api/member/member_name_concat');
  press('Add Account Bank Card');
  await act(() => arrived);
  type('Cardholder Name', 'T. Trader');
  release();
  await screen.findByText(/^Name entry reference: Tara Trader/);
  screen.getByDisplayValue('T. Trader');

  act(() => navigation.navigate('addBankCard', { type: 'WIT' }));
  act(() => navigation.goBack());
  await screen.findByText('Demo International');
  press('Add Account International Wire Transfer');
  await screen.findByDisplayValue('Tara Trader');
  press('Confirm Add Bank Card');
  await screen.findByText('Bank address cannot be empty');
  type('Bank Name', ' Test Bank ');
  type('Cardholder Name', 'Tara Trader ');
  type('Bank Card Number', 'GB۱۲ 34');
  type('SWIFT Code', 'TESTGB۲۲');
  type('Bank Address', 'London ');
  expect(screen.queryByText(/cannot be empty/)).toBeNull();
  await waitFor(() => expect(button('Confirm Add Bank Card')).toBeEnabled());
  press('Confirm Add Bank Card');
  await waitFor(() => expect(toasts).toEqual(['Add Success']));
  expect(stored('WIT')[1]).toMatchObject({
    username: 'Tara Trader',
    bank_name: 'Test Bank',
    bank_card_no: 'GB12 34',
    ifsc: 'TESTGB22',
    address: 'London',
    remark: '',
  });
});

test('who is not verified is asked to be, and has no name to fill in', async () => {
  await open('newcomer', 'Cryptocurrency Wallet');
  expect(openKyc).toHaveBeenCalledWith(null, 'goBack');
  expect(screen.getAllByText('No Data')).toHaveLength(3);
  closeKyc.mockClear();
  press('Add Account Bank Card');
  await screen.findByText("Please enter the cardholder's name");
  expect(closeKyc).toHaveBeenCalled();
});

test.each<[string, object, string[], number]>([
  ['is refused', { reply: { code: 5, message: 'Not now' } }, ['Not now'], 0],
  ['is refused silently', { reply: { code: 5 } }, ['Delete Failed, Please Try Again'], 0],
  ['gets no answer', { drop: true }, [expect.stringMatching(/^Network error/)], 1],
])('a deletion that %s leaves the account', async (_, fault, told, dialogs) => {
  await open();
  press('Delete Demo Bank');
  await screen.findByText(/cannot be recovered/);
  sandbox.faults.set('/api/member/delete_withdraw_list', fault);
  press('Delete');
  await waitFor(() => expect(toasts).toEqual(told));
  await waitFor(() => expect(infos).toHaveLength(dialogs));
  expect(stored('bank')).toHaveLength(1);
  if (dialogs) return;

  sandbox.faults.clear();
  await waitFor(() => expect(button('Delete')).toBeEnabled());
  press('Delete');
  await waitFor(() => expect(toasts.at(-1)).toBe('Delete Success'));
  await waitFor(() => expect(screen.queryByText('Demo Bank')).toBeNull());
  expect([stored('bank').length, stored('WIT').length]).toEqual([0, 1]);
});

test('lists that could not be loaded are not empty, and what a reply leaves out stays', async () => {
  await open();
  const PATH = '/api/member/bank_list';
  const visit = async () => {
    press('Add Account Bank Card');
    await waitFor(() => expect(route()).toBe('addBankCard'));
    act(() => navigation.goBack());
  };
  sandbox.faults.set(PATH, { reply: { code: 200, data: { Chain: [] } }, times: 1 });
  await visit();
  await screen.findByText('No Data');
  screen.getByText('Demo International');
  sandbox.faults.set(PATH, { reply: { code: 5, message: 'Later' }, times: 1 });
  await visit();
  await waitFor(() => expect(toasts).toEqual(['Later']));
  await screen.findByText('Demo International');
});
