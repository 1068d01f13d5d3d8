/*
 * Opens the copy and publisher screens against a sandboxed server and checks what they show when a
 * reply is shaped oddly: an array in place of an object, a missing name or a number in place of
 * text. A reply has to be set before the request it is meant for, so `answer` comes ahead of
 * `openCopies`, `pull` or `reachEnd`. Tests that answer twice check which parts of the first reply
 * survive the second. The last two render nothing and call the API and the text functions
 * directly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { crossFollowApi } from '@/core/api/followApi';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import EarningsDetailScreen from '../standard/EarningsDetailScreen';
import FollowerScreen from '../standard/FollowerScreen';
import PublisherScreen from '../standard/PublisherScreen';
import ReleaseFormScreen from '../standard/ReleaseFormScreen';
import ReplenishmentScreen from '../standard/ReplenishmentScreen';
import SignalsScreen from '../standard/SignalsScreen';

import { CROSS_COPY } from './cross';
import { STANDARD_COPY } from './standard';

runSandbox('perTest');
beforeEach(() => signIn('newcomer'));

/**
 * Answers with status code 200, so the tests exercise odd data inside a successful reply, not
 * failed requests. Calling it again with the same name changes what the next request gets.
 */
const answer = (name: string, data: unknown) =>
  sandbox.faults.set(`/api/follow/${name}`, { reply: { code: 200, data } });
const openCopies = (tabIndex: number) =>
  openScreens({ originMyCopy: FollowerScreen }, { tabIndex });
/**
 * Scrolling has no layout to work with in a test, so the event is fired on the list itself.
 * `UNSAFE_getByType` throws unless exactly one FlatList is mounted.
 */
const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
/**
 * Calls the refresh handler straight from the list's props. Callers await it, because the
 * `getByText` checks that follow do not wait for the new data themselves.
 */
const pull = () =>
  act(() => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());

test('the signals to filter by can be the whole reply, and lack a name', async () => {
  // The data is the bare array, without an object around it, and the first signal has no name.
  // Searching for "gold" must neither fail on that one nor count it, which leaves one radio of the
  // two.
  answer('sub_follow_list', [{ signal_id: 1 }, { signal_id: 2, signal_name: 'Gold Hours' }]);
  openCopies(0);
  await press(/^Signal Name/);
  await screen.findByRole('radio', { name: 'Gold Hours' });
  fireEvent.changeText(screen.getByLabelText('Search Signal'), 'gold');
  expect(screen.getAllByRole('radio')).toHaveLength(1);
});

test('the logs end with any page but a full one, and show orders that lack something', async () => {
  const order = { symbol: 'EURUSD', entry: 'o', open_ticket: 71, close_ticket: '0', volume: '--' };
  // Twelve orders are not the size of a full page, so each log has to say "No more data" without
  // being scrolled.
  ['more_open_list', 'more_trade_list', 'more_fail_list'].forEach((name) =>
    answer(name, { list: Array(12).fill(order) }),
  );
  openCopies(1);
  for (const log of ['Open Log', 'Close Log', 'Fail Log']) {
    fireEvent.press(await screen.findByText(log));
    await screen.findByText('No more data');
    fireEvent.press(screen.getAllByText(/^EURUSD/)[0]!);
    await screen.findByLabelText(`${log} Details`);
    if (log !== 'Close Log') screen.getAllByText('71');
    // A missing field put into a text would read "undefined", and arithmetic on the volume "--"
    // would read "NaN".
    expect(screen.queryByText(/undefined|NaN/)).toBeNull();
    // Closes the details before the next turn of the loop presses another log.
    fireEvent(screen.getByLabelText(`${log} Details`), 'accessibilityEscape');
  }
});

test('the sums of earnings are those that came last', async () => {
  // Ten rows make a full page, so the log has not ended and reaching its end asks for another.
  const list = Array.from({ length: 10 }, () => ({ symbol: 'EURUSD' }));
  answer('more_trade_list', { list, subfee: '1,234.50', proft_really: '77.10' });
  openCopies(3);
  await screen.findByText('-1,234.50 USD');
  // This page brings a new `subfee` but no `proft_really`. The fee therefore moves from 1,234.50
  // to 2,000.00, while 77.10 stays from the first page.
  answer('more_trade_list', { list: [], subfee: '2,000.00' });
  reachEnd();
  await screen.findByText('-2,000.00 USD');
  screen.getByText('77.10 USD');
});

test('whoever gets no sums has copied nothing yet, and what was known of copies stays', async () => {
  answer('my_profit_total', []);
  openCopies(0);
  expect(await screen.findAllByText('0 USD')).toHaveLength(2);
  answer('my_profit_total', { proft_really_sub_fee: '77.10', proft_really: '55.20' });
  await pull();
  screen.getByText('77.10 USD');
  // The same empty array that read as "0 USD" at the start must not wipe out sums that are known
  // by now.
  answer('my_profit_total', []);
  await pull();
  screen.getByText('77.10 USD');
});

test('what a publisher has earned can come as a list, by place', async () => {
  // The sums sit at index 1 of an array here, behind a null that must be skipped without failing.
  answer('my_pub_sum', [null, { total_sub: '1,500.00' }]);
  openScreens({ originMyRelease: PublisherScreen });
  await screen.findByText('1,500.00 USD');
});

test('how often a profile may change is known until the list says otherwise', async () => {
  await signIn('trader');
  // The text holds the days first and the number of changes second: "90,2" becomes 2 modifications
  // within 90 days.
  answer('my_pub_list', { list: [], config: { follow_edit_rate: '90,2' } });
  openScreens({ originMyRelease: PublisherScreen, originReleaseForm: ReleaseFormScreen });
  await screen.findByText('No Data');
  // An empty array as `config` says nothing about the rate, so the form opened next must still
  // show the earlier one.
  answer('my_pub_list', { list: [], config: [] });
  await pull();
  await press('Publish Signal');
  await screen.findByText('Only 2 modification(s) allowed within 90 day(s) from product inception');
});

// The platform number becomes the prefix "MT4"; without one the server name stands alone, with no
// gap or "undefined" before it.
test.each([
  [4, 'MT4 Live 1｜7 – 50 USD'],
  [undefined, 'Live 1｜7 – 50 USD'],
])('the account of a copy on platform %s reads %s', async (mt_type, text) => {
  const mt = { server_name: 'Live 1', loginid: 7, balance: 50, currency: 'USD' };
  answer('signal_position_list', { list: [], mt });
  // A name can be a number, too.
  const params = { copy_id: 1, mt_type, signal_name: 888 };
  openScreens({ originReplenishment: ReplenishmentScreen }, params);
  await screen.findByText(text);
  screen.getByText('888');
});

test('a rate that is written out is one, and the number 0 is none', async () => {
  // The text "0.00" is a rate and reads "0.00%", whereas the number 0 reads "--". A plain numeric
  // comparison would treat both alike.
  const item = { signal_id: 1, copy_id: 1, share_rate: '0.00', invite_rate: 0 };
  answer('my_share_and_invite_list', { list: [] });
  openScreens({ originRecommendDetails: EarningsDetailScreen }, { item });
  await screen.findByText('0.00%');
  screen.getByText('--');
});

test('signals stay when the server has no list for once', async () => {
  const list = Array.from({ length: 10 }, (_, index) => ({ signal_name: `No. ${index}` }));
  answer('index_data', { list });
  openScreens({ originPlatformMore: SignalsScreen });
  await screen.findByText('No. 9');
  // An object without `list` differs from an empty list: the ten signals stay after the refresh,
  // and reaching the end then finishes the list without removing them.
  answer('index_data', {});
  await pull();
  screen.getByText('No. 9');
  reachEnd();
  await screen.findByText('No more data');
  screen.getByText('No. 9');
});

// A status that is null forbids sharing, while one that is absent allows it, so the two must not
// be merged on the way through the API.
test.each([
  [{ status: null }, false],
  [{}, true],
])('a signal across platforms with %j can be shared: %s', async (state, canShare) => {
  const reply = { code: 200, data: { signal_id: 1, ...state } };
  // Set directly, since `answer` only reaches paths under `/api/follow/`.
  sandbox.faults.set('/api/follow2/detail', { reply });
  const { data } = await crossFollowApi.getQelCopyDetail({ signal_id: 1 });
  expect(CROSS_COPY.detail.canShare(data?.status)).toBe(canShare);
});

test('amounts with commas count where a 0 reads otherwise', () => {
  const { copies, releases } = CROSS_COPY;
  // Results are matched by position. The cross texts keep "1,234.50" as it came, while the
  // standard fee is formatted anew and loses its last zero. `paidInAll` returns a number: "1,000"
  // and "0.2" give 1000.2, so the comma has to go before adding.
  expect([
    copies.profitText('1,234.50'),
    copies.profitText(0),
    releases.totalFeeText('1,234.50', true),
    releases.totalFeeText('0.00', true),
    releases.paidInAll({ total_performace_fee: '1,000', freeze_sub_fee: '0.2' }),
    STANDARD_COPY.releases.totalFeeText('1,234.50'),
    STANDARD_COPY.releases.totalFeeText(undefined),
  ]).toEqual(['1,234.50', '0.00', '1,234.50', '-', 1000.2, '1,234.5', '0.00']);
});
