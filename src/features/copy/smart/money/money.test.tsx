import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn } from '@/testing/sandbox';

import { uuidOf } from '../../../../../sandbox/smartCopying/records';
import CopyDetailsScreen from '../copies/CopyDetailsScreen';
import SignalDetailScreen from '../detail/SignalDetailScreen';

// The pictures have tests of their own.
jest.mock('@/components/charts/ChartSurface', () => ({ __esModule: true, default: () => null }));

const requests: string[] = [];
runSandbox('perTest', (line) => requests.push(line));
beforeEach(() => {
  requests.length = 0;
});
const countOf = (path: string) => requests.filter((line) => line.includes(path)).length;

const signalOf = (name: string) =>
  sandbox.smartCopying().signals.find(({ profile }) => profile.name === name)!;

const enterPassword = () => fireEvent.changeText(screen.getByLabelText('Fund Password'), '123456');

/** Opens the trader's running copy of a signal. */
async function openCopy(name: string) {
  await signIn('trader');
  const signal = signalOf(name);
  const { id } = sandbox.smartCopying().runningOf(memberOf('trader'), signal)!;
  openScreens(
    { qelMyCopyDetails: CopyDetailsScreen, qelMyCopy: null, signalDetail: null },
    { item: { id, uuid: uuidOf(signal), strategy_name: name, m_status: 1 } },
  );
}

test('A payment without an answer may have gone: it is not offered again before the member has looked', async () => {
  await signIn('trader');
  openScreens({ signalDetail: SignalDetailScreen }, { id: uuidOf(signalOf('Golden Ratio')) });
  await screen.findByText('Trading Introduction');
  // What has been deposited is not known at once.
  await waitFor(async () => {
    await press('Follow Now');
    screen.getByText('Copy Trading Instructions');
  });
  await press('Confirm');
  const amount = await screen.findByPlaceholderText('Enter follow amount');

  await press('Confirm');
  await screen.findByText('Please enter follow amount');
  screen.getByText('Please enter 6-digit fund password');
  fireEvent.changeText(amount, '500');
  enterPassword();
  sandbox.faults.set('/api/follow1/apply', { drop: true });
  await press('Confirm');
  await waitFor(() => expect(infos).toHaveLength(1));
  expect(infos[0]?.content).toMatch(/“My Copy”/);
  await waitFor(() => expect(screen.queryByPlaceholderText('Enter follow amount')).toBeNull());
  expect(countOf('/api/follow1/apply')).toBe(1);
});

test('A copy that was stopped offers nothing more, whatever comes late or fails', async () => {
  await openCopy('Calm Water');
  await screen.findByText('XAUUSD');
  await press('Stop Copy Trading');
  await screen.findByLabelText('Fund Password');
  enterPassword();
  // The reply that follows the stop still knows the copy as running.
  const { id } = containerRef.getCurrentRoute()!.params as { id: number };
  sandbox.faults.set('/api/follow1/copy_detail', {
    reply: { code: 200, data: { id, status: 1 } },
  });
  sandbox.faults.set('/api/follow1/my_sub_copy_status', { drop: true });
  await press('Confirm');
  await screen.findByText(/You have successfully stopped copy trading Calm Water/);
  // Its positions have been closed.
  await waitFor(() => expect(screen.queryByText('XAUUSD')).toBeNull());
  await press('View');
  await waitFor(() => expect(countOf('/api/follow1/my_sub_copy_status')).toBe(1));
  await act(async () => {});
  expect(screen.queryByRole('button', { name: 'Add Funds' })).toBeNull();
  expect(containerRef.getCurrentRoute()?.name).toBe('qelMyCopyDetails');
});
