import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';

import * as api from '@/core/api/agentDashboardApi';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import DashboardScreen from './DashboardScreen';
import { InviteCustomerSheet } from './invite/InviteCustomerSheet';

const FIGURES = '/api/agent/index_data';

runSandbox('perFile');
beforeAll(() => signIn('partner'));
afterEach(() => jest.restoreAllMocks());

const open = () => openScreens({ PanelIb: DashboardScreen });
const turnTo = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

test('figures that could not be loaded are not taken for 0, and can be asked for again', async () => {
  sandbox.faults.set(FIGURES, { drop: true });
  open();
  turnTo('Fund Statistics');
  await screen.findByText('Retry');
  sandbox.faults.set(FIGURES, {
    reply: {
      code: 200,
      data: { total_deposit: '1250.50', today_surplus: -20, first_deposit_members: 2.5 },
    },
  });
  await press('Retry');
  await screen.findByText('1,250.50');
  // Less money has no arrow.
  screen.getByText('-20');
  screen.getByText('3');
  expect(screen.queryByText('Retry')).toBeNull();
});

test('servers that could not be had are asked for again with the next choice', async () => {
  const asked = jest.spyOn(api, 'getOpenMtServerList').mockRejectedValueOnce(new Error('busy'));
  open();
  turnTo('Trade Volume Statistics');
  for (const [currency, count] of [
    ['US Cent', 2],
    ['USD', 2],
  ] as const) {
    fireEvent.press(await screen.findByRole('tab', { name: currency }));
    await waitFor(() => expect(asked).toHaveBeenCalledTimes(count));
  }
});

test('trades are those of the last month until other days are chosen, and of all time without any', async () => {
  const asked = jest.spyOn(api, 'getIndexData');
  const lastBounds = () => {
    const query = asked.mock.calls.findLast(([{ type }]) => type === 'trade')?.[0];
    return [query?.start_time, query?.end_time];
  };
  const lastMonth = [
    dayjs().subtract(30, 'day').startOf('day').unix(),
    dayjs().endOf('day').unix(),
  ];
  open();
  turnTo('Trade Volume Statistics');
  await waitFor(() => expect(lastBounds()).toEqual(lastMonth));
  await press('Select Date');
  await press('Cancel');
  await waitFor(() => expect(lastBounds()).toEqual([undefined, undefined]));
  turnTo('Fund Statistics');
  turnTo('Trade Volume Statistics');
  await waitFor(() => expect(lastBounds()).toEqual(lastMonth));
});

test('a symbol stays in the legend though nothing is known of its volume', async () => {
  const data = { trade_symbol_volume: { EURUSD: '1,000.5', XAUUSD: null } };
  sandbox.faults.set(FIGURES, { reply: { code: 200, data } });
  open();
  turnTo('Trade Volume Statistics');
  await screen.findByText('XAUUSD');
  screen.getByText('100.00%');
});

test('the chosen group invites until it is gone, and then the first one under its own name', async () => {
  const tag = 'Standard';
  const servers = [
    { exchange_name: 'A', server_id: 1, invite_info: [{ tag, code: 'A1' }] },
    { exchange_name: 'B', server_id: 2, invite_info: [{ tag, code: 'B1' }] },
  ];
  const answer = (invite_list?: typeof servers) =>
    sandbox.faults.set('/api/member/get_invite_url_new', {
      reply: { code: 200, data: { h5_urls: 'https://a.example/?l=en', code: 'OWN', invite_list } },
    });
  const reopen = async () => {
    act(() => screen.UNSAFE_getByType(InviteCustomerSheet).props.onClose());
    await press('Invite');
  };
  answer(servers);
  open();
  await press('Invite');
  await press('A/Standard');
  fireEvent.press(await screen.findByRole('tab', { name: 'B' }));
  fireEvent.press(screen.getByRole('radio', { name: tag }));
  await screen.findByText('Invite Code: B1');

  await reopen();
  await screen.findByText('B/Standard');
  screen.getByText('Invite Code: B1');
  answer(servers.slice(0, 1));
  await reopen();
  await screen.findByText('A/Standard');
  screen.getByText('Invite Code: A1');
  answer();
  await reopen();
  await screen.findByText('Select Customer Group');
  screen.getByText('Invite Code: OWN');
});
