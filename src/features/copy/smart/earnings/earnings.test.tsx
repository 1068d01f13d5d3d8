/*
 * Drives the list of earnings and the page of one copy against a sandbox server, and checks what a
 * member sees after failures, incomplete pages and a refused export. The replies are put into
 * sandbox.faults under their path before the step that asks for them. A reply with times: 1 is
 * used up by one request, while one set through answer holds until the same path is set again.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import EarningsDetailScreen from './EarningsDetailScreen';
import EarningsScreen from './EarningsScreen';

const LIST = '/api/follow1/my_share_and_invite_sum';
const SETTLEMENTS = '/api/follow1/my_share_and_invite_list';
const EXPORT = '/api/follow1/export_my_share_and_invite_sum';

runSandbox('perTest');

async function open() {
  await signIn('trader');
  openScreens({ recommend: EarningsScreen, personalDownloadCenter: null });
}

test('lists by status, and does not take a failure for nobody', async () => {
  // The failure is good for one request only, so the press on Retry gets the sandbox's own
  // records.
  sandbox.faults.set(LIST, { reply: { code: 500, message: 'Down' }, times: 1 });
  await open();
  await press('Retry');
  await screen.findByText('Golden Ratio');
  expect(screen.getByText('12')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('tab', { name: 'Stopped' }));
  await screen.findByText('Atlantic');
  expect(screen.queryByText('Golden Ratio')).toBeNull();
});

const answer = (path: string, data: unknown) =>
  sandbox.faults.set(path, { reply: { code: 200, data } });
const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');

test('a page without a list is asked for again', async () => {
  const copies = Array.from({ length: 10 }, (_, id) => ({ id: `C${id}`, copy_id: id }));
  answer(LIST, { list: copies });
  await open();
  await screen.findByText('ID: 9');
  answer(LIST, {});
  reachEnd();
  const retry = await screen.findByRole('button', { name: 'Retry' });
  // This row repeats the id C0 with another copy_id. It has to appear as 77 while number 9 of the
  // first page stays, so the retry adds to what is loaded and does not start over.
  answer(LIST, { list: [{ id: 'C0', copy_id: 77 }] });
  fireEvent.press(retry);
  await screen.findByText('ID: 77');
  screen.getByText('ID: 9');
});

test('what a copy has earned in all stays while later settlements don’t tell', async () => {
  const list = Array.from({ length: 10 }, () => ({ member_share_fee: 1 }));
  const summary = { member_share_fee: '77.10', member_share_rate: 5, member_invite_rate: '0.00' };
  answer(SETTLEMENTS, { list, summary });
  await signIn('trader');
  openScreens({ recommendDetails: EarningsDetailScreen }, { item: { uuid: 'S1', copy_id: 1 } });
  await screen.findByText('77.10');
  // The second page brings an empty array where the first had a summary, and the totals already
  // shown must outlast it.
  answer(SETTLEMENTS, { list: [], summary: [] });
  reachEnd();
  await screen.findByText('No more data');
  screen.getByText('77.10');
  screen.getByText('5%');
  // A rate of nothing is none.
  screen.getByText('--');
});

test('an export over the limits leads from the choice of copies to shorter ranges', async () => {
  const data = { total: 12_000, max_total: 10_000 };
  sandbox.faults.set(EXPORT, { reply: { code: 500, message: 'Too many', data }, times: 1 });
  await open();
  await press('Export Details');
  await press('Confirm Export');
  await screen.findByText('Exceeds 10,000 record limit');
  // The sheet with the choice has to be gone by now, since exceeding the limit closes it through
  // onLimitExceeded.
  await waitFor(() => expect(screen.queryByText('Copy Status')).toBeNull());
  await press('Back');

  // The refusal has been used up, so the same way through the sheet now ends in an accepted
  // export.
  await press('Export Details');
  fireEvent.press(await screen.findByRole('radio', { name: 'Stopped' }));
  await press('Confirm Export');
  await screen.findByText(/^Export.*[Ss]ubmitted/);
});
