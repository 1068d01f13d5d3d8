import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { globalDialogs } from '@/components/dialogs/globalDialogs';
import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import EditSignalScreen from '../../standard/EditSignalScreen';
import PublisherScreen from '../../standard/PublisherScreen';

const CANCEL = '/api/follow/cancel_signal';
const EDIT = '/api/v2/follow/edit';
const CHECK = '/api/follow/my_pub_is_position';

const requests: string[] = [];
runSandbox('perTest', (line) => void requests.push(line));

const signalOf = (name: string) =>
  sandbox
    .copying()
    .signals.find((one) => one.publisher === memberOf('trader') && one.profile.name === name)!;
const route = () => containerRef.getCurrentRoute()?.name;

async function open(member = 'trader') {
  sandbox.book.hold();
  await signIn(member);
  openScreens({
    originMyRelease: PublisherScreen,
    originEditSignal: EditSignalScreen,
    originReleaseForm: null,
  });
  await screen.findAllByText(/USD\/month|^No Data/i);
}

test('only verified members publish', async () => {
  const ask = jest.spyOn(globalDialogs.kyc, 'open').mockReturnValue(true);
  await open('newcomer');
  await press('Publish Signal');
  expect([ask.mock.calls.length, route()]).toEqual([1, 'originMyRelease']);
});

test('a rejected publication is withdrawn, though the answer is lost', async () => {
  await open();
  await press('Rejected');
  await press('Cancel Publishing');
  // It is done, but nobody hears of it.
  const before = async () => sandbox.copying().cancelSignal(signalOf('Sure Profit'));
  sandbox.faults.set(CANCEL, { before, drop: true });
  requests.length = 0;
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Publishing canceled'));
  expect(requests.filter((line) => line.endsWith(CANCEL))).toHaveLength(1);
  await waitFor(() => expect(screen.queryByText('Rejected')).toBeNull());
});

test.each([
  ['15', 'Profit Ratio：15%'],
  ['0.00', 'Profit Ratio：-'],
])('a signal that shares %s percent of its profit says %s', async (profit_fee, text) => {
  const list = [{ signal_id: 1, sign_name: 'Even Split', status: 9, fee_type: 2, profit_fee }];
  sandbox.faults.set('/api/follow/my_pub_list', { reply: { code: 200, data: { list } } });
  await signIn('trader');
  openScreens({ originMyRelease: PublisherScreen });
  fireEvent.press(await screen.findByText('Even Split'));
  await screen.findByText(text);
});

test('a rejected change can be withdrawn, which leaves the signal as it was', async () => {
  sandbox.book.hold();
  const signal = signalOf('Euro and Gold');
  sandbox.copying().changeProfile(signal, { ...signal.profile, name: 'Always Up' });
  sandbox.book.decide(signal.change!.review.id, 'refused', 'No promises!');
  await open();
  await press('Profile Changes Rejected');
  await screen.findByText(/Reason: No promises\. The previous profile remains active/);

  sandbox.faults.set('/api/information_audit/cancel_signal_edit', {
    reply: { code: 422, message: '' },
    times: 1,
  });
  await press('Cancel Modification');
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Failed to cancel modification'));
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Modification canceled'));
  expect([signal.change, signal.profile.name]).toEqual([undefined, 'Euro and Gold']);
  await waitFor(() => expect(screen.queryByText('Profile Changes Rejected')).toBeNull());
});

test('no signal ends while positions are open, or may be', async () => {
  await open();
  sandbox.faults.set(CHECK, { drop: true });
  fireEvent.press(await screen.findByText('Euro and Gold'));
  await press('Cancel Signal');
  await screen.findByText(/^There are still open positions/);
  fireEvent.press(screen.getByRole('checkbox', { name: 'I agree' }));
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
});

test('the lists are searched at the search key, and by nothing once the field is empty', async () => {
  await open();
  fireEvent.press(screen.getByRole('tab', { name: 'Follow List' }));
  await screen.findAllByText(/^Follow ID: /);
  const field = screen.getByLabelText('Search signal name');
  fireEvent.changeText(field, 'unheard of');
  expect(screen.getAllByText(/^Follow ID: /)).not.toHaveLength(0);
  fireEvent(field, 'submitEditing');
  await screen.findByText('No Data');
  fireEvent.changeText(field, '');
  await screen.findAllByText(/^Follow ID: /);
  // A keyboard completed the name.
  fireEvent.changeText(field, 'Euro and Gold ');
  requests.length = 0;
  fireEvent(field, 'submitEditing');
  await waitFor(() => expect(requests).not.toEqual([]));
  await screen.findAllByText(/^Follow ID: /);
});

test('an edit that nobody answers is not sent twice unseen', async () => {
  await open();
  fireEvent.press(await screen.findByText('Euro and Gold'));
  await press('Modify Signal');
  fireEvent.changeText(await screen.findByLabelText('Signal Name'), '');
  await press('Submit for review');
  await screen.findByText('Please enter signal name');

  fireEvent.changeText(screen.getByLabelText('Signal Name'), 'Gold and Euro');
  sandbox.faults.set(EDIT, { drop: true, times: 1 });
  await press('Submit for review');
  await waitFor(() => expect(infos[0]?.content).toMatch(/Look at “My Release” before/));
  expect(route()).toBe('originEditSignal');

  await press('Submit for review');
  await waitFor(() => expect(route()).toBe('originMyRelease'), { timeout: 3000 });
  await screen.findByText('Profile Changes Under Review');
  expect(signalOf('Euro and Gold').change?.profile.name).toBe('Gold and Euro');
});

test('what goes out is what the review let pass, also of a text that it objected to before', async () => {
  await open();
  fireEvent.press(await screen.findByText('Euro and Gold'));
  await press('Modify Signal');
  // The last one stands on the sheet of the review while that is open.
  const write = (label: string, text: string) =>
    fireEvent.changeText(screen.getAllByLabelText(label).at(-1)!, text);
  await screen.findByLabelText('Signal Name');
  write('Signal Name', 'Guaranteed Gold');
  write('Trading Introduction', 'Risk-free');
  await press('Submit for review');
  await press('Edit Manually');
  write('Signal Name', 'Gold Hours');
  write('Trading Introduction', 'Get rich');
  await press('Submit');
  await screen.findByText('grow');
  await press('Submit');
  await waitFor(() => expect(toasts).toHaveLength(1));
  expect(signalOf('Euro and Gold').change?.profile).toMatchObject({
    name: 'Gold Hours',
    desc: 'grow',
  });
});
