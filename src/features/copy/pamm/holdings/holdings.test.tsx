import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { appEvents } from '@/core/events';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import HoldingsScreen from './HoldingsScreen';

const requests: string[] = [];
runSandbox('perTest', (line) => requests.push(line));
beforeEach(() => {
  requests.length = 0;
});
const countOf = (path: string) => requests.filter((line) => line.includes(path)).length;

test('While a part of a holding is being paid out, only all of it can be asked for', async () => {
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  await screen.findByText('Harbour Income');
  await press('Ongoing');
  fireEvent.press(await screen.findByText('Pending Redemption'));
  await screen.findByText('Rhine Balanced');
  expect(screen.queryByRole('button', { name: 'Subscribe More' })).toBeNull();

  await press('Redeem Now');
  const amount = await screen.findByPlaceholderText('Enter redemption amount');
  expect(Number(amount.props.value)).toBeGreaterThan(1000);
  expect(amount.props.editable).toBe(false);
  const all = screen.getByRole('checkbox', { name: 'All' });
  expect(all).toBeChecked();
  expect(all).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Fund Password'), '123456');
  await screen.findByText(/^MT5/);
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Redemption submitted successfully'));
  const asked = sandbox.pamm().applications.at(-1)!;
  expect([asked.type, asked.product.profile.name]).toEqual([15, 'Rhine Balanced']);
});

test('Totals that could not be loaded do not read 0', async () => {
  sandbox.faults.set('/api/pamm/my_sub_sum', { drop: true, times: 1 });
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  await screen.findByRole('button', { name: 'Retry' });
  expect(screen.getAllByText('--')).toHaveLength(3);
  const totals = { total_profit: -1234.567, total_investment: 5000, balance: 3765.43 };
  sandbox.faults.set('/api/pamm/my_sub_sum', { reply: { code: 200, data: totals } });
  await press('Retry');
  await screen.findByText('-1,234.56');
  expect(screen.queryByText('--')).toBeNull();
});

test('Settlements are found by a name that the keyboard completed', async () => {
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  fireEvent.press(await screen.findByRole('tab', { name: 'Profit Sharing Records' }));
  await screen.findAllByText('Rhine Balanced');
  const field = screen.getByLabelText('PAMM Name');
  fireEvent.changeText(field, 'Harbour Income ');
  fireEvent(field, 'submitEditing');
  await waitFor(() => expect(screen.queryByText('Rhine Balanced')).toBeNull());
  await screen.findAllByText('Harbour Income');
});

test('A cancellation whose answer is lost counts once the records show it', async () => {
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  fireEvent.press(await screen.findByRole('tab', { name: 'Application Records' }));
  await press('Cancel Subscription');
  const waiting = sandbox
    .pamm()
    .applications.find(
      ({ state, product }) => state === 'waiting' && product.profile.name === 'Southern Cross',
    )!;
  // The server does it, and its answer gets lost.
  sandbox.faults.set('/api/pamm/cancel_apply', {
    drop: true,
    before: async () => sandbox.pamm().decide(waiting, 'refused'),
  });
  fireEvent.press(screen.getAllByRole('button', { name: 'Cancel Subscription' }).at(-1)!);
  await waitFor(() => expect(toasts).toContain('Subscription cancelled successfully'));
  await waitFor(
    () => expect(screen.queryByRole('button', { name: 'Cancel Subscription' })).toBeNull(),
    { timeout: 5000 },
  );
  expect(infos).toEqual([]);
  expect(countOf('/api/pamm/cancel_apply')).toBe(1);
});

test('A redemption whose answer is lost is sent once, and the member looks for it among the records', async () => {
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  await press('Redeem Now');
  fireEvent.changeText(await screen.findByLabelText('Redemption Amount'), '12,50');
  fireEvent.changeText(screen.getByLabelText('Fund Password'), '123456');
  await screen.findByText(/^MT5/);
  const sent = sandbox.pamm().applications.length;
  let answer = () => {};
  const before = () => new Promise<void>((resolve) => (answer = resolve));
  sandbox.faults.set('/api/pamm/redeem', { before, drop: true, times: 1 });
  await press('Confirm');
  await waitFor(() => expect(countOf('/api/pamm/redeem')).toBe(1));
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  answer();
  await waitFor(() => expect(infos[0]?.content).toMatch(/“Application Records”/));
  await waitFor(() => expect(screen.queryByLabelText('Redemption Amount')).toBeNull());
  expect([countOf('/api/pamm/redeem'), sandbox.pamm().applications.length]).toEqual([1, sent]);
});

test('A sheet for a holding that has been paid out meanwhile closes', async () => {
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  await press('Redeem Now');
  await screen.findByLabelText('Redemption Amount');
  sandbox.faults.set('/api/pamm/my_sub_list', { reply: { code: 200, data: { list: [] } } });
  // So ends the answer to an earlier sheet.
  act(() => void appEvents.emit('pammMoney:unanswered'));
  await waitFor(() => expect(screen.queryByLabelText('Redemption Amount')).toBeNull(), {
    timeout: 5000,
  });
});

test('Who asks for all gets what the holding has by then, also once only all can be asked for', async () => {
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  await press('Redeem Now');
  const amount = await screen.findByLabelText('Redemption Amount');
  const all = screen.getByRole('checkbox', { name: 'All' });
  const tell = (news: object) => {
    sandbox.faults.rewrite((data, path) =>
      path === '/api/pamm/my_sub_list'
        ? { list: (data as { list: object[] }).list.map((holding) => ({ ...holding, ...news })) }
        : data,
    );
    act(() => void appEvents.emit('pammMoney:unanswered'));
  };
  fireEvent.press(all);
  tell({ balance: '1234.5' });
  await waitFor(() => expect(amount).toHaveDisplayValue('1234.5'), { timeout: 5000 });
  fireEvent.press(all);
  expect(amount).toHaveDisplayValue('');

  // A part that was typed never becomes the whole by itself.
  fireEvent.changeText(amount, '50');
  tell({ balance: '987.6', m_status: 2 });
  await screen.findByText(/987.60 USD$/, {}, { timeout: 5000 });
  expect(amount).toHaveDisplayValue('50');
  fireEvent.press(all);
  expect(amount).toHaveDisplayValue('987.6');
  expect(all).toBeDisabled();
});

test('A cancellation stays on its way while its dialog is closed and opened again, and ends that one too', async () => {
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  fireEvent.press(await screen.findByRole('tab', { name: 'Application Records' }));
  const confirm = () => screen.getAllByRole('button', { name: 'Cancel Subscription' }).at(-1)!;
  const { arrived, release } = sandbox.faults.hold('/api/pamm/cancel_apply');
  await press('Cancel Subscription');
  fireEvent.press(confirm());
  await arrived;
  await press('Keep Subscription');
  await press('Cancel Subscription');
  expect(confirm()).toBeBusy();
  fireEvent.press(confirm());
  release();
  await waitFor(() => expect(toasts).toContain('Subscription cancelled successfully'));
  await waitFor(() => expect(screen.queryByText('Keep Subscription')).toBeNull(), {
    timeout: 5000,
  });
  expect(countOf('/api/pamm/cancel_apply')).toBe(1);
});
