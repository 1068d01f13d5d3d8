/*
 * Plays the ways money goes into and out of a copy through the real screens against a sandbox
 * server. Helpers sign the trader in and open a running copy or the sheet that starts one; the
 * tests then drop, hold or replace replies to bring about lost answers and late ones. What counts
 * is what the member sees and how often a payment was sent, which is read from the log of
 * requests.
 */
import { CommonActions, StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { appEvents } from '@/core/events';
import { rounded } from '@/core/format/money';
import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press, pressBack } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import { uuidOf } from '../../../../../sandbox/smartCopying/records';
import CopyDetailsScreen from '../copies/CopyDetailsScreen';
import MyCopyScreen from '../copies/MyCopyScreen';
import SignalDetailScreen from '../detail/SignalDetailScreen';

// The pictures have tests of their own.
jest.mock('@/components/charts/ChartSurface', () => ({ __esModule: true, default: () => null }));

/**
 * The sandbox writes into this one array for the whole run, so it is emptied before each test;
 * otherwise the counts would include requests of earlier tests.
 */
const requests: string[] = [];
runSandbox('perTest', (line) => requests.push(line));
beforeEach(() => {
  requests.length = 0;
});
/**
 * Matches a part of the line, so a path that is the beginning of another would count both.
 */
const countOf = (path: string) => requests.filter((line) => line.includes(path)).length;

const ADD = '/api/v2/follow1/add_money';

/**
 * The exclamation mark only satisfies the types: a misspelt name gives undefined and fails later,
 * at the first use of the signal.
 */
const signalOf = (name: string) =>
  sandbox.smartCopying().signals.find(({ profile }) => profile.name === name)!;

const enterPassword = () => fireEvent.changeText(screen.getByLabelText('Fund Password'), '123456');

/** Opens the trader's running copy of a signal. */
async function openCopy(name: string) {
  await signIn('trader');
  const signal = signalOf(name);
  // The page takes its copy from the route's item, so this has to be the id under which the
  // sandbox keeps the running copy.
  const { id } = sandbox.smartCopying().runningOf(memberOf('trader'), signal)!;
  openScreens(
    { qelMyCopyDetails: CopyDetailsScreen, qelMyCopy: null, signalDetail: null },
    { item: { id, uuid: uuidOf(signal), strategy_name: name, m_status: 1 } },
  );
}

/** Opens a signal, and the sheet in which the trader starts to copy it. Gives the field of the amount. */
async function openStart(name: string) {
  await signIn('trader');
  openScreens({ signalDetail: SignalDetailScreen }, { id: uuidOf(signalOf(name)) });
  await screen.findByText('Trading Introduction');
  await press('Follow Now');
  // The rules come first and have a Confirm of their own. The field of the amount exists only
  // after that press.
  await screen.findByText('Copy Trading Instructions');
  await press('Confirm');
  return screen.findByPlaceholderText('Enter follow amount');
}

test.each([
  [-1, 0],
  [0, 2],
  [1, 2],
  [2, 0],
  [3, 0],
])('A signal in state %d offers %d of copying and sharing', async (signal_audit_status, count) => {
  const reply = { code: 200, data: { signal_audit_status } };
  sandbox.faults.set('/api/follow1/detail', { reply });
  openScreens({ signalDetail: SignalDetailScreen }, { id: 'S1' });
  await screen.findByText('Trading Introduction');
  // The pattern counts both buttons together: 2 means that copying and sharing are offered, 0 that
  // neither is.
  expect(screen.queryAllByRole('button', { name: /^(Follow Now|Share)$/ })).toHaveLength(count);
});

test('A payment without an answer may have gone: it is not offered again before the member has looked', async () => {
  const amount = await openStart('Golden Ratio');

  // Nothing is filled in yet, so both complaints show at once. The single request counted at the
  // end proves that this press sent nothing.
  await press('Confirm');
  await screen.findByText('Please enter follow amount');
  screen.getByText('Please enter 6-digit fund password');
  fireEvent.changeText(amount, '500');
  enterPassword();
  // The request gets no reply, so the app can't know whether the money has moved.
  sandbox.faults.set('/api/follow1/apply', { drop: true });
  await press('Confirm');
  await waitFor(() => expect(infos).toHaveLength(1));
  expect(infos[0]?.content).toMatch(/“My Copy”/);
  await waitFor(() => expect(screen.queryByPlaceholderText('Enter follow amount')).toBeNull());
  expect(countOf('/api/follow1/apply')).toBe(1);
});

test('Money that may have been added is not offered again either', async () => {
  await openCopy('Penny Wise');
  await press('Add Funds');
  // This press accepts the rules; the one after the password pays.
  await press('Confirm');
  fireEvent.changeText(await screen.findByPlaceholderText('Investment Amount'), '2000');
  enterPassword();
  sandbox.faults.set(ADD, { drop: true });
  await press('Confirm');
  await waitFor(() => expect(infos[0]?.content).toMatch(/“My Copy”/));
  await waitFor(() => expect(screen.queryByPlaceholderText('Investment Amount')).toBeNull());
  expect(countOf(ADD)).toBe(1);
});

test('A signal that counts in cents does so however its record spells that', async () => {
  await openCopy('Penny Wise');
  // The currency comes under the key currency_symobl and the amount as text with separators. The
  // sheet must still count in cents.
  sandbox.faults.set('/api/follow1/detail', {
    reply: { code: 200, data: { currency_symobl: 'USC', available_amount: '50,000.00' } },
  });
  await press('Add Funds');
  await press('Confirm');
  await screen.findByText(/100\.00 USC/);
  // 400 cents at 100 to the dollar make the 4.00 USD expected below.
  fireEvent.changeText(screen.getByPlaceholderText('Investment Amount'), '400');
  screen.getByText('4.00 USD');
});

test('Money is added once, though its sheet is closed, the page left and all opened again', async () => {
  await openCopy('Penny Wise');
  // The page is replaced later by one with the same name and params, so only the key tells the two
  // apart.
  const { key, params } = containerRef.getCurrentRoute()!;
  const add = async () => {
    await press('Add Funds');
    await press('Confirm');
    fireEvent.changeText(await screen.findByPlaceholderText('Investment Amount'), '3000');
    enterPassword();
    return screen.getByRole('button', { name: 'Confirm' });
  };
  // The payment is held back, so everything up to its release happens while it is still under way.
  const payment = sandbox.faults.hold(ADD);
  fireEvent.press(await add());
  await payment.arrived;
  await pressBack();
  await waitFor(() => expect(screen.queryByPlaceholderText('Investment Amount')).toBeNull());
  act(() => containerRef.dispatch(StackActions.replace('qelMyCopyDetails', params)));
  await waitFor(() => expect(containerRef.getCurrentRoute()!.key).not.toBe(key));

  // This sheet belongs to a new page, yet it has to be busy, because a payment into the same copy
  // is still on its way. The press on it must send nothing, as the count at the end shows.
  const again = await add();
  expect(again).toBeBusy();
  fireEvent.press(again);
  payment.release();
  // The sheet that paid is gone, so the success is told by a toast.
  await waitFor(() => expect(toasts).toEqual([expect.stringMatching(/Penny Wise.*3,000 USC$/)]));
  // What was opened since stays, and knows what is left.
  const { balanceOf, walletOf } = sandbox.book;
  await screen.findByText(`${rounded(balanceOf(walletOf(memberOf('trader'))))} USD`);
  expect(again).not.toBeBusy();
  // The button works again, and the complaint about a missing amount shows that the 3000 typed
  // into this sheet has been cleared. Otherwise this press could have paid a second time.
  fireEvent.press(again);
  await screen.findByText('Please enter follow amount');
  expect(countOf(ADD)).toBe(1);
});

test('Whoever has gone on to another signal hears that the copy has started', async () => {
  fireEvent.changeText(await openStart('Golden Ratio'), '500');
  enterPassword();
  const payment = sandbox.faults.hold('/api/follow1/apply');
  await press('Confirm');
  await payment.arrived;
  // Changes the signal within the same screen, without leaving it. The success dialog of the first
  // signal must then not open over the second, and a toast names the first one instead.
  act(() => containerRef.setParams({ id: uuidOf(signalOf('Fjord')) }));
  await screen.findByText('Henrik Lie');
  payment.release();
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(toasts[0]).toMatch(/^Golden Ratio has been .* 500\.00 USD$/);
  expect(screen.queryByText('Follow Successful')).toBeNull();
});

test('The wallet above the copies is the one of now, also after payments elsewhere', async () => {
  const setWallet = (wallet_amount: number) =>
    sandbox.faults.set('/api/report/my_wallet_equity_report', {
      reply: { code: 200, data: { wallet_amount } },
    });
  await signIn('trader');
  setWallet(1000);
  openScreens({ qelMyCopy: MyCopyScreen, signalDetail: null });
  await screen.findByText('1,000 USD');
  // The list stays in the stack below the other screen, so coming back does not mount it anew; it
  // has to ask for the wallet again by itself.
  act(() => containerRef.dispatch(CommonActions.navigate('signalDetail')));
  setWallet(900);
  act(() => containerRef.goBack());
  await screen.findByText('900 USD');
  // An answer can come late, when the list is open already.
  setWallet(800);
  // The event alone has to renew the wallet, as nothing is opened or left here.
  act(() => void appEvents.emit('qelSubscription:refresh'));
  await screen.findByText('800 USD');
});

test('A copy that was stopped offers nothing more, whatever comes late or fails', async () => {
  await openCopy('Calm Water');
  // Waits until the position is there, so that its absence later means it has gone and not that it
  // was never loaded.
  await screen.findByText('XAUUSD');
  await press('Stop Copy Trading');
  await screen.findByLabelText('Fund Password');
  enterPassword();
  // The reply that follows the stop still knows the copy as running.
  const { id } = containerRef.getCurrentRoute()!.params as { id: number };
  sandbox.faults.set('/api/follow1/copy_detail', {
    reply: { code: 200, data: { id, status: 1 } },
  });
  // With this request dropped as well, neither reply tells the page that the copy has ended. What
  // it learned from the stop itself has to hold.
  sandbox.faults.set('/api/follow1/my_sub_copy_status', { drop: true });
  await press('Confirm');
  await screen.findByText(/You have successfully stopped copy trading Calm Water/);
  // Its positions have been closed.
  await waitFor(() => expect(screen.queryByText('XAUUSD')).toBeNull());
  await waitFor(() => expect(countOf('/api/follow1/my_sub_copy_status')).toBe(1));
  await press('View');
  // Waits for the second request, so the buttons are looked for after the page has asked again.
  await waitFor(() => expect(countOf('/api/follow1/my_sub_copy_status')).toBe(2));
  // Lets pending promises and updates settle; without it the check for missing buttons could pass
  // too early.
  await act(async () => {});
  for (const name of ['Add Funds', 'Stop Copy Trading']) {
    expect(screen.queryByRole('button', { name })).toBeNull();
  }
  expect(containerRef.getCurrentRoute()?.name).toBe('qelMyCopyDetails');
});

// The server tells of the latest copy alone.
test.each([
  [2, 'what it still holds', 'XAUUSD'],
  [1, 'nothing of one that was started since', 'No Data'],
])('A copy that is stopping, with %d for the latest, shows %s', async (m_status, _, text) => {
  const answer = (path: string, data: object) =>
    sandbox.faults.set(`/api/follow1/${path}`, { reply: { code: 200, data } });
  answer('copy_detail', { status: 2 });
  // The copy on the page has the status 2. A latest copy with the status 1 is therefore another
  // one, and its positions must not show here.
  answer('my_sub_copy_status', { m_status });
  // The position is in the reply in both cases, so "No Data" comes from the page's own decision
  // and not from an empty answer.
  answer('my_sub_position_count', { list: [{ symbol: 'XAUUSD', cmd: 0, count: 1, volume: 0.1 }] });
  openScreens(
    { qelMyCopyDetails: CopyDetailsScreen },
    { item: { id: 1, uuid: 'S1', m_status: 2 } },
  );
  await screen.findByText(text);
});

test('The settlements of a copy show, also one without a period', async () => {
  // A period of 0 must not keep the row, with its 7.25, from being drawn.
  const reply = { code: 200, data: { list: [{ settle_period: 0, copy_earn: 7.25 }] } };
  sandbox.faults.set('/api/follow1/my_sub_share_list', { reply });
  openScreens(
    { qelMyCopyDetails: CopyDetailsScreen },
    { item: { id: 1, uuid: 'S1', m_status: 1 } },
  );
  fireEvent.press(await screen.findByRole('tab', { name: 'Reports' }));
  await screen.findByText('7.25');
});
