/*
 * Drives the orders screen against a sandbox trade server, with the trader signed in once for the
 * file. Tests place orders directly on the sandbox market, then read the lists as a user would.
 * Faults make a request fail, and held requests freeze the moment before an answer, where stale or
 * falsely empty lists would show. The account and its orders carry over between tests, so a test
 * that switches accounts has to switch back.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { containerRef as navigation, navigateAction } from '@/core/navigation/navigationRef';
import type { OrderTab } from '@/core/trading/constants';
import { switchAccount } from '@/shared/accounts/switchAccount';
import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { openScreens } from '@/testing/openScreens';
import { sandbox, signIn, writeDeal } from '@/testing/sandbox';
import { runTrading, signInToTrade } from '@/testing/trading';

import type { Account } from '../../../sandbox/book/records';

import OrdersScreen from './OrdersScreen';

const ORDERS = '/api/trade/order_position';

/**
 * Collects the request lines of the sandbox, so that a test can count what the screen asked for.
 */
const asked: string[] = [];
runTrading('perFile', (line) => void asked.push(line));
beforeAll(() => signInToTrade('trader'));

/** The trade servers have given one login to two accounts. */
function accountOn(server_id: number) {
  // The login alone would be ambiguous; the server tells the two accounts apart.
  const account = sandbox.market.accounts.find(
    (one) => one.loginid === 8_010_010 && one.server_id === server_id,
  );
  if (!account) throw new Error('The sandbox has lost the account');
  return account;
}
const [LIVE, DEMO] = [101, 102];
const place = (server: number, price: number) =>
  sandbox.market.placePending(accountOn(server), { symbol: 'EURUSD', cmd: 2, lots: 0.1, price });

const open = (activeTab?: OrderTab) =>
  openScreens({ orders: OrdersScreen }, activeTab && { activeTab });

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Names are patterns because a tab's label gains a number, as in Open 0.
 */
const showTab = (name: RegExp) => fireEvent.press(screen.getByRole('tab', { name }));

test('a list that failed does not read as empty, and can be asked for again', async () => {
  open();
  // Waits for the first list to finish, so that the fault set next strikes the pending orders.
  await screen.findByText('No Data');
  sandbox.faults.set(ORDERS, { status: 500, reply: {} });
  showTab(/^Pending/);
  await screen.findByText('Server busy, pull down to refresh');
  expect(screen.queryByText('No Data')).toBeNull();

  // Holding the answer makes the time between the pull and the second failure visible; No Data
  // must not flash up in it.
  const again = sandbox.faults.hold(ORDERS, { status: 500, reply: {} });
  const { refreshControl } = screen.UNSAFE_getByType(FlatList).props;
  act(() => void refreshControl.props.onRefresh());
  await act(() => again.arrived);
  expect(screen.queryByText('No Data')).toBeNull();
  again.release();
  await screen.findByText('Server busy, pull down to refresh');

  sandbox.faults.clear();
  press('Retry');
  await screen.findByText('No Data');
});

test('after a switch to the same login on another server nothing of the old account is left', async () => {
  const [ours, theirs] = [place(LIVE, 1.05), place(DEMO, 1.06)];
  open('pending');
  await screen.findByText(`#${ours}`);
  // The dialog is left open on purpose: it belongs to an order of the old account and has to go
  // with it.
  press('Delete');
  expect(screen.getByText('Confirm delete order?')).toBeOnTheScreen();

  // The new account's orders are held back, so whatever is still on the screen comes from the old
  // one.
  const held = sandbox.faults.hold(ORDERS);
  await act(() => switchAccount(accountOn(DEMO).ext_id));
  await act(() => held.arrived);
  expect(screen.queryByText(`#${ours}`)).toBeNull();
  expect(screen.queryByText('Confirm delete order?')).toBeNull();
  held.release();
  await screen.findByText(`#${theirs}`);
  // Later tests place their orders on the live account and expect it to be the current one.
  await act(() => switchAccount(accountOn(LIVE).ext_id));
});

test('the tab that is asked for opens with its orders, a second time too', async () => {
  const ticket = place(LIVE, 1.04);
  open();
  await screen.findByText('Balance: 10,', { exact: false });
  // The second request carries the same activeTab as the first. A screen that merely compared the
  // values would stay on Open.
  const ask = () =>
    act(async () => navigation.dispatch(navigateAction('orders', { activeTab: 'pending' })));
  await ask();
  await screen.findByText(`#${ticket}`);
  showTab(/^Open/);
  expect(screen.queryByText(`#${ticket}`)).toBeNull();
  await ask();
  await screen.findByText(`#${ticket}`);
});

test('the movements that were chosen are there again after a look at another tab', async () => {
  open('funds');
  const expenses = { name: 'Expense Details' };
  fireEvent.press(await screen.findByRole('tab', expenses));
  showTab(/^Open/);
  // The choice within Funds has to outlast the visit to Open, where it is not on the screen.
  showTab(/^Funds/);
  expect(await screen.findByRole('tab', expenses)).toBeSelected();
});

test('whoever looks away from their closed orders finds their place again, and what is new', async () => {
  // Deals are written to the book's record of the account, which is matched to the market's by
  // ext_id.
  const account = sandbox.book.accounts.find(({ ext_id }) => ext_id === accountOn(LIVE).ext_id);
  const close = (position: number) => writeDeal(account as Account, { position });
  for (let position = 1; position <= 80; position += 1) close(position);
  openScreens({ orders: OrdersScreen, settings: null }, { activeTab: 'closed' });
  const list = () => screen.UNSAFE_getByType(FlatList);
  for (const count of [20, 40, 60, 80]) {
    await waitFor(() => expect(list().props.data).toHaveLength(count));
    // Rows come 20 at a time, and the next step is asked for once the previous one has arrived. At
    // 80 there is nothing left to ask for.
    if (count < 80) act(() => list().props.onEndReached());
  }

  act(() => navigation.dispatch(navigateAction('settings')));
  close(81);
  // Forgets the requests made so far, so that the count below covers the return alone.
  asked.length = 0;
  await act(async () => navigation.goBack());
  await waitFor(() => expect(list().props.data).toHaveLength(81));
  // The newest deal stands first, so position 81 goes on top of the 80 rows already there.
  expect(list().props.data[0].record.position_id).toBe(81);
  // Reading 81 rows afresh in steps of 20 would take five requests; the return has to manage with
  // three.
  expect(asked.filter((line) => line.endsWith('/close_list'))).toHaveLength(3);
});

test('who may not trade in their country sees their orders, and can only close all positions', async () => {
  sandbox.faults.set('/api/member/country_business_permission', {
    reply: { code: 200, data: { direct_trade_enabled: 0 } },
  });
  const ticket = place(LIVE, 1.03);
  const order = { symbol: 'EURUSD', cmd: 0, lots: 0.1 };
  const position = sandbox.market.openPosition(accountOn(LIVE), order);
  open();
  await screen.findByText(/trading services are temporarily unavailable/);
  await screen.findByText('Close All');
  // Closed on the sandbox itself, so no position is left behind for later tests.
  sandbox.market.closePosition(accountOn(LIVE), position);
  showTab(/^Pending/);
  await screen.findByText(`#${ticket}`);
  // getAllByText throws when nothing matches, so the buttons must still be there, but pressing
  // them opens no dialog.
  for (const button of screen.getAllByText('Delete')) fireEvent.press(button);
  expect(screen.queryByText('Confirm delete order?')).toBeNull();
  press(`#${ticket}`);
  expect(screen.getByText('Distance to Execution')).toBeOnTheScreen();
});

test('an order whose deletion has no answer says so, and no other does', async () => {
  // The second order is there to stay silent: findByText fails if two rows carry the notice.
  place(LIVE, 1.02);
  const ticket = place(LIVE, 1.01);
  open('pending');
  await screen.findByText(`#${ticket}`);
  fireEvent.press(screen.getAllByText('Delete')[0]!);
  // Returning true makes the command count as sent, yet nothing reaches the server, so no answer
  // can come.
  const send = jest.spyOn(webSocketManager, 'sendCommand').mockReturnValue(true);
  press('Confirm');
  expect(screen.queryByText(/^Deletion sent/)).toBeNull();
  // The notice appears after a wait, longer than the one second that findByText allows by default.
  await screen.findByText(/^Deletion sent/, {}, { timeout: 5000 });
  send.mockRestore();
});

test.each([
  ['trader', 'Main', '$ 10,', {}],
  ['newcomer', 'No account available', '$ 0.00', { reply: { code: 200, data: null } }],
  ['newcomer', 'No account available', '$ 0.00', {}],
])('right after the sign-in of a %s nothing reads as empty', async (who, name, equity, answer) => {
  // Holds the account's answer, so that the four tabs can be looked at while it is still unknown
  // which account there is, if any.
  const account = sandbox.faults.hold('/api/exchange/get_default_account', answer);
  await signIn(who);
  void trade.updateAccount();
  open();
  await act(() => account.arrived);
  // The $ also demands that the labels have no number yet: Open 0 would not match.
  for (const list of [/^Open$/, /^Pending$/, /^Closed$/, /^Funds$/]) {
    showTab(list);
    await act(async () => {});
    expect(screen.getByText('Balance: --')).toBeOnTheScreen();
    expect(screen.queryByText('No Data')).toBeNull();
    expect(screen.queryByText(name)).toBeNull();
  }
  showTab(/^Open/);
  // The delay keeps the orders behind the account, leaving time to see the number on the tab
  // before the list is there.
  sandbox.faults.set(ORDERS, { delay: 300 });
  account.release();
  await screen.findByText(equity, { exact: false });
  expect(screen.getByText(name)).toBeOnTheScreen();
  // Once there is an account, its tabs always have a number.
  expect(screen.getByRole('tab', { name: 'Open 0' })).toBeOnTheScreen();
  await screen.findByText('No Data');
  sandbox.faults.clear();
});

test('an account that could not be had reads as that, and can be asked for again', async () => {
  sandbox.faults.set('/api/exchange/get_default_account', { status: 500, reply: {} });
  await signIn('trader');
  void trade.updateAccount();
  open();
  await screen.findByText('Server busy, pull down to refresh');
  expect(screen.getByText('Balance: --')).toBeOnTheScreen();
  // What the app tries by itself changes nothing until it succeeds.
  await act(() => trade.renewAccount({ isBackground: true }));
  expect(screen.getByText('Server busy, pull down to refresh')).toBeOnTheScreen();
  // The fault has to go before Retry is pressed, or the new request would fail too.
  sandbox.faults.clear();
  press('Retry');
  await screen.findByText('No Data');
  expect(screen.getByText('$ 10,', { exact: false })).toBeOnTheScreen();
});
