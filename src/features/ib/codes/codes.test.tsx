import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press, pressBack } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import CreateCodeScreen from './CreateCodeScreen';
import InviteCodesScreen from './InviteCodesScreen';

const requests: string[] = [];
runSandbox('perTest', (line) => requests.push(line));
beforeEach(() => signIn('partner'));

const STATUS = '/api/agent/change_invite_code_status';
const RENAME = '/api/agent/change_my_code';
const CREATE = '/api/agent/create_my_code';

const codes = () => sandbox.broker.invitations.of(memberOf('partner'));
const link = () => screen.getAllByRole('switch', { name: 'Enable Link' })[0]!;
const hidden = () => screen.getByRole('switch', { name: 'Register Hidden Invitation Code' });

test('the switch of a link ends where the server has it, however fast it is pressed', async () => {
  openScreens({ screen: InviteCodesScreen });
  await screen.findByText('S1002');
  const sending = sandbox.faults.hold(STATUS);
  fireEvent.press(link());
  expect(link()).not.toBeChecked();
  await sending.arrived;
  fireEvent.press(link());
  fireEvent.press(link());
  fireEvent.press(link());
  expect(link()).toBeChecked();
  sandbox.faults.set(STATUS, { reply: { code: 500, message: 'Not now' }, times: 1 });
  sending.release();
  await waitFor(() => expect(link()).not.toBeChecked());
  expect(toasts).toContain('Not now');
  expect(codes()[0]).toMatchObject({ code: 'S1002', isEnabled: false });
});

test('a code that gets another name meanwhile has its link switched, and is renamed once', async () => {
  openScreens({ screen: InviteCodesScreen });
  await screen.findByText('S1002');
  const edit = () => screen.getAllByRole('button', { name: 'Edit' });
  const count = edit().length;
  fireEvent.press(edit()[0]!);
  fireEvent.changeText(await screen.findByLabelText('Invitation Code'), 'Ian2026');
  const renaming = sandbox.faults.hold(RENAME);
  await press('Submit');
  await renaming.arrived;
  await pressBack();
  fireEvent.press(link());
  fireEvent.press(edit()[0]!);
  await screen.findByLabelText('Invitation Code');
  renaming.release();
  const field = () => screen.queryByLabelText('Invitation Code');
  await waitFor(() => expect(field()).toBeNull(), { timeout: 4000 });
  expect(edit()).toHaveLength(count - 1);
  await waitFor(() => expect(codes()[0]).toMatchObject({ code: 'Ian2026', isEnabled: false }));
  expect(toasts).toEqual([]);
});

test('codes stay visible at registration when hiding them is refused', async () => {
  openScreens({ screen: InviteCodesScreen });
  await waitFor(() => expect(hidden()).toBeEnabled());
  sandbox.faults.set('/api/agent/share_setting', { reply: { code: 500, message: 'Not now' } });
  fireEvent.press(hidden());
  await waitFor(() => expect(toasts).toContain('Not now'));
  await waitFor(() => expect(hidden()).toBeEnabled());
  expect(hidden()).not.toBeChecked();
  sandbox.faults.clear();
  fireEvent.press(hidden());
  await waitFor(() => expect(hidden()).toBeChecked());
});

test('a new code is made once, for a group of the server and type that are chosen', async () => {
  const choose = async (picker: string, option: string) => {
    await press(picker);
    fireEvent.press(await screen.findByRole('radio', { name: option }));
  };
  openScreens({ inviteManage: null, createInviteCode: CreateCodeScreen });
  act(() => containerRef.navigate('createInviteCode'));
  await choose('Please select a server name', 'Live 1');
  await choose('Please select account type', 'Standard');
  await choose('Please select invite group', 'Islamic');
  await choose('Live 1', 'Live 2');
  fireEvent.changeText(screen.getByLabelText('Invite Code'), 'Ian2026 ');
  await press('Confirm');
  // The other server has no such group.
  await screen.findAllByText('Please select invite group');
  expect(requests.join()).not.toContain(CREATE);

  await choose('Please select invite group', 'VIP');
  const sending = sandbox.faults.hold(CREATE);
  await press('Confirm');
  await sending.arrived;
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  sending.release();
  await waitFor(() => expect(containerRef.getCurrentRoute()?.name).toBe('inviteManage'), {
    timeout: 4000,
  });
  expect(requests.filter((line) => line.includes(CREATE))).toHaveLength(1);
  expect(codes()[0]).toMatchObject({ code: 'Ian2026', group: { server_id: 103, tag: 'VIP' } });
  expect(infos).toEqual([]);
});
