import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { FlatList } from 'react-native';

import { applyGroup, getAlletRecordList, getOpenGroupSave } from '@/core/api/ibInvitesApi';
import { watchReturns } from '@/testing/appReturns';
import { openScreens } from '@/testing/openScreens';
import { press, pressBack } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import ApplicationsScreen from './ApplicationsScreen';
import MemberGroupsScreen from './MemberGroupsScreen';
import OpenGroupsScreen from './OpenGroupsScreen';
import { NO_ALLOTMENT, useAllotmentChoices } from './useAllotment';

const requests: string[] = [];
const sent = (path: string) => requests.filter((line) => line.endsWith(path)).length;
runSandbox('perTest', (line) => void requests.push(line));
beforeEach(async () => {
  requests.length = 0;
  await signIn('partner');
});

const open = (screen: ComponentType) => openScreens({ screen });
const refuse = (path: string) =>
  sandbox.faults.set(path, { reply: { code: 500, message: 'Not today' }, times: 1 });

/** Has the next request carried out, and says nothing of it. */
const loseAnswer = (path: string, carryOut: () => Promise<unknown>) =>
  sandbox.faults.set(path, { before: async () => void (await carryOut()), drop: true, times: 1 });

const applications = async () => {
  const all = { page: 1, page_size: 100, keyword: '', start_time: '', end_time: '' } as const;
  const { data } = await act(() => getAlletRecordList(all));
  return data.list!;
};

describe('groups are applied for', () => {
  const APPLY = '/api/agent/apply_group';
  const MEMBERS = /^Select IB Customers/;
  const GROUPS = /^Select Open Groups/;
  const field = (name: string | RegExp) => screen.getByRole('button', { name });
  async function choose(field: RegExp, name: string) {
    await press(field);
    fireEvent.press(await screen.findByRole('checkbox', { name }));
    await press('Confirm');
  }

  test('for members of several searches, all of whom the form shows until it was sent', async () => {
    open(MemberGroupsScreen);
    await press('Add');
    await press('Submit');
    expect(screen.getByText('Please select IB customers')).toBeOnTheScreen();

    await press(MEMBERS);
    for (const [search, name] of [
      ['१११४ ', 'Oscar14'],
      ['1132', 'Priya32'],
    ]) {
      fireEvent.changeText(screen.getByPlaceholderText('Search'), search);
      fireEvent(screen.getByPlaceholderText('Search'), 'blur');
      fireEvent.press(await screen.findByRole('checkbox', { name }));
    }
    await press('Confirm');
    await choose(GROUPS, 'Cent');

    refuse(APPLY);
    await press('Submit');
    await waitFor(() => expect(toasts).toContain('Not today'));
    await pressBack();
    await press('Add');
    for (const name of [/^Select.*Oscar14/, /^Select.*Priya32/]) {
      expect(field(name)).toBeOnTheScreen();
    }
    await press('Submit');
    await waitFor(() => expect(toasts).toContain('Submitted successfully'));
    const [last, first] = await applications();
    expect([last?.name, first?.name].sort()).toEqual(['Oscar14', 'Priya32']);
  });

  test('once, though the form is left and opened again before the answer', async () => {
    open(MemberGroupsScreen);
    await press('Add');
    await choose(MEMBERS, 'Mia1');
    await choose(GROUPS, 'Cent');
    const request = sandbox.faults.hold(APPLY);
    await press('Submit');
    await request.arrived;
    await pressBack();
    await press('Add');
    await choose(MEMBERS, 'Noah2');
    request.release();
    await waitFor(() => expect(toasts).toEqual(['Submitted successfully']));
    await press('Submit');
    expect(screen.getByText('Please select open groups')).toBeOnTheScreen();
    expect(field('Select IB Customers: Noah2')).toBeOnTheScreen();
    expect(sent(APPLY)).toBe(1);
  });

  test('and stand in the list, though the answer was lost', async () => {
    open(ApplicationsScreen);
    await press('Add');
    await choose(MEMBERS, 'Tara Trader');
    await choose(GROUPS, 'Cent');
    loseAnswer(APPLY, () => applyGroup({ member_id: [1001], apply_group: ['101-Cent'] }));
    await press('Submit');
    await waitFor(() => expect(infos).toHaveLength(1));
    await pressBack();
    expect(await screen.findByText('Member ID: 1001')).toBeOnTheScreen();
  });
});

test('customers of a page that has failed can still be chosen', async () => {
  const { result } = renderHook(() => useAllotmentChoices(NO_ALLOTMENT), { wrapper: TestRoot });
  const customers = () => result.current.members;
  await waitFor(() => expect(customers().options).toHaveLength(20));
  refuse('/api/agent/member_item');
  act(() => customers().onLoadMore());
  await waitFor(() => expect(customers().onRetry).toBeDefined());
  act(() => customers().onRetry?.());
  await waitFor(() => expect(customers().options.length).toBeGreaterThan(20));
});

test('a group without a name is left out, and counts in its page all the same', async () => {
  const list = Array.from({ length: 20 }, (_, place) => ({
    tag: place > 0 ? `Group ${place}` : null,
    invent_code: `G${place}`,
  }));
  sandbox.faults.set('/api/agent/group_item', { reply: { code: 200, data: list }, times: 1 });
  const { result } = renderHook(() => useAllotmentChoices(NO_ALLOTMENT), { wrapper: TestRoot });
  await waitFor(() => expect(result.current.groups.options).toHaveLength(19));
  expect(result.current.groups.hasMore).toBe(true);
  act(() => result.current.groups.onSearchChange('p 19'));
  expect(result.current.groups.options).toEqual([{ label: 'Group 19', value: 'G19' }]);
});

test('rows stay when they are renewed without a list', async () => {
  open(MemberGroupsScreen);
  await screen.findByText('Tara Trader');
  sandbox.faults.set('/api/agent/member_group', { reply: { code: 200, data: {} } });
  await act(() => screen.UNSAFE_getByType(FlatList).props.refreshControl.props.onRefresh());
  expect(screen.getByText('Tara Trader')).toBeOnTheScreen();
});

test('a rejected application is made again once, and a refusal changes nothing', async () => {
  const RESET = '/api/agent/apply_group_reset';
  open(ApplicationsScreen);
  await screen.findByText('Priya32');
  await press(/^Priya32/);
  refuse(RESET);
  await press('Reapply');
  await press('Confirm');
  await waitFor(() => expect(toasts).toContain('Not today'));
  expect(await screen.findByText('Rejected')).toBeOnTheScreen();

  const request = sandbox.faults.hold(RESET);
  await press('Reapply');
  await press('Confirm');
  await request.arrived;
  expect(screen.getByRole('button', { name: 'Reapply' })).toBeDisabled();
  // Nor can whoever leaves and comes back make it a second time.
  screen.unmount();
  open(ApplicationsScreen);
  await screen.findByText('Priya32');
  await press(/^Priya32/);
  expect(screen.getByRole('button', { name: 'Reapply' })).toBeDisabled();
  request.release();
  expect(await screen.findByText('Pending review')).toBeOnTheScreen();
  expect(screen.queryByText('Reapply')).toBeNull();
});

describe('the groups of a member', () => {
  const SAVE = '/api/agent/open_group_save';
  const group = (name: string) => screen.findByRole('checkbox', { name });

  test('are changed on that card alone, though the next member’s are open by then', async () => {
    open(OpenGroupsScreen);
    await screen.findByText('Tara Trader');
    await press('Edit', 0);
    fireEvent.press(await group('Raw'));
    const request = sandbox.faults.hold(SAVE);
    await press('Submit(3)');
    await request.arrived;
    await pressBack();
    await press('Edit', 1);
    expect(await group('Raw')).not.toBeChecked();
    request.release();
    await waitFor(() => expect(toasts).toEqual(['Save Successful']));
    expect(await group('Raw')).not.toBeChecked();
    await pressBack();
    await waitFor(() => expect(screen.queryByRole('checkbox')).toBeNull());
    expect(screen.getAllByText('Raw')).toHaveLength(1);
    await press('Edit', 0);
    expect(await group('Raw')).toBeChecked();
  });

  test('wait on a screen opened since for what is on its way, and start from that', async () => {
    open(OpenGroupsScreen);
    await screen.findByText('Tara Trader');
    await press('Edit', 0);
    fireEvent.press(await group('Raw'));
    const request = sandbox.faults.hold(SAVE);
    await press('Submit(3)');
    await request.arrived;
    screen.unmount();
    open(OpenGroupsScreen);
    await screen.findByText('Tara Trader');
    await press('Edit', 0);
    expect(await group('Raw')).not.toBeChecked();
    expect(screen.getByRole('button', { name: 'Submit(2)' })).toBeDisabled();
    request.release();
    await press('Submit(3)');
    await waitFor(() => expect(toasts).toEqual(Array(2).fill('Save Successful')));
  });

  test('stay as they are when nothing is chosen, or the server refuses', async () => {
    open(OpenGroupsScreen);
    await screen.findByText('Tara Trader');
    sandbox.faults.set('/api/agent/open_group_item', { drop: true, times: 1 });
    await press('Edit', 0);
    await press('Retry');
    await press('Remove Live 1/Standard');
    await press('Remove Live 2/Standard');
    await press('Submit');
    expect(toasts).toContain('Please select one invitation group');
    expect(sent(SAVE)).toBe(0);

    fireEvent.press(await group('Raw'));
    refuse(SAVE);
    await press('Submit(1)');
    await waitFor(() => expect(toasts).toContain('Save Failed'));
    expect(await group('Raw')).toBeChecked();
    await pressBack();
    await waitFor(() => expect(screen.queryByRole('checkbox')).toBeNull());
    expect(screen.queryByText('Raw')).toBeNull();
  });

  test('are those that another device has given since the app was last in front', async () => {
    const comeBack = watchReturns();
    open(OpenGroupsScreen);
    await screen.findByText('Tara Trader');
    await getOpenGroupSave({ member_id: 1001, from_invent_code: ['101-Raw'] });
    await comeBack();
    expect(await screen.findByText('Raw')).toBeOnTheScreen();
  });

  test('show what was saved without an answer', async () => {
    open(OpenGroupsScreen);
    await screen.findByText('Tara Trader');
    await press('Edit', 0);
    fireEvent.press(await group('Raw'));
    loseAnswer(SAVE, () => getOpenGroupSave({ member_id: 1001, from_invent_code: ['101-Raw'] }));
    await press('Submit(3)');
    await waitFor(() => expect(infos).toHaveLength(1));
    await pressBack();
    await waitFor(() => expect(screen.queryByRole('checkbox')).toBeNull());
    expect(await screen.findByText('Raw')).toBeOnTheScreen();
  });
});
