import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import { uuidOf } from '../../../../../sandbox/smartCopying/records';

import PublishScreen from './PublishScreen';
import ReleaseDetailScreen from './ReleaseDetailScreen';
import ReleasesScreen from './ReleasesScreen';

const PUBLISH = '/api/follow1/publish';
const END = '/api/follow1/my_pub_close';

runSandbox('perTest');

const signals = () => sandbox.smartCopying().signals;

async function open() {
  sandbox.book.hold();
  await signIn('trader');
  openScreens({ qelMyRelease: ReleasesScreen, qelRelease: PublishScreen });
  await screen.findByText('Morning Coffee');
}

test('a publication that nobody answers sends the member to their list, which has it', async () => {
  await open();
  const count = signals().length;
  await press('Publish Signal');
  await press('Next');
  const fields = {
    'Signal Name': 'Tea Time',
    'Trading Introduction': 'Gold at five.',
    'Minimum Deposit': '5000',
    'Performance Fee': '10',
  };
  for (const [label, text] of Object.entries(fields)) {
    fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  fireEvent.press(await screen.findByRole('radio', { name: 'day' }));
  await screen.findAllByRole('radio', { name: /\/ 12$/ });

  sandbox.faults.set(PUBLISH, { drop: true, times: 1 });
  await press('Continue');
  await waitFor(() => expect(infos[0]?.content).toMatch(/Look at “My Release” before/));
  expect([signals().length, containerRef.getCurrentRoute()?.name]).toEqual([count, 'qelRelease']);

  await press('Continue');
  await screen.findByText('You have successfully published signal Tea Time');
  await press('View');
  await screen.findByText('Tea Time');
  expect(signals()).toHaveLength(count + 1);
});

test('a signal can be published whatever the keys under which the choices come', async () => {
  const data = { main: { id: 101, name: 'Main' } };
  sandbox.faults.set('/api/follow1/mt_server_list', { reply: { code: 200, data } });
  sandbox.faults.set('/api/v2/follow1/settle_type_list', {
    reply: { code: 200, data: { weeks: null } },
  });
  await open();
  await press('Publish Signal');
  await screen.findByRole('button', { name: 'Main' });
  await press('Next');
  await screen.findByRole('radio', { name: 'week' });
});

test('how often a profile may change is known beside a list that doesn’t tell', async () => {
  const answer = (data: object) =>
    sandbox.faults.set('/api/follow1/my_pub_list', { reply: { code: 200, data } });
  answer({ list: [{ uuid: 'S1', strategy_name: 'Tea' }], config: { qel_edit_rate: '30,5' } });
  await signIn('trader');
  openScreens({ qelMyRelease: ReleasesScreen, qelRelease: PublishScreen });
  await screen.findByText('Tea');
  answer({ list: [] });
  fireEvent.press(screen.getByRole('tab', { name: /^Archived/ }));
  await waitFor(() => expect(screen.queryByText('Tea')).toBeNull());
  await press('Publish Signal');
  await press('Next');
  await screen.findByText(/^Only 5 modification.* within 30 day/);
});

test('what all signals hold stays on screen while a later page doesn’t tell', async () => {
  const answer = (data: object) =>
    sandbox.faults.set('/api/follow1/my_pub_list', { reply: { code: 200, data } });
  const list = Array.from({ length: 10 }, (_, id) => ({ uuid: `S${id}`, strategy_name: 'Tea' }));
  answer({ list, summary: { strategy_equity: '1,500.00', copy_equity: 250 } });
  await signIn('trader');
  openScreens({ qelMyRelease: ReleasesScreen });
  await screen.findByText('1,750.00 USD');
  answer({ list: [], summary: [] });
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  await screen.findByText('No more data');
  screen.getByText('1,750.00 USD');
});

test('what settlements have come to stays on screen while a later page doesn’t tell', async () => {
  const answer = (data: object) =>
    sandbox.faults.set('/api/follow1/strategy_settle_list', { reply: { code: 200, data } });
  // A period can be a number, too.
  const list = Array.from({ length: 10 }, () => ({ settle_period: 202411 }));
  answer({ list, summary: { performace_fee: '77.10' } });
  await signIn('trader');
  const signal = signals().find(({ profile }) => profile.name === 'Morning Coffee')!;
  openScreens({ qelReleaseDetail: ReleaseDetailScreen }, { id: uuidOf(signal) });
  fireEvent.press(await screen.findByRole('tab', { name: 'Settlement Report' }));
  await screen.findByText('77.10');
  expect(screen.getAllByText('202411')).toHaveLength(10);
  answer({ list: [], summary: [] });
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
  await screen.findByText('No more data');
  screen.getByText('77.10');
});

test('a signal does not end while it has positions, however the server says so', async () => {
  sandbox.faults.set('/api/follow1/my_pub_is_position', {
    reply: { code: 200, data: { is_position: [77] } },
  });
  await open();
  await press('More');
  await press('Cancel Signal');
  await screen.findByText(/^There are still open positions/);
  fireEvent.press(screen.getByRole('checkbox', { name: 'I agree' }));
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
});

test('a signal ends though the answer is lost, and stands among those that are over', async () => {
  const own = () => signals().find(({ profile }) => profile.name === 'Morning Coffee')!;
  for (const { TICKET } of sandbox.market.positionsOf(own().account)) {
    sandbox.market.closePosition(own().account, TICKET);
  }
  await open();
  await press('More');
  await press('Cancel Signal');
  await screen.findByText(/^No open positions/);
  fireEvent.press(screen.getByRole('checkbox', { name: 'I agree' }));
  const before = async () => sandbox.smartCopying().archive(own());
  sandbox.faults.set(END, { before, drop: true });
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Archive successful'));
  await waitFor(() => expect(screen.queryByText('Morning Coffee')).toBeNull());
  fireEvent.press(screen.getByRole('tab', { name: /^Archived/ }));
  await screen.findByText('Morning Coffee');
});

test('a signal without a translation offers its name as written all the same', async () => {
  await signIn('trader');
  const signal = signals().find(({ profile }) => profile.name === 'Morning Coffee')!;
  openScreens({ qelReleaseDetail: ReleaseDetailScreen }, { id: uuidOf(signal) });
  await screen.findByText('Morning Coffee');
  await press('Original');
  await press('Translation');
  screen.getByText('Morning Coffee');
});
