import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { TypeMenu } from '@/components/forms/TypeMenu';
import { applyIb } from '@/core/api/ibCustomersApi';
import { containerRef } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import { CustomerCard } from './CustomerCard';
import CustomersScreen from './CustomersScreen';

const ASSIGN = '/api/agent/apply_ib';

runSandbox('perTest');
beforeEach(() => signIn('partner'));

const open = () => openScreens({ CustomerIb: CustomersScreen, customerDetail: null });
const isOffered = (id: number) =>
  screen
    .UNSAFE_getAllByType(CustomerCard)
    .some(({ props }) => props.customer.member_id === id && Boolean(props.action));

test('an answer about one customer leaves the question about another open', async () => {
  const { arrived, release } = sandbox.faults.hold(ASSIGN);
  open();
  await screen.findByText('Noah Keller');
  await press('Assign Agent', 0);
  await press('Confirm');
  await arrived;
  // The first one's rests meanwhile.
  await press('Assign Agent', 1);
  screen.getByRole('button', { name: 'Cancel' });
  release();
  await waitFor(() => expect(toasts).toEqual(['Agent Allocation Successful']));
  await press('Cancel');
  await waitFor(() => expect([isOffered(1001), isOffered(1102)]).toEqual([false, true]));
});

test('who is an agent already is not offered again after a look at another tab, nor refused', async () => {
  open();
  await screen.findByText('Noah Keller');
  await press('Assign Agent', 0);
  await press('Confirm');
  await waitFor(() => expect(isOffered(1001)).toBe(false));
  fireEvent.press(screen.getByRole('tab', { name: 'Invitation Management' }));
  fireEvent.press(screen.getByRole('tab', { name: 'My Customers' }));
  await screen.findByText('Noah Keller');
  expect(isOffered(1001)).toBe(false);

  // Somebody else was quicker.
  await applyIb({ member_id: 1102, user_type: 'agent' });
  await press('Assign Agent', 0);
  await press('Confirm');
  await waitFor(() => expect(isOffered(1102)).toBe(false));
  expect(new Set(toasts)).toEqual(new Set(['Agent Allocation Successful']));
});

test('a refusal leaves the customer as they are', async () => {
  open();
  await screen.findByText('Noah Keller');
  sandbox.faults.set(ASSIGN, { reply: { code: 400, message: '' }, times: 1 });
  await press('Assign Agent', 0);
  await press('Confirm');
  await waitFor(() => expect(toasts).toEqual(['Agent Allocation Failed']));
  expect(isOffered(1001)).toBe(true);
});

test('another kind of search keeps what was typed, and looks for it at the search key', async () => {
  open();
  await screen.findByText('Noah Keller');
  const search = () => screen.getByRole('searchbox');
  fireEvent.changeText(search(), 'mia');
  act(() => screen.UNSAFE_getByType(TypeMenu).props.onChoose('customerName'));
  expect(search()).toHaveDisplayValue('mia');
  expect(screen.getByText('Noah Keller')).toBeOnTheScreen();
  fireEvent(search(), 'submitEditing');
  await waitFor(() => expect(screen.queryByText('Noah Keller')).toBeNull());
});

test('figures that are not known read neither 0 nor as before', async () => {
  sandbox.faults.set('/api/agent/my_members_static', { drop: true });
  open();
  await screen.findByText('Noah Keller');
  await waitFor(() => expect(screen.getAllByText('--')).toHaveLength(4));
});

test('a new try brings the figures as well as the rows', async () => {
  sandbox.faults.set('/api/agent/my_members_static', { drop: true, times: 1 });
  sandbox.faults.set('/api/agent/my_members_all', { drop: true, times: 1 });
  open();
  await press('Retry');
  await screen.findByText('Noah Keller');
  await waitFor(() => expect(screen.queryAllByText('--')).toHaveLength(0));
});

test('a file that is under way already leaves the filter open', async () => {
  sandbox.faults.set('/api/agent/export_my_members_all', {
    reply: { code: 200, data: { duplicate: true } },
  });
  open();
  await press('Filter');
  await press('Export');
  await waitFor(() =>
    expect(toasts).toEqual(['Duplicate submission. The task is already processing']),
  );
  screen.getByText('KYC');
});

test('the levels lead from a customer to those below, and to their details', async () => {
  open();
  await screen.findByText('Mia Santos');
  fireEvent.press(screen.getAllByText('L1 Belonging Level')[1]!);
  fireEvent.press(await screen.findByText('Subordinate Customer(7)'));
  const [below] = await screen.findAllByText(/^L2-/);
  const nickname = below!.props.children.join('').slice('L2-'.length);
  fireEvent.press(below!);
  await waitFor(() =>
    expect(containerRef.getCurrentRoute()).toMatchObject({
      name: 'customerDetail',
      params: { nickname },
    }),
  );
});
