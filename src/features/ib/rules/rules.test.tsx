import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import * as api from '@/core/api/ibRebateRulesApi';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import RebateRulesScreen from './RebateRulesScreen';
import { RebateSheet } from './RebateSheet';

runSandbox('perTest');
beforeEach(() => signIn('partner'));

const RULES = '/api/v2/agent/commission_config';
const SAVE = '/api/v2/agent/set_commission';

const open = (member_id: number | string = 1101) =>
  openScreens({ screen: RebateRulesScreen }, { member_id, nickname: 'Mia' });

/** The first rebates on screen: the broker's, the agent's and what that one gets on top, rule by rule. */
const expectRebates = (...first: string[]) =>
  waitFor(() => {
    const shown = screen.getAllByText(/^\d+(\.\d+)?$/, { includeHiddenElements: true });
    expect(shown.slice(0, first.length).map(({ props }) => String(props.children))).toEqual(first);
  });

const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

test('a rebate that arrives late changes its own rule, and leaves the sheet of another open', async () => {
  open();
  await expectRebates('1.2', '0.72', '0.2', '12', '7.2');
  const saving = sandbox.faults.hold(SAVE);
  await press('Edit');
  await type('Sub Agent - Mia Rebates', '1');
  await press('Submit');
  await saving.arrived;
  act(() => screen.UNSAFE_getByType(RebateSheet).props.onClose());
  await press('Edit', 1);
  await screen.findByDisplayValue('7.2');
  saving.release();
  await expectRebates('1.2', '1', '0.2', '12', '7.2');
  expect(screen.getByDisplayValue('7.2')).toBeOnTheScreen();
  expect(toasts).toEqual(['Edit successful']);
});

test('an agent’s rebates change one after another, also from a screen opened since', async () => {
  open();
  await press('Batch setting');
  const saving = sandbox.faults.hold('/api/v2/agent/set_commission_multi');
  await type('Sub Agent - Mia All regulations Rebates', '50');
  await press('Submit');
  await saving.arrived;
  screen.unmount();
  open();
  await expectRebates('1.2', '0.72');
  await press('Edit');
  await screen.findByDisplayValue('0.72');
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  saving.release();
  await expectRebates('1.2', '0.6');
  await screen.findByDisplayValue('0.6');
});

test('all rebates become whole percent of the broker’s, and 12.5 is not taken for 125', async () => {
  open();
  await press('Batch setting');
  await type('Sub Agent - Mia All regulations Rebates', '12.5');
  await press('Submit');
  await screen.findByText('Please enter a value between 1 and 100');
  expect(screen.getByDisplayValue('12.5')).toBeOnTheScreen();
});

test('a rebate that was refused or lost is not shown as saved', async () => {
  open();
  await press('Edit');
  for (const text of [' ', '1x', '5']) {
    await type('Sub Agent - Mia Rebates', text);
    await press('Submit');
  }
  await waitFor(() => expect(toasts).toContain('Please enter rebates from 0 to 1.2'));
  sandbox.faults.set(SAVE, { drop: true });
  await type('Sub Agent - Mia Rebates', '1');
  await press('Submit');
  await waitFor(() => expect(infos).toHaveLength(1));
  await expectRebates('1.2', '0.72');
});

test('rebates that all have changed are never shown as they were', async () => {
  open();
  await expectRebates('1.2', '0.72');
  await press('Batch setting');
  sandbox.faults.set(RULES, { drop: true, times: 1 });
  await type('Sub Agent - Mia All regulations Rebates', '50');
  await press('Submit');
  // The server is still busy with them when they are asked for again.
  await screen.findByRole('button', { name: 'Retry' });
  sandbox.faults.set(RULES, { reply: { code: 10808, message: 'Busy' }, times: 1 });
  await press('Retry');
  await expectRebates('1.2', '0.6');
});

test('rules are found by their names and by what is traded', async () => {
  open();
  await screen.findByText('Indices (Live 1)');
  const search = screen.getByRole('searchbox');
  const names = () => screen.getAllByText(/\(Live 1\)$/).map(({ props }) => props.children);
  fireEvent.changeText(search, ' gold ');
  fireEvent(search, 'submitEditing');
  await waitFor(() => expect(names()).toEqual(['Gold and silver (Live 1)']));
  act(() => screen.UNSAFE_getByType(KeywordField).props.onChange('trade_type', ''));
  await waitFor(() => expect(names()).toHaveLength(5));
  fireEvent.changeText(search, 'xau');
  fireEvent(search, 'submitEditing');
  await waitFor(() => expect(names()).toEqual(['Gold and silver (Live 1)']));
  fireEvent.changeText(search, 'us500');
  fireEvent.press(screen.getByRole('tab', { name: 'All' }));
  await waitFor(() => expect(names()).toEqual(['Indices (Live 1)']));
});

test('who goes from the empty search to another tab reads of no failure', async () => {
  open();
  await screen.findByText('Indices (Live 1)');
  const { arrived, release } = sandbox.faults.hold(RULES);
  fireEvent.press(screen.getByRole('tab', { name: 'All' }));
  await arrived;
  // Phones tell only now that the field was left.
  await act(async () => void fireEvent(screen.getByRole('searchbox'), 'blur'));
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
  release();
  await screen.findByText('Indices (Live 1)');
});

test('there is nothing to search or to show where no server has a value', async () => {
  const data = [{ label: 'Live' }, { label: 'Live' }, { label: null }];
  sandbox.faults.set('/api/v2/agent/commission_config_server', { reply: { code: 200, data } });
  open();
  await screen.findByText('No Data');
  expect(screen.getAllByRole('tab')).toHaveLength(3);
  expect(screen.queryByRole('searchbox')).toBeNull();
});

test('a member without a number has no rules to ask for', async () => {
  const asked = jest.spyOn(api, 'commissionData');
  open('Mia');
  await press('Retry');
  await waitFor(() => expect(toasts).toEqual(Array(2).fill('member_id is invalid')));
  expect(asked).not.toHaveBeenCalled();
});
