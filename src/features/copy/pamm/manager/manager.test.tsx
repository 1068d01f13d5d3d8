import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { appEvents } from '@/core/events';
import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import EditScreen from './EditScreen';
import ManagerScreen from './ManagerScreen';
import ProductScreen from './ProductScreen';

const DECIDE = '/api/pamm/check_apply_pamm';
const CLOSE = '/api/pamm/close';

const requests: string[] = [];
runSandbox('perTest', (line) => void requests.push(line));

const countOf = (path: string) => requests.filter((line) => line.endsWith(path)).length;
const route = () => containerRef.getCurrentRoute()?.name;

const metals = () =>
  sandbox.pamm().products.find(({ profile }) => profile.name === 'Metals and Majors')!;
/** As the list has them: the newest first. */
const waiting = () =>
  sandbox
    .pamm()
    .applications.filter((one) => one.product === metals() && one.state === 'waiting')
    .sort((a, b) => b.createdAt - a.createdAt);

async function open(tab?: string) {
  sandbox.book.hold();
  requests.length = 0;
  await signIn('trader');
  openScreens({
    releasePamm: ManagerScreen,
    releasePammDetail: ProductScreen,
    editPamm: EditScreen,
    publishPamm: null,
  });
  await screen.findByText('Metals and Majors');
  if (tab) fireEvent.press(screen.getByRole('tab', { name: tab }));
}

const pressFirst = async (name: string, index = 0) =>
  fireEvent.press((await screen.findAllByRole('button', { name }))[index]!);

test('an approval whose answer is lost counts, and is sent once', async () => {
  await open('Review Records');
  const [first] = waiting();
  sandbox.faults.set(DECIDE, {
    before: async () => sandbox.pamm().decide(first!, 'done'),
    drop: true,
  });
  await pressFirst('Approve');
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Reviewed successfully'));
  expect([countOf(DECIDE), infos.length]).toEqual([1, 0]);
  await waitFor(() => expect(screen.queryByText('Investment Review')).toBeNull());
});

test('an application that was decided meanwhile is not asked about any longer', async () => {
  await open('Review Records');
  const [first] = waiting();
  sandbox.faults.set(DECIDE, {
    reply: { code: 422, message: 'Please close some positions first' },
    times: 1,
  });
  await pressFirst('Approve');
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Please close some positions first'));
  // It can be tried again as long as it waits.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm' })).not.toBeBusy());
  sandbox.pamm().decide(first!, 'refused');
  await press('Confirm');
  await waitFor(() => expect(screen.queryByText('Investment Review')).toBeNull());
  expect([toasts.length, first!.state]).toEqual([2, 'refused']);
});

test('a product that was withdrawn is gone, though the answer is lost', async () => {
  await open();
  const { products, withdraw } = sandbox.pamm();
  const rejected = products.find(({ profile }) => profile.name === 'Double Your Money')!;
  sandbox.faults.set('/api/pamm/cancel_signal', {
    before: async () => withdraw(rejected),
    drop: true,
  });
  await press('Rejected');
  await screen.findByText('Signal Introduction');
  // Investors reach products in one way alone.
  expect(screen.queryByText('Signal Type')).toBeNull();
  await press('Cancel Publishing');
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Publishing canceled'));
  await waitFor(() => expect(screen.queryByText('Double Your Money')).toBeNull());
});

test('a late answer leaves the dialog about another application open', async () => {
  await open('Review Records');
  const [first, second] = waiting();
  let answer = () => {};
  const before = () => new Promise<void>((resolve) => (answer = resolve));
  sandbox.faults.set(DECIDE, { before, times: 1 });
  await pressFirst('Approve');
  await press('Confirm');
  await waitFor(() => expect(countOf(DECIDE)).toBe(1));
  await press('Cancel');
  await pressFirst('Reject', 1);
  fireEvent.changeText(await screen.findByLabelText(/rejection reason/), 'Too late');
  answer();
  await waitFor(() => expect(toasts).toContain('Reviewed successfully'));
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Rejected successfully'));
  await waitFor(() => expect(screen.queryByText('Investment Review')).toBeNull());
  expect([first!.state, second!.state, second!.remark]).toEqual(['done', 'refused', 'Too late']);
});

test('a decision stays on its way while its dialog is closed and opened again, and ends that one too', async () => {
  await open('Review Records');
  const { arrived, release } = sandbox.faults.hold(DECIDE);
  await pressFirst('Approve');
  await press('Confirm');
  await arrived;
  await press('Cancel');
  fireEvent.press(screen.getByRole('tab', { name: 'Published' }));
  fireEvent.press(screen.getByRole('tab', { name: 'Review Records' }));
  await pressFirst('Approve');
  const confirm = await screen.findByRole('button', { name: 'Confirm' });
  expect(confirm).toBeBusy();
  fireEvent.press(confirm);
  release();
  await waitFor(() => expect(screen.queryByText('Investment Review')).toBeNull());
  expect([countOf(DECIDE), toasts]).toEqual([1, ['Reviewed successfully']]);
});

test('nobody takes a product for open when no answer tells whether it closed', async () => {
  await open();
  fireEvent.press(await screen.findByText(`Account ID: ${metals().account.loginid}`));
  sandbox.faults.set(CLOSE, { drop: true, times: 1 });
  await press('Close PAMM');
  fireEvent.press(await screen.findByRole('checkbox', { name: 'I agree' }));
  await press('Confirm');
  await waitFor(() => expect(infos[0]?.content).toMatch(/Look at “My Release” before/));
  expect([route(), countOf(CLOSE)]).toEqual(['releasePammDetail', 1]);
});

test('how often a product may be edited stays known while its list cannot be had', async () => {
  await open();
  sandbox.faults.set('/api/pamm/my_pub_list', { drop: true });
  act(() => void appEvents.emit('PammPublish:refresh'));
  await screen.findByRole('button', { name: 'Retry' });
  await press('Publish PAMM');
  await waitFor(() => expect(route()).toBe('publishPamm'));
  expect(containerRef.getCurrentRoute()?.params).toEqual({ pamm_edit_rate: '365,3' });
});

test('totals that could not be loaded do not read 0', async () => {
  sandbox.faults.set('/api/pamm/my_pub_trade_sum', { drop: true, times: 1 });
  await open();
  await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByText(/^0(\.00)? USD$/)).toBeNull();
  await press('Retry');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull());
});
