import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import * as accountApi from '@/core/api/accountApi';
import { NavigationService } from '@/core/navigation/NavigationService';
import type { MtAccount } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount, updateCurrentAccount } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { sheets, TestSheets } from '@/testing/TestSheets';

import { ACCOUNT_TAB, type AccountSheet } from './accountSheets';
import { topUpDemo } from './demoTopUp';
import { offeredServers } from './useOpeningChoices';

const { REAL, DEMO, ARCHIVED, EXTERNAL } = ACCOUNT_TAB;
const APPLY = '/api/member/apply_account';

const apply = jest.spyOn(accountApi, 'applyAccount');
const updateAccount = jest.spyOn(trade, 'updateAccount').mockResolvedValue(undefined as never);

const current = (account: Partial<MtAccount>) =>
  act(async () => void store.dispatch(setDefaultAccount(account as MtAccount)));

runSandbox('perFile');
beforeAll(async () => {
  sandbox.market.hold();
  await signIn('trader');
});
beforeEach(async () => {
  jest.clearAllMocks();
  await current({ loginid: 8010010, server_id: 101, real: 1 });
});

async function open(sheet: AccountSheet) {
  render(<TestSheets />);
  await act(async () => sheets.current?.open(sheet));
}
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(button(name));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const title = (name: string) => screen.queryByRole('heading', { name });
const told = (text: string) => waitFor(() => expect(toasts.at(-1)).toBe(text));
/** A sheet leaves a moment after its work is done. */
const later = { timeout: 3000 };

describe('opening an account', () => {
  const server = (id: number, real: number) => ({ id, real }) as accountApi.TradeServer;
  const SERVERS = [server(1, 1), server(2, 0)];
  const newcomer = { first_pay_time: 0, has_real_mt_account: false };

  test.each([
    ['live ones from the live tab', REAL, undefined, [1]],
    ['demo ones from the demo tab', DEMO, undefined, [2]],
    ['demo ones before the first deposit', ARCHIVED, newcomer, [2]],
    ['all after it', EXTERNAL, { ...newcomer, first_pay_time: 1700000000 }, [1, 2]],
    [
      'all to owners of a live account',
      EXTERNAL,
      { ...newcomer, has_real_mt_account: true },
      [1, 2],
    ],
  ])('offers servers: %s', (_, tab, tip, ids) => {
    expect(offeredServers(SERVERS, tab, tip).map(({ id }) => id)).toEqual(ids);
  });

  async function ready() {
    await screen.findByRole('button', { name: /^Leverage: \d/ });
    await screen.findByRole('button', { name: /^Account Currency: [A-Z]{3}$/ });
  }

  test('takes no answer that belongs to another server', async () => {
    await open({ kind: 'create', tab: DEMO });
    await ready();
    const old = sandbox.faults.hold('/api/pub/open_mt_get_account_type');
    press('Server Name: QEL-Demo_4');
    fireEvent.press(screen.getByRole('radio', { name: 'QEL-Demo_5' }));
    await act(() => old.arrived);
    expect(button('Account Type: Please select')).toBeDisabled();

    press('Server Name: QEL-Demo_5');
    fireEvent.press(screen.getByRole('radio', { name: 'QEL-Demo_4' }));
    await act(async () => old.release());
    await ready();
    press('Account Type: Standard');
    expect(screen.queryByRole('radio', { name: 'Cent' })).toBeNull();
  });

  test('asks again for answers that could not be had', async () => {
    sandbox.faults.set('/api/pub/get_leverage', { status: 500, reply: {} });
    await open({ kind: 'create', tab: DEMO });
    await screen.findByText('Retry');
    press('Create Account');
    expect(screen.getByText('Nickname is required')).toBeOnTheScreen();
    expect(screen.getByText('Leverage is required')).toBeOnTheScreen();
    sandbox.faults.clear();
    press('Retry');
    await ready();
    expect(screen.queryByText('Leverage is required')).toBeNull();
  });

  test('opens one account, as chosen, and leads to its first deposit', async () => {
    const confirmDeposit = jest.spyOn(NavigationService, 'confirmDeposit').mockReturnValue();
    await open({ kind: 'create', tab: REAL });
    await ready();
    press(/^Account Type/);
    fireEvent.press(screen.getByRole('radio', { name: 'Cent' }));
    await ready();
    press(/^Invitation Group/);
    fireEvent.press(screen.getByRole('radio', { name: 'Partner Plus' }));
    await ready();
    type('Account Nickname', 'Small 🚀');

    const held = sandbox.faults.hold(APPLY);
    press('Create Account');
    await act(() => held.arrived);
    held.release();
    await told('The password of your new account is on its way to your e-mail');
    expect(button('Create Account')).toBeDisabled();
    await waitFor(() => expect(title('Account Created')).toBeOnTheScreen(), later);
    expect(apply.mock.calls).toEqual([
      [
        {
          nickname: 'Small ',
          account_type: 0,
          server_id: 101,
          applytype: 'Cent',
          leverage: '100',
          account_currency: 'USC',
          inventCode: 'PPLUS',
        },
      ],
    ]);
    expect(updateAccount).not.toHaveBeenCalled();
    press('Deposit');
    const { loginid } = sandbox.book.accountsOf(memberOf('trader')).at(-1)!;
    expect(confirmDeposit).toHaveBeenCalledWith({
      account: { value: loginid, server_id: 101, currency: 'USC' },
    });
  });

  test('takes “still at work” for a success, and makes a first account the current one', async () => {
    await current({ loginid: 0, server_id: 0 });
    const data = { accountNumber: 77, accountNickname: 'First', currency: 'USD', server_id: 102 };
    sandbox.faults.set(APPLY, { reply: { code: 10513, message: 'Soon', data } });
    await open({ kind: 'create', tab: DEMO });
    await ready();
    type('Account Nickname', 'First');
    press('Create Account');
    await told('Account created successfully');
    expect(updateAccount).toHaveBeenCalledTimes(1);
    await screen.findByText('ID:77', {}, later);
    expect(screen.queryByText(/^1:/)).toBeNull();
    expect(apply).toHaveBeenCalledWith(expect.objectContaining({ inventCode: '' }));
    press('View');
    expect(screen.getByRole('tab', { name: /^Demo/, selected: true })).toBeOnTheScreen();
    await screen.findByText('ID - 8010010');
  });

  /** As the server does when its answer gets lost, or says nothing. */
  const openUnheard = async () =>
    void sandbox.book.openAccount(memberOf('trader'), {
      server_id: 101,
      account_name: 'Next',
      open_account_type: 'Standard',
      currency: 'USD',
      leverage: 100,
    });
  const nothing = async () => {};
  const silence = { reply: { code: 200, message: '' } };
  test.each([
    ['whose answer is lost', openUnheard, { drop: true }, true],
    ['without data', openUnheard, silence, true],
    ['that nobody can tell the number of', nothing, silence, false],
  ])('knows an account %s by the list', async (_, before, fault, isFound) => {
    await open({ kind: 'create', tab: REAL });
    await ready();
    type('Account Nickname', 'Next');
    sandbox.faults.set(APPLY, { before, ...fault });
    press('Create Account');
    await told('Account created successfully');
    await waitFor(() => expect(title('Account Created')).toBeOnTheScreen(), later);
    screen.getByText('Next');
    const { loginid } = sandbox.book.accountsOf(memberOf('trader')).at(-1)!;
    expect(screen.queryByText(/^ID:/)?.props.children).toBe(isFound ? `ID:${loginid}` : undefined);
    expect(screen.queryByRole('button', { name: 'Deposit' }) !== null).toBe(isFound);
  });

  test('goes out once, and a form that was opened meanwhile gives way to the account', async () => {
    const held = sandbox.faults.hold(APPLY);
    await open({ kind: 'create', tab: DEMO });
    await ready();
    type('Account Nickname', 'Slow');
    press('Create Account');
    await act(() => held.arrived);
    act(() => sheets.current?.closeAll());
    await open({ kind: 'create', tab: DEMO });
    await ready();
    const create = screen.getAllByRole('button', { name: 'Create Account' }).at(-1);
    expect(create).toBeDisabled();
    held.release();
    await waitFor(() => expect(title('Account Management')).toBeOnTheScreen());
    await screen.findByText('ID - 8010010');
    await waitFor(() => expect(title('Create Platform Account')).toBeNull(), later);
    expect(apply).toHaveBeenCalledTimes(1);
  });

  test.each([
    [10514, 'x', 'Complete full profile verification to create 2 or more real accounts'],
    [10215, 'Six are enough', 'Six are enough'],
    [10215, '', 'The maximum number of accounts on the current server has been reached'],
  ])('a refusal with code %d and “%s” is explained', async (code, message, text) => {
    sandbox.faults.set(APPLY, { reply: { code, message } });
    await open({ kind: 'create', tab: REAL });
    await ready();
    type('Account Nickname', 'Next');
    press('Create Account');
    await screen.findByText(text);
    expect(toasts).toEqual([]);
    press(/Cancel|Got it/);
    expect(screen.queryByText(text)).toBeNull();
    expect(title('Create Platform Account')).toBeOnTheScreen();
  });

  test('a form that cannot succeed for now gives way to the list, another stays', async () => {
    await open({ kind: 'create', tab: REAL });
    await ready();
    type('Account Nickname', 'Next');
    for (const [code, message] of [
      [422, 'Something is missing'],
      [10524, 'Deposit first'],
    ] as const) {
      sandbox.faults.set(APPLY, { reply: { code, message } });
      await waitFor(() => expect(button('Create Account')).toBeEnabled());
      press('Create Account');
      await told(message);
    }
    await waitFor(() => expect(title('Account Management')).toBeOnTheScreen(), later);
    expect(title('Create Platform Account')).toBeNull();
    await screen.findByText('ID - 8010010');
  });
});

test('an account at another broker is bound once the broker is found', async () => {
  const submit = (text: string) => {
    const field = screen.getByRole('searchbox');
    fireEvent.changeText(field, text);
    fireEvent(field, 'submitEditing', { nativeEvent: { text } });
  };
  await open({ kind: 'bind' });
  press('Bind Account');
  for (const text of ['Account Nickname', 'MT Account ID', 'MT Trading Password']) {
    expect(screen.getByText(`Please input ${text}`)).toBeOnTheScreen();
  }
  expect(screen.getAllByText('Please select Exchange')).toHaveLength(2);

  press(/^Exchange/);
  submit('Contoso');
  await screen.findByText('ContosoMarkets-Live2');
  // A search that fails leaves what was found.
  sandbox.faults.set('/api/exchange/index', {
    reply: { code: 422, message: 'Too many' },
    times: 1,
  });
  submit('Fabrikam');
  await told('Too many');
  fireEvent.press(await screen.findByText('ContosoMarkets-Live2'));
  press('Exchange: ContosoMarkets-Live2');
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('');
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/ContosoMarkets-Live2/);
  submit(' ');
  await screen.findByText('No Data');
  act(() => sheets.current?.closeAll());

  await open({ kind: 'bind' });
  type('Account Nickname', 'Elsewhere');
  type('MT Account ID', ' ४७११ ');
  type('MT Trading Password', ' ');
  press('Bind Account');
  await told('Account bound successfully');
  expect(button('Bind Account')).toBeDisabled();
  await waitFor(() => expect(title('Account Management')).toBeOnTheScreen(), later);
  fireEvent.press(screen.getByRole('tab', { name: /^External/ }));
  await screen.findByText('ID - 4711');
  expect(sandbox.book.externalAccountsOf(memberOf('trader'))).toMatchObject([
    { loginid: 4711, server_id: 902, account_name: 'Elsewhere' },
  ]);
});

describe('topping up a demo account', () => {
  const send = jest.spyOn(webSocketManager, 'send').mockReturnValue();
  const demo = { loginid: '8010010', server_id: '102' };
  const balance = () => store.getState().account.defaultAccount?.balance;

  test('counts the money once, though the gateway was quicker', async () => {
    await current({ loginid: 8010010, server_id: 102, balance: 100.5 });
    const held = sandbox.faults.hold('/api/member/mock_mt_recharge');
    const done = topUpDemo(demo, 0.25);
    await held.arrived;
    store.dispatch(updateCurrentAccount({ balance: 100.75 }));
    held.release();
    await done;
    expect(balance()).toBe('100.75');
    expect(send).toHaveBeenCalledWith('marginquery');
  });

  test('leaves the live account with the same login alone', async () => {
    await current({ loginid: 8010010, server_id: 101, balance: 7 });
    await topUpDemo(demo, 5);
    expect(balance()).toBe(7);
  });

  test('a refused amount stays in the sheet, and a lost answer is no refusal', async () => {
    await open({ kind: 'topUp', account: { ...demo, currency: 'EUR' } as never });
    expect(screen.getByText('EUR')).toBeOnTheScreen();
    press('Confirm Deposit');
    await screen.findByText('Please enter deposit amount');
    type('Deposit Amount', '.');
    await waitFor(() => expect(button('Confirm Deposit')).toBeEnabled());
    press('Confirm Deposit');
    await told('Please enter a valid amount');
    expect(screen.getByLabelText('Deposit Amount')).toHaveDisplayValue('.');

    sandbox.faults.set('/api/member/mock_mt_recharge', { drop: true });
    type('Deposit Amount', '5');
    await waitFor(() => expect(button('Confirm Deposit')).toBeEnabled());
    press('Confirm Deposit');
    await waitFor(() =>
      expect(infos).toMatchObject([
        {
          title: 'Demo Deposit: 8010010',
          content: expect.stringContaining('“Account Management”'),
        },
      ]),
    );
  });
});
