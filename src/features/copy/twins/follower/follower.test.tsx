import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { standardFollowApi } from '@/core/api/followApi';
import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import CopySetupScreen from '../../standard/CopySetupScreen';
import FollowerScreen from '../../standard/FollowerScreen';
import ReplenishmentScreen from '../../standard/ReplenishmentScreen';

import { toReplenishment } from './subscriptions/toSetup';

const COPIES = '/api/follow/my_sub_list';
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

test('the symbols of a copy scroll with their sheet, which would close when they alone are dragged back', async () => {
  openScreens({ originMyCopy: FollowerScreen }, { tabIndex: 2 });
  await press(/Quiet Majors/);
  const sheet = within(await screen.findByLabelText('Subscription Details'));
  expect(sheet.getByText('EURUSD')).toBeOnTheScreen();
  expect(sheet.UNSAFE_getAllByType(ScrollView)).toHaveLength(1);
});

describe('modifying a copy', () => {
  const openedScreen = () => containerRef.getCurrentRoute()?.name;

  /** Opens the list, and gives the copy that the first button in it modifies. */
  async function openList() {
    openScreens({ originMyCopy: FollowerScreen, thisplatform: CopySetupScreen }, { tabIndex: 2 });
    await screen.findAllByRole('button', { name: 'Modify' });
    const { data } = await standardFollowApi.getCopies({ page: 1, page_size: 1, status: 1 });
    const copies = sandbox.copying().copiesOf(memberOf('trader'));
    return copies.find(({ id }) => id === data.list[0]!.copy_id)!;
  }

  /** Presses the button, and holds the answer back. */
  async function pressModify() {
    const look = sandbox.faults.hold(COPIES);
    await press('Modify');
    await look.arrived;
    return look;
  }

  test('begins with what another device has set since the list was loaded', async () => {
    const copy = await openList();
    copy.settings = { ...copy.settings, stop_loss: 512 };
    const look = await pressModify();
    const button = screen.getAllByRole('button', { name: 'Modify' })[0]!;
    expect(button).toBeBusy();
    requests.length = 0;
    fireEvent.press(button);
    await press('Modify', 1);
    await act(async () => look.release());
    await screen.findByRole('button', { name: 'Confirm Edit' });
    expect(await screen.findByDisplayValue('512')).toBeOnTheScreen();
    expect(countOf(COPIES)).toBe(0);
  });

  test('opens no form when the copy has ended, nobody can say, or the member has left', async () => {
    const copy = await openList();
    sandbox.faults.set(COPIES, { drop: true, times: 1 });
    await press('Modify');
    await waitFor(() => expect(toasts.at(-1)).toMatch(/network/));

    const look = await pressModify();
    fireEvent.press(screen.getByRole('tab', { name: 'Copy Log' }));
    await act(async () => look.release());
    fireEvent.press(screen.getByRole('tab', { name: 'My Subscription' }));
    const count = (await screen.findAllByRole('button', { name: 'Modify' })).length;

    sandbox.copying().endCopy(copy);
    await press('Modify');
    await waitFor(() =>
      expect(screen.getAllByRole('button', { name: 'Modify' })).toHaveLength(count - 1),
    );
    expect(openedScreen()).toBe('originMyCopy');
  });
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
