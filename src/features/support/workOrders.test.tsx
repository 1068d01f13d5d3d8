import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import NewWorkOrderScreen from './NewWorkOrderScreen';
import WorkOrderCenterScreen from './WorkOrderCenterScreen';
import WorkOrderDetailScreen from './WorkOrderDetailScreen';

const INDEX = '/api/work_order/index';
const REPLY = '/api/work_order/reply';
const SUBMIT = '/api/work_order/submit';

runSandbox('perTest');
beforeEach(async () => {
  sandbox.book.hold();
  await signIn('trader');
});

const openCenter = () =>
  openScreens({
    workOrderCenter: WorkOrderCenterScreen,
    workOrderDetail: WorkOrderDetailScreen,
    newWorkOrder: NewWorkOrderScreen,
  });

const content = () => screen.getByLabelText('Issue Description');
const write = (text: string) => fireEvent.changeText(content(), text);

test('a reply without an answer is no failure, and a late one leaves the next sheet alone', async () => {
  openCenter();
  await press('Reply');
  write('  ');
  await press('Submit');
  await screen.findByText('Please enter reply content');

  write(' Any news? ');
  sandbox.faults.set(REPLY, { drop: true, times: 1 });
  await press('Submit');
  await waitFor(() => expect(infos).toHaveLength(1));
  sandbox.faults.set(REPLY, { reply: { code: 500, message: 'Busy' }, times: 1 });
  await press('Submit');
  await waitFor(() => expect(toasts.at(-1)).toBe('Reply failed, please try again'));
  expect(content()).toHaveProp('value', ' Any news? ');

  const { arrived, release } = sandbox.faults.hold(REPLY);
  await press('Submit');
  await arrived;
  fireEvent(screen.getByLabelText('Reply Work Order'), 'accessibilityEscape');
  await waitFor(() => expect(screen.queryByLabelText('Reply Work Order')).toBeNull());
  await press('Reply', 1);
  expect(content()).toHaveProp('value', '');
  write('Another question');
  await act(async () => release());
  await waitFor(() => expect(toasts.at(-1)).toBe('Replied successfully'));
  expect(content()).toHaveProp('value', 'Another question');
});

test('the list ends where the server says so, and its counts outlive a reply without them', async () => {
  openCenter();
  await screen.findByRole('tab', { name: 'Processing 12' });
  // Whoever is at the end before the list has counted its rows gets the next page all the same.
  fireEvent.scroll(screen.getAllByText('Issue Description')[0]!, {
    nativeEvent: {
      contentOffset: { x: 0, y: 1900 },
      contentSize: { width: 375, height: 2500 },
      layoutMeasurement: { width: 375, height: 600 },
    },
  });
  await screen.findByText('No more data');
  const orders = Array.from({ length: 10 }, (_, id) => ({ id, content: `Question ${id}` }));
  sandbox.faults.set(INDEX, { reply: { code: 200, data: { list: { list: orders } } } });
  fireEvent.press(screen.getByRole('tab', { name: 'Resolved 25' }));
  await screen.findByText('Question 0');
  screen.getByText('No more data');
  screen.getByRole('tab', { name: 'Processing 12' });

  // Renewed in vain, the list keeps what it had; another tab's is not taken for it.
  sandbox.faults.set(INDEX, { reply: { code: 500, message: 'Busy' } });
  fireEvent.press(screen.getByRole('tab', { name: 'Resolved 25' }));
  await waitFor(() => expect(toasts).toHaveLength(1));
  await screen.findByText('Question 0');
  fireEvent.press(screen.getByRole('tab', { name: 'All 47' }));
  await screen.findByRole('button', { name: 'Retry' });
  expect(screen.queryByText('Question 0')).toBeNull();
});

test('a new work order is filed once, and its form alone goes back when it is in front', async () => {
  openCenter();
  sandbox.faults.set('/api/work_order/config', { drop: true, times: 1 });
  await press('New Work Order');
  await screen.findAllByRole('button', { name: 'Retry' });
  await press('Submit');
  await screen.findByText('Please select urgency');
  await press('Retry');
  await screen.findByRole('button', { name: 'Urgency: Urgent' });
  expect(screen.queryByText('Please select urgency')).toBeNull();
  for (const text of [
    'Please select work order type',
    'Please select account',
    'Please enter issue description',
  ]) {
    await screen.findByText(text);
  }
  await press('Work Order Type: Please select');
  fireEvent.press(await screen.findByText('Trading'));
  await press('Please select an account');
  fireEvent.press(await screen.findByText('8010011'));
  write('Where is my money?');

  const { arrived, release } = sandbox.faults.hold(SUBMIT);
  await press('Submit');
  await arrived;
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
  act(() => navigation.navigate('workOrderDetail', { id: 5001 }));
  await screen.findByText('Work Order Details');
  await act(async () => release());
  await waitFor(() => expect(toasts.at(-1)).toBe('Submitted successfully'));
  expect(navigation.getCurrentRoute()?.name).toBe('workOrderDetail');
  act(() => navigation.goBack());
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('workOrderCenter'));
  await screen.findByText('Where is my money?');
  screen.getByRole('tab', { name: 'All 48' });
});

test('a newcomer asks without an account, once it is sure that they have none', async () => {
  await signIn('newcomer');
  openCenter();
  sandbox.faults.set('/api/work_order/account', { drop: true, times: 1 });
  await press('New Work Order');
  await press('Work Order Type: Please select');
  fireEvent.press(await screen.findByText('Trading'));
  write('How do I deposit?');
  await press('Submit');
  await screen.findByText('Please select account');
  await press('Retry');
  await waitFor(() => expect(screen.queryByText('Please select account')).toBeNull());
  await press('Submit');
  await screen.findByRole('tab', { name: 'All 1' });
  screen.getByText('How do I deposit?');
});

test('the conversation ends with the question, and a resolved one can be taken up again', async () => {
  openScreens({ workOrderDetail: WorkOrderDetailScreen }, { id: 5001 });
  await screen.findByText(
    'My bank transfer left my account two days ago and has not been credited yet.',
  );
  screen.getByText('70001｜Sam Support');
  screen.getByText('5001｜Tara Trader');
  expect(screen.queryByRole('button', { name: 'Reply' })).toBeNull();
  sandbox.faults.set('/api/work_order/reopen_order', {
    reply: { code: 200, data: null },
    times: 1,
  });
  await press('Activate');
  await press('Confirm');
  await waitFor(() => expect(screen.queryByText('Activate Work Order')).toBeNull());
  expect(toasts).toEqual([]);

  await press('Activate');
  await press('Confirm');
  await waitFor(() => expect(toasts.at(-1)).toBe('Activated successfully'));
  await press('Close');
  await press('Submit');
  await screen.findByRole('button', { name: 'Activate' });
  screen.getByText('Satisfaction');
});
