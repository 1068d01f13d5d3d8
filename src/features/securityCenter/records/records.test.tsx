import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { setToken } from '@/store/session';
import { openScreens } from '@/testing/openScreens';
import { memberOf, runSandbox, sandbox, toasts } from '@/testing/sandbox';

import DeviceManageScreen from './DeviceManageScreen';
import LogsScreen from './LogsScreen';

runSandbox('perTest');
const member = () => memberOf('newcomer');
const signInOn = (id: string, system: string) =>
  sandbox.broker.signIn(member(), {
    'device-id': id,
    'app-type': 'apk',
    'user-agent': system,
  });

beforeEach(() => act(() => setToken(signInOn('mine', 'Android'))));

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('the device that was pressed is signed out, whatever the list shows by then', async () => {
  const { access_token, refresh_token } = signInOn('tablet', 'iPhone');
  openScreens({ deviceManage: DeviceManageScreen });
  await screen.findByText('iPhone / App');
  press('Exit');

  signInOn('laptop', 'Windows');
  const list = screen.UNSAFE_getByType(FlatList);
  await act(() => list.props.refreshControl.props.onRefresh());
  await screen.findByText('Windows / App', { includeHiddenElements: true });

  press('Confirm');
  await waitFor(() => expect(toasts).toEqual(['Exit Success']));
  expect(sandbox.broker.sessionOf(`Bearer ${access_token}`)).toBeUndefined();
  expect(sandbox.broker.renew(refresh_token)).toBeUndefined();
  await screen.findByRole('button', { name: 'Remove' });
  expect(screen.getAllByRole('button', { name: 'Exit' })).toHaveLength(1);
});

test('a refused change is told of once, and the device can be pressed again', async () => {
  sandbox.broker.signOut(sandbox.broker.devices.signIn(member(), { 'device-id': 'old' }));
  const { arrived, release } = sandbox.faults.hold('/api/member/remove_my_device');
  openScreens({ deviceManage: DeviceManageScreen });
  await screen.findByText('Logged Out');
  press('Remove');
  press('Delete');
  await arrived;
  expect(screen.getByRole('button', { name: 'Remove' })).toBeDisabled();

  sandbox.broker.devices.forget(member(), sandbox.broker.devices.find(member(), 'old')!);
  await act(async () => release());
  await waitFor(() => expect(toasts.at(-1)).toBe('Remove Failed'));
  expect(screen.getByRole('button', { name: 'Remove' })).toBeEnabled();
});

test('a change whose answer was lost is no failure: the list tells what has become of it', async () => {
  const tablet = sandbox.broker.devices.signIn(member(), { 'device-id': 'tablet' });
  openScreens({ deviceManage: DeviceManageScreen });
  await screen.findByRole('button', { name: 'Exit' });
  const before = async () => sandbox.broker.signOut(tablet);
  sandbox.faults.set('/api/member/logout_my_other_device', { before, drop: true });
  press('Exit');
  press('Confirm');
  await screen.findByText('Logged Out');
  expect(toasts).not.toContain('Exit Failed');
});

test('entries that are alike stay apart, and 1 is a success as number and as text', async () => {
  const entry = { os: 'Android', browser: 'App', login_status: 0, create_time: 1_700_000_000 };
  const list = [entry, entry, { ...entry, login_status: 1 }, { ...entry, login_status: '1' }];
  sandbox.faults.set('/api/member/login_hisotry', { reply: { code: 200, data: { list } } });
  openScreens({ logsTabView: LogsScreen });
  await waitFor(() => expect(screen.getAllByText('Failed')).toHaveLength(2));
  expect(screen.getAllByText('Success')).toHaveLength(2);
});
