/*
 * Drives the field through its ref, as a sheet would, with faked replies to the password check.
 * Each test starts with six digits typed in and not yet checked. The tests cover the lock after a
 * success, digits changed during a check, the wording of refusals and the countdown of a locked
 * password.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';

import { runSandbox, sandbox } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { FundPasswordField, type FundPasswordRef } from './FundPasswordField';

const PATH = '/api/pay/check_password';
const ref = createRef<FundPasswordRef>();

runSandbox('perFile');
// `field` is declared further down, which works because this callback runs only once the whole
// module has been read.
beforeEach(() => {
  render(<FundPasswordField ref={ref} title="Password" />, { wrapper: TestRoot });
  fireEvent.changeText(field(), '123456');
});

const field = () => screen.getByLabelText('Password');
/**
 * `act` lets the state changes that follow the reply settle before anything is expected, and
 * passes on what `check` gave.
 */
const check = () => act(async () => ref.current?.check());
/**
 * The code of a locked password; `data` holds the time left, either directly or one level deeper.
 */
const locked = (data: unknown) => ({ code: 10220, message: 'Locked', data });

test('accepted digits are locked until they are cleared', async () => {
  sandbox.faults.set(PATH, { reply: { code: 200 }, times: 1 });
  expect(await check()).toBe('123456');
  expect(field().props.editable).toBe(false);
  act(() => ref.current?.clear());
  expect(field().props).toMatchObject({ editable: true, value: '' });
});

test.each([200, 10219])(
  'code %d says nothing of digits that were changed meanwhile',
  async (code) => {
    // Changes the digits while the check is under way, so the value no longer equals the one that
    // was sent. Neither success nor refusal may then touch the field.
    const before = async () => fireEvent.changeText(field(), '12345');
    sandbox.faults.set(PATH, { before, reply: { code, message: 'Wrong' }, times: 1 });
    expect(await check()).toBeUndefined();
    expect(field().props.editable).toBe(true);
    expect(screen.queryByText('Wrong')).toBeNull();
  },
);

// 125.7 seconds show as 02:05, two minutes and five seconds with the fraction dropped. The time
// may also be a text, and with 0 left the server's message is shown instead of a countdown.
test.each<[string, { code: number; message?: string; data?: unknown } | string, RegExp]>([
  ['a lock', locked({ left_time: 125.7 }), /again after 02:05\.$/],
  ['a lock within', locked({ data: { left_time: '60' } }), /again after 01:00\.$/],
  ['a lock that is over', locked({ left_time: 0 }), /^Locked$/],
  ['a wrong one', { code: 10219, message: 'Wrong' }, /^Wrong$/],
  ['no reason', { code: 10219, message: '' }, /^Password Error$/],
  ['a bare text', 'Try later', /^Try later$/],
  ['a reply in a text', 'Error: {"message":"Wrong"}', /^Wrong$/],
])('%s is told under the digits', async (_, reply, text) => {
  sandbox.faults.set(PATH, { reply: reply as object, times: 1 });
  expect(await check()).toBeUndefined();
  screen.getByText(text);
  // Touching the field again stops the countdown and takes the message away.
  fireEvent(field(), 'focus');
  expect(screen.queryByText(text)).toBeNull();
});

test('the time of a lock runs out', async () => {
  sandbox.faults.set(PATH, { reply: locked({ left_time: 1 }), times: 1 });
  await check();
  screen.getByText(/00:01/);
  // The lock lasts a second, which is as long as `waitFor` waits by default, hence the longer
  // limit.
  await waitFor(() => expect(screen.queryByText(/again after/)).toBeNull(), { timeout: 3000 });
});
