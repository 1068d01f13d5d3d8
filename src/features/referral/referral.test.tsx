import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Decimal } from 'decimal.js';
import type { ComponentType } from 'react';
import { FlatList } from 'react-native';

import * as api from '@/core/api/memberReferralApi';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import ClientInfoScreen from './ClientInfoScreen';
import DailyCommissionScreen from './DailyCommissionScreen';
import { InviteCommission } from './InviteCommission';
import MyClientScreen from './MyClientScreen';

/** Trades dozens of times a day. */
const SCALPER = 1101;
const CLIENTS = '/api/member/get_customer_bylevel';

runSandbox('perTest');
beforeEach(() => signIn('partner'));

const open = (screen: ComponentType, params?: object) => openScreens({ screen }, params);
const answer = (path: string, data: unknown) =>
  sandbox.faults.set(path, { reply: { code: 200, data } });
const reachEnd = () => act(() => screen.UNSAFE_getByType(FlatList).props.onEndReached());

describe('the invitation', () => {
  const invite = (invite_list: api.InviteUrlInfo['invite_list']) =>
    answer('/api/member/get_invite_url_new', {
      h5_urls: 'https://a.example/login/register?lang=en',
      code: 'OWN',
      invite_list,
    });
  const link = (code: string) =>
    screen.findByText(`Link: https://a.example/login/register?ref=${code}`, {
      // The sheet may lie over it.
      includeHiddenElements: true,
    });

  test('carries the code of the group that was picked, though another server shares its tag', async () => {
    const tag = 'Standard';
    invite([
      { exchange_name: 'A', server_id: 1, invite_info: [{ tag, code: 'A1' }] },
      { exchange_name: 'B', server_id: 2, invite_info: [{ tag, code: 'B1' }] },
    ]);
    open(InviteCommission);
    await link('A1');
    fireEvent.press(screen.getByText('A/Standard'));
    fireEvent.press(await screen.findByRole('tab', { name: 'B' }));
    expect(screen.getByRole('radio', { name: tag })).not.toBeChecked();
    fireEvent.press(screen.getByRole('radio', { name: tag }));
    await link('B1');

    fireEvent.press(screen.getByText('B/Standard'));
    expect(await screen.findByRole('radio', { name: tag })).toBeChecked();
    expect(screen.getByRole('tab', { name: 'B' })).toBeSelected();
  });

  test("is the member's own until they turn to a server that has groups", async () => {
    invite([
      { exchange_name: 'A', server_id: 1, invite_info: [{ tag: 'Without code', code: '' }] },
      { exchange_name: 'B', server_id: 2, invite_info: [{ tag: 'Raw', code: 'B1' }] },
    ]);
    open(InviteCommission);
    await link('OWN');
    fireEvent.press(screen.getByText('Group Name'));
    fireEvent.press(await screen.findByRole('tab', { name: 'B' }));
    await link('B1');
  });
});

describe('the clients', () => {
  const rows = () => screen.UNSAFE_getByType(FlatList).props.data as { realname: string }[];

  test('a search goes on through the further pages and the other levels', async () => {
    open(MyClientScreen);
    await screen.findByText('Tara Trader');
    const search = screen.getByRole('searchbox');
    fireEvent.changeText(search, 'client11');
    await screen.findByText('31');
    reachEnd();
    await waitFor(() => expect(rows()).toHaveLength(28));
    expect(screen.queryByText('Tara Trader')).toBeNull();

    fireEvent.changeText(search, 'mia ');
    await waitFor(() => expect(rows()).toHaveLength(2));
    fireEvent.press(screen.getByRole('tab', { name: 'Level 2 Clients' }));
    await waitFor(() => expect(rows().map(({ realname }) => realname)).toEqual(['Mia Silva']));
  });

  test('only a reply ends the list', async () => {
    open(MyClientScreen);
    await screen.findByText('Tara Trader');
    sandbox.faults.set(CLIENTS, { drop: true, times: 1 });
    reachEnd();
    fireEvent.press(await screen.findByText('Retry'));
    await waitFor(() => expect(rows()).toHaveLength(28));
    expect(screen.queryByText('No more data')).toBeNull();
    reachEnd();
    await waitFor(() => expect(rows()).toHaveLength(32));
    await screen.findByText('No more data');
  });
});

test('the days of a client are known by their dates, whatever else they have in common', async () => {
  const answerDays = (first: number) =>
    answer('/api/member/day_commission', {
      list: Array.from({ length: 10 }, (_, place) => ({ id: 7, day: (first + place) * 86_400 })),
    });
  answerDays(1);
  open(ClientInfoScreen, { id: SCALPER });
  await screen.findByText('1970/01/02');
  answerDays(11);
  reachEnd();
  await waitFor(() => expect(screen.UNSAFE_getByType(FlatList).props.data).toHaveLength(20));
});

test('a record without a trade behind it says nothing of its side', async () => {
  const list = [{ id: 1, amount: 0.1, commission_time: 1e9, mt_trade: [] }];
  answer('/api/member/day_commission_list', { list, total: 1 });
  open(DailyCommissionScreen, { id: 1001, timer: 1_700_000_000 });
  fireEvent.press(await screen.findByRole('button', { name: /0\.1/ }));
  screen.getByText('Trade Type');
  expect(screen.queryByText('Sell')).toBeNull();
});

test('a full page of records that are all there are ends the day', async () => {
  const list = Array.from({ length: 10 }, (_, id) => ({ id, amount: 0.1, commission_time: 1e9 }));
  answer('/api/member/day_commission_list', { list, total: 10 });
  open(DailyCommissionScreen, { id: 1001, timer: 1_700_000_000 });
  await screen.findByText('No more data');
});

test("trades add up to their day, days to the client, and clients to the partner's total", async () => {
  const sum = (figures: unknown[]) => Decimal.sum(0, ...(figures as number[])).toNumber();
  const all = { page: 1, page_size: 100 };
  const levels = await Promise.all(
    [1, 2, 3].map((level) =>
      api.getCustomerBylevel({ ...all, level, is_true: true, unique_identifier: '' }),
    ),
  );
  const clients = levels.flatMap(({ data }) => data.list);
  const { data: totals } = await api.myCommissionTotal();
  expect(totals.child_total).toBe(clients.length);
  expect(sum(clients.map((client) => client.sale_commission))).toBe(totals.total);

  const client = clients.find(({ id }) => id === SCALPER)!;
  const sub_member_id = client.id;
  const end_time = dayjs().endOf('day').unix();
  const { data: days } = await api.getDayCommission({ ...all, sub_member_id, end_time });
  expect(sum(days.list.map((day) => day.sale_commission))).toBe(client.sale_commission);

  for (const { day, sale_commission } of days.list) {
    const { data: records } = await api.getDayCommissionList({
      ...all,
      sub_member_id,
      commission_start_time: dayjs.unix(day).startOf('day').unix(),
      commission_end_time: dayjs.unix(day).endOf('day').unix(),
    });
    expect(sum(records.list.map(({ amount }) => amount))).toBe(sale_commission);
  }
});
