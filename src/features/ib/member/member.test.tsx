import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import CustomerDetailScreen from './CustomerDetailScreen';
import MemberAssetsScreen from './MemberAssetsScreen';
import ReceivedRebatesScreen from './ReceivedRebatesScreen';
import { getMtServerDisplayName } from './serverName';

runSandbox('perFile');
beforeAll(() => signIn('partner'));

/** Two whom the broker has brought. */
const TARA = { member_id: 1001, nickname: 'Tara' };
const AMARA = { member_id: 1105, nickname: 'Amara' };

test('an answer about one customer changes nothing for the next', async () => {
  openScreens({ customerDetail: CustomerDetailScreen }, AMARA);
  const { arrived, release } = sandbox.faults.hold('/api/agent/apply_ib');
  await press('Assign Agent');
  await press('Confirm');
  await act(() => arrived);
  expect(screen.getByRole('button', { name: 'Assign Agent' })).toBeDisabled();

  act(() => containerRef.setParams(TARA));
  await screen.findByText('Tara Trader');
  await press('Assign Agent');
  release();
  await waitFor(() => expect(toasts).toEqual(['Agent Allocation Successful']));
  // The question about her is still open.
  screen.getByRole('button', { name: 'Confirm' });
  await press('Cancel');
  screen.getByRole('button', { name: 'Assign Agent' });

  act(() => containerRef.setParams(AMARA));
  await screen.findByText('Amara Haddad');
  expect(screen.queryByRole('button', { name: 'Assign Agent' })).toBeNull();
});

test('a customer whom the server has not told of can be asked for again', async () => {
  const refusal = { code: 500, message: 'Not today' };
  sandbox.faults.set('/api/agent/my_members_all', { reply: refusal, times: 1 });
  openScreens({ customerDetail: CustomerDetailScreen }, { member_id: TARA.member_id });
  await press('Retry');
  await screen.findByText('Tara Trader');
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
});

test('a customer of a customer takes their place', async () => {
  openScreens({ customerDetail: CustomerDetailScreen, memberAssets: null }, TARA);
  await press(/View Sub Customers/);
  await screen.findByText(/Priya32/);
  const nobody = { code: 200, data: { list: [] } };
  sandbox.faults.set('/api/agent/my_members', { reply: nobody, times: 1 });
  const pull = () => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh();
  await act(pull);
  expect(screen.queryByText(/Priya32/)).toBeNull();
  await act(pull);
  await press(/Priya32/);
  await screen.findByText('Priya Haddad');
  screen.getByText('IB');
  await press('Member Assets');
  expect(containerRef.getCurrentRoute()).toMatchObject({
    name: 'memberAssets',
    params: { member_id: 1132, realname: 'Priya Haddad', userType: 'agent' },
  });
});

test('assets that could not be loaded are no 0', async () => {
  sandbox.faults.set('/api/agent/get_junior_wallet_report', { drop: true, times: 1 });
  openScreens({ memberAssets: MemberAssetsScreen }, TARA);
  await press('Retry');
  await screen.findByText('Total Member Assets(USD)');
  expect(screen.queryByText('0')).toBeNull();
});

test('a whole address shows for as long as the broker wants to see it', async () => {
  openScreens({ commissionDetails: ReceivedRebatesScreen }, { member_id: 1002 });
  await press(/^Sofia7/);
  const eye = () => screen.findByRole('switch', { name: 'Email' });
  sandbox.faults.set('/api/agent/look_member_info', { drop: true, times: 1 });
  fireEvent.press(await eye());
  fireEvent.press(await eye());
  await screen.findByText('client1107@demo.example');
  fireEvent.press(await eye());
  expect(screen.queryByText('client1107@demo.example')).toBeNull();
});

test.each([
  [{ real_exchange_name: '  ', server_name: ' Live 1 ' }, 'Live 1'],
  [{ name: 0 as unknown as string }, '0'],
  [{}, '--'],
])('the server of %j is called %s', (names, name) => {
  expect(getMtServerDisplayName(names)).toBe(name);
});
