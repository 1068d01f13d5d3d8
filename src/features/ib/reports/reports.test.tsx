import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { getMyMembersAll } from '@/core/api/ibCustomersApi';
import {
  getCommissionIbLogListNew,
  getIbCommList,
  getIbReportList,
  type CommissionLog,
} from '@/core/api/ibReportsApi';
import { containerRef } from '@/core/navigation/navigationRef';
import { getReportListTotal } from '@/shared/exports/exportLimits';
import { openScreens } from '@/testing/openScreens';
import { press, pressBack } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import ReportsScreen from './ReportsScreen';

const requests: string[] = [];
runSandbox('perFile', (line) => void requests.push(line));
beforeAll(() => signIn('partner'));

const open = (params?: object) => openScreens({ ReportIb: ReportsScreen }, params);
const pages = () => requests.filter((line) => line.includes('/v2/agent/commission_ib_log'));
const turnTo = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
const sources = () => {
  const rebates = screen.UNSAFE_getAllByType(FlatList)[0]!.props.data as CommissionLog[];
  return [...new Set(rebates.map(({ from_id }) => from_id))];
};

test('the rebates of one customer stay theirs until the broker turns away from them', async () => {
  open({ activeTab: 'ProxyReport' });
  await screen.findByText('Tara Trader');
  const handedOver = { activeTab: 'CommissionDetails', activeFilter: '0', member_id: 1001 };
  act(() => containerRef.dispatch(CommonActions.setParams(handedOver)));
  await waitFor(() => expect(sources()).toEqual([1001]));

  await press('Filter');
  fireEvent.changeText(screen.getAllByRole('searchbox')[0]!, ' ');
  await press('Confirm');
  await waitFor(() => expect(sources()).toEqual([1001]));
  // The same filter once more renews the list.
  const before = pages().length;
  await press('Filter');
  await press('Confirm');
  await waitFor(() => expect(pages()).toHaveLength(before + 1));
  await waitFor(() => expect(sources()).toEqual([1001]));

  turnTo('Rebates Details');
  await waitFor(() => expect(sources().length).toBeGreaterThan(1));
});

test('sums that could not be loaded are no 0, and a filter that was left is forgotten', async () => {
  sandbox.faults.set('/api/agent/commission_ib_list', { drop: true, times: 1 });
  open({ activeTab: 'CommissionReport' });
  await screen.findByText('Retry');
  expect(screen.getAllByText('--')).toHaveLength(3);

  await press('Filter');
  fireEvent.changeText(screen.getByRole('searchbox'), 'nobody');
  await pressBack();
  await press('Filter');
  expect(screen.getByRole('searchbox')).toHaveDisplayValue('');
  await press('Confirm');
  await screen.findByText('Ian Broker');
});

test('a page with more rows than asked for leads on, until the same one comes again', async () => {
  const path = '/api/agent/ib_report';
  const answer = (first: number) => {
    const list = Array.from({ length: 12 }, (_, place) => ({ member_id: first + place }));
    sandbox.faults.set(path, { reply: { code: 200, data: { list } } });
  };
  const list = () => screen.UNSAFE_getAllByType(FlatList)[0]!;
  const reachEnd = () => act(() => list().props.onEndReached());
  answer(1);
  open({ activeTab: 'ProxyReport' });
  await waitFor(() => expect(list().props.data).toHaveLength(12));
  answer(13);
  reachEnd();
  await waitFor(() => expect(list().props.data).toHaveLength(24));
  expect(screen.queryByText('No more data')).toBeNull();
  reachEnd();
  await screen.findByText('No more data');
  expect(list().props.data).toHaveLength(24);
});

test.each([
  ['CommissionReport', '/api/agent/commission_ib_list', { all: { commission_all: '1927.57' } }],
  ['CommissionDetails', '/api/v2/agent/commission_ib_log', { amount: '1927.57' }],
])('the sums of %s stay when a later page brings none', async (activeTab, path, sums) => {
  const answer = (data: object) => sandbox.faults.set(path, { reply: { code: 200, data } });
  answer({ list: Array(10).fill({}), ...sums });
  open({ activeTab });
  await screen.findByText('1,927.57');
  answer({ list: [{}] });
  act(() => screen.UNSAFE_getAllByType(FlatList)[0]!.props.onEndReached());
  await screen.findByText('No more data');
  expect(screen.getByText('1,927.57')).toBeOnTheScreen();
});

const ALL = { page: 1, page_size: 10 };

test.each<[string, () => Promise<unknown>]>([
  ['/api/agent/ib_report', () => getIbReportList({ ...ALL, search_between: 3 })],
  ['/api/agent/commission_ib_list', () => getIbCommList(ALL)],
  ['/api/v2/agent/commission_ib_log', () => getCommissionIbLogListNew({ ...ALL, comm_from: 0 })],
  ['/api/agent/my_members_all', () => getMyMembersAll(ALL)],
])('%s is counted wherever its total stands, and not without one', async (path, load) => {
  const answer = (data: object) => sandbox.faults.set(path, { reply: { code: 200, data } });
  answer({ list: [{}], total_data: { total: 12 } });
  expect(getReportListTotal(await load())).toBe(12);
  answer({ list: [{}] });
  expect(getReportListTotal(await load())).toBeNull();
});
