import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';

import { getOptMyAccount } from '@/core/api/accountApi';
import { appEvents } from '@/core/events';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { NavigationService } from '@/core/navigation/NavigationService';
import { Toast } from '@/core/toast';
import type { TradingAccountRecord } from '@/core/trading/types';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import { openScreens } from '@/testing/openScreens';
import { sandbox } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';
import { runTrading, signInToTrade } from '@/testing/trading';

import { AccountBar } from './AccountBar';
import { RestrictionDialog } from './RestrictionDialog';

runTrading('perFile');

async function open(name: string) {
  await signInToTrade(name);
  openScreens({ home: AccountBar, settings: null });
}

const press = (text: string | RegExp) => fireEvent.press(screen.getByText(text));
const openList = () => press(/^(Live|Demo) \|/);
/** Waits for the end of a switch. The bar may lie under the sheet. */
const current = (text: string) =>
  waitFor(() => {
    const hidden = { includeHiddenElements: true };
    expect(screen.getByText(text, hidden)).toBeTruthy();
    expect(screen.queryAllByRole('button', { busy: true, ...hidden })).toEqual([]);
  });
const isSelected = (login: number) =>
  screen
    .getAllByRole('button', { selected: true })
    .some((card) => within(card).queryByText(`ID - ${login}`));
const select = async (login: number) => fireEvent.press(await screen.findByText(`ID - ${login}`));

test('a press on a card makes its account the current one, one at a time', async () => {
  await open('trader');
  openList();
  await screen.findByText('ID - 8010011');
  expect(isSelected(8010010)).toBe(true);
  const held = sandbox.faults.hold('/api/exchange/switch');
  press('ID - 8010011');
  await act(() => held.arrived);
  expect(screen.queryByText('ID - 8010011')).toBeNull();

  openList();
  await screen.findByText('ID - 8010011');
  expect([isSelected(8010010), isSelected(8010011)]).toEqual([false, true]);
  press('ID - 8010010');
  held.release();
  await current('Live | 8010011');

  // A switch that comes to nothing leaves the cards alive.
  sandbox.faults.set('/api/exchange/switch', { reply: { code: 200, data: 0 }, times: 1 });
  await select(8010010);
  await current('Live | 8010011');
  openList();
  await select(8010010);
  await current('Live | 8010010');

  // Another server has given the same login.
  openList();
  press('Demo');
  await select(8010010);
  await current('Demo | 8010010');
});

test.each([
  ['1', 'Live'],
  ['0', 'Demo'],
])('an account whose server says “%s” in a text reads “%s”', async (real, kind) => {
  sandbox.faults.rewrite((data, path) =>
    path === '/api/exchange/get_default_account' ? { ...(data as object), real } : data,
  );
  await open('trader');
  await screen.findByText(new RegExp(`^${kind} \\| \\d+$`));
});

test('the sheet opens over the tab in front alone, and closes when the member leaves it', async () => {
  await open('trader');
  const title = () => screen.queryByRole('heading', { name: 'Account Management' });
  const leave = () => act(async () => navigation.navigate('settings'));
  const tell = (event: 'guide:openAccountSheet' | 'guide:closeAccountSheet') =>
    act(() => void appEvents.emit(event));

  await leave();
  tell('guide:openAccountSheet');
  expect(title()).toBeNull();
  await act(async () => navigation.goBack());
  expect(title()).toBeOnTheScreen();
  tell('guide:closeAccountSheet');
  expect(title()).toBeNull();

  openList();
  expect(title()).toBeOnTheScreen();
  await leave();
  await act(async () => navigation.goBack());
  expect(title()).toBeNull();
});

test('lists belong to a login, and one that could not be loaded can be asked for again', async () => {
  const failure = { status: 500, reply: {}, times: 1 };
  sandbox.faults.set('/api/exchange/opt_my_account', failure);
  await open('trader');
  openList();
  await screen.findByText('Retry');
  const held = sandbox.faults.hold('/api/exchange/opt_my_account', failure);
  act(() => void appEvents.emit('network:reconnected'));
  await act(() => held.arrived);
  expect(screen.queryByText('Retry')).toBeNull();
  held.release();
  fireEvent.press(await screen.findByText('Retry'));
  await screen.findByText('ID - 8010010');

  await act(clearToken);
  expect(screen.getByText('Login')).toBeOnTheScreen();
  expect(screen.queryByText('ID - 8010010')).toBeNull();

  await signInToTrade('newcomer');
  press('No account available');
  await screen.findByText('No Data');
  expect(screen.getByRole('tab', { name: 'Real' })).toBeOnTheScreen();
  press('Create Platform Account');
  await screen.findByText('Account opening');
});

test('an archived account comes back to its list', async () => {
  await open('trader');
  openList();
  await screen.findByRole('tab', { name: 'Archived 1' });
  press('Archived');

  // A refusal that the request layer leaves to its caller.
  const tell = jest.spyOn(Toast, 'error');
  const reply = { code: 404, message: 'There is no such account' };
  sandbox.faults.set('/api/exchange/archive_account', { reply, times: 1 });
  press('Reactivate');
  press('Confirm');
  await waitFor(() => expect(tell).toHaveBeenCalledWith(reply.message));

  press('Reactivate');
  expect(screen.getByText('Are you sure you want to activate First steps?')).toBeOnTheScreen();
  press('Confirm');
  await screen.findByRole('tab', { name: 'Real 3' });
  expect(screen.getByText('No Data')).toBeOnTheScreen();
});

test('“Close Position” shows the orders tab, out of reach until its account is there', async () => {
  const events: string[] = [];
  appEvents.on('SHOW_LOADING', () => events.push('blocked'));
  appEvents.on('HIDE_LOADING', () => events.push('free'));
  jest.spyOn(NavigationService, 'goOder').mockImplementation(() => void events.push('orders'));
  await signInToTrade('trader');
  const { data } = await getOptMyAccount({ type: 'all', sort_type: 'newest' });
  const account = data!.find(({ loginid }) => loginid === 8010011) as TradingAccountRecord;
  const sheets = { open: jest.fn(), close: jest.fn(), closeAll: jest.fn() };
  render(
    <RestrictionDialog
      kind="restriction"
      movement="withdrawal"
      isOpen
      account={account}
      sheets={sheets}
      onClose={jest.fn()}
    />,
    { wrapper: TestRoot },
  );
  const held = sandbox.faults.hold('/api/exchange/switch');
  press('Close Position');
  await act(() => held.arrived);
  expect(events).toEqual(['orders', 'blocked']);
  held.release();
  await waitFor(() => expect(events).toEqual(['orders', 'blocked', 'free']));
  expect(store.getState().account.defaultAccount?.loginid).toBe(8010011);
});
