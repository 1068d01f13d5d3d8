import { fireEvent, screen } from '@testing-library/react-native';

import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';
import { readScreen } from '@/testing/screenReader';

import FollowerScreen from '../standard/FollowerScreen';
import PublisherScreen from '../standard/PublisherScreen';

runSandbox('perFile');
beforeAll(() => signIn('newcomer'));

const NAME = 'Even Keel';

const SIGNAL = {
  account: 11,
  all_sub_fee: 12,
  copy_count_ing: 13,
  copy_count: 14,
  real_get_fee: 15,
  get_sub_fee: 16,
  freeze_sub_fee: 17,
  fee: 18,
  season_fee: 19,
  half_year_fee: 20,
  year_fee: 21,
  share1_value: 22,
  share1_amount: 23,
  share2_value: 24,
  share2_amount: 25,
  invite_config: [{ level: 1, value: 26, amount: 27 }],
};

/** What a follower has paid, under the names that two lists share. */
const PAID = {
  copy_id: 12,
  sub_fee: 13,
  real_get_fee: 16,
  share_fee: 17,
  invite_fee: 18,
  return_subscribe_fee: 19,
};

const COPY = {
  FollowNumber: 0.11,
  volume: 12,
  trade_nums: 13,
  profit: 14,
  length_log: ['1', '3', '6', '12'],
  signal_fee: 15,
  signal_season_fee: 16,
  signal_half_year_fee: 17,
  signal_year_fee: 18,
  TargetProfit: 19,
  StopLoss: 20,
};

test.each([
  [
    'a signal',
    'My Release',
    { my_pub_list: SIGNAL },
    [
      'Account ID: 11, Total Subscription Fee (USD), 12, Follow Count, 13/ 14, My Earnings (USD), 15',
      'Distributed Amount (USD), 16USD, Frozen Amount (USD), 17USD',
      '18 USD/Month, 19 USD/Quarter, 20 USD/Half-Year, 21 USD/Year',
      'Level 1, 22% | 23 USD, Level 2, 24% | 25 USD',
      '1 Level, 26.00% | 27 USD',
    ],
  ],
  [
    'a follower',
    'Follow List',
    { my_pub_member_list: { ...PAID, signal_id: 11, get_sub_fee: 14, freeze_sub_fee: 15 } },
    [
      'Signal ID: 11, Follow ID：12, Total Subscription Fee (USD), 13',
      'Distributed Amount (USD), 14, Frozen Amount (USD), 15',
      'My Earnings (USD), 16 USD, Share Earnings, 17 USD, Invite Earnings, 18 USD',
      'Refund Amount, 19 USD',
    ],
  ],
  [
    'a payment',
    'Subscription Profit',
    { my_fee_and_profit: { ...PAID, id: 11, get_subscribe_fee: 14, freeze_subscribe_fee: 15 } },
    [
      'Order Number: 11, Follow ID：12, Total Subscription Fee (USD), 13',
      'Distributed Amount (USD), 14, Frozen Amount (USD), 15',
      'My Earnings (USD), 16 USD, Share Earnings, 17 USD, Invite Earnings, 18 USD',
      'Refund Amount, 19 USD',
    ],
  ],
  [
    'a copy',
    'My Subscription',
    { my_sub_list: COPY },
    [
      '11%, Copy Volume (Lots), 12, Copy Count, 13, Copy Profit(USD), 14',
      '1. 15 USD/month, 2. 16 USD/quarter, 3. 17 USD/half year, 4. 18 USD/year',
      'Amount Take Profit, 19 USD, Amount Stop Loss, 20 USD',
    ],
  ],
])('on the sheet of %s each figure stands under its own label', async (what, tab, lists, texts) => {
  for (const [path, record] of Object.entries(lists)) {
    const list = [{ signal_name: NAME, sign_name: NAME, fee_type: 1, ...record }];
    sandbox.faults.set(`/api/follow/${path}`, { reply: { code: 200, data: { list } } });
  }
  openScreens({ home: what === 'a copy' ? FollowerScreen : PublisherScreen });
  fireEvent.press(await screen.findByRole('tab', { name: tab }));
  fireEvent.press((await screen.findAllByText(NAME))[0]!);
  const told = readScreen().join(', ');
  for (const text of texts) expect(told).toContain(text);
});
