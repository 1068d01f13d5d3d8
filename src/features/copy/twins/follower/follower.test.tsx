import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { standardFollowApi } from '@/core/api/followApi';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import FollowerScreen from '../../standard/FollowerScreen';
import ReplenishmentScreen from '../../standard/ReplenishmentScreen';

import { toReplenishment } from './subscriptions/toSetup';

const CANCEL = '/api/follow/cancel_copy';
const MISSED = '/api/follow/signal_position_list';
const REPLENISH = '/api/follow/fix_order';

const requests: string[] = [];
runSandbox('perTest', (line) => void requests.push(line));
beforeEach(async () => {
  requests.length = 0;
  // Its past takes a while to make.
  sandbox.copying();
  sandbox.book.hold();
  await signIn('trader');
});
const countOf = (path: string) => requests.filter((line) => line.endsWith(path)).length;

test('a copy that is being cancelled stays locked, and its reply closes no other sheet', async () => {
  openScreens({ originMyCopy: FollowerScreen }, { tabIndex: 2 });
  const openCopy = async (name: RegExp) => {
    await press(name);
    return screen.findByRole('button', { name: 'Cancel Copy' });
  };
  const closeSheet = async () => {
    fireEvent(screen.getByLabelText('Subscription Details'), 'accessibilityEscape');
    await waitFor(() => expect(screen.queryByLabelText('Subscription Details')).toBeNull());
  };
  await screen.findByText('Langsam und stetig');
  await openCopy(/Langsam/);
  const cancellation = sandbox.faults.hold(CANCEL);
  await press('Cancel Copy');
  await press('Confirm');
  await cancellation.arrived;
  await closeSheet();
  expect(await openCopy(/Langsam/)).toBeDisabled();

  await closeSheet();
  expect(await openCopy(/Cent by Cent/)).toBeEnabled();
  await act(async () => cancellation.release());
  await waitFor(() => expect(toasts).toContain('Copy cancelled successfully'));
  expect(screen.getByRole('button', { name: 'Cancel Copy' })).toBeEnabled();
  expect(countOf(CANCEL)).toBe(1);
});

test('whoever comes back while some positions are copied can go on to the others', async () => {
  const { data } = await standardFollowApi.getCopies({ page: 1, page_size: 100, status: 1 });
  const copy = data.list.find(({ signal_name }) => signal_name === 'Quiet Majors')!;
  const open = () =>
    openScreens({ originReplenishment: ReplenishmentScreen }, toReplenishment(copy));
  open();
  const offered = await screen.findAllByRole('checkbox');
  const left = offered[0]!.props['aria-label'];
  fireEvent.press(offered[0]!);
  const copying = sandbox.faults.hold(REPLENISH);
  await press('Confirm Replenishment');
  await copying.arrived;
  screen.unmount();

  open();
  await screen.findByLabelText('Loading...');
  copying.release();
  await waitFor(() => expect(toasts).toContain('Replenishment successful'));
  await screen.findByRole('checkbox', { name: left, checked: true });
  expect(screen.getByRole('button', { name: 'Confirm Replenishment' })).not.toBeBusy();
});

test('positions whose copying got no answer are offered again only out of a new list', async () => {
  const { data } = await standardFollowApi.getCopies({ page: 1, page_size: 100, status: 1 });
  const copy = data.list.find(({ signal_name }) => signal_name === 'Quiet Majors')!;
  openScreens({ originReplenishment: ReplenishmentScreen }, toReplenishment(copy));
  await screen.findAllByRole('checkbox', { checked: true });

  sandbox.faults.set(REPLENISH, { drop: true, times: 1 });
  sandbox.faults.set(MISSED, { drop: true });
  await press('Confirm Replenishment');
  await waitFor(() => expect(infos[0]?.content).toMatch(/it may have been done/));
  await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByRole('checkbox')).toBeNull();
  await press('Confirm Replenishment');
  expect(toasts).toContain('Please select orders to replenish');
  expect(countOf(REPLENISH)).toBe(1);

  sandbox.faults.clear(MISSED);
  await press('Retry');
  await screen.findAllByRole('checkbox', { checked: true });
});
