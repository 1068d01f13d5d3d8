/*
 * Tests the sheets for the fund password and the login password against one sandbox that serves
 * the whole file. `beforeAll` connects the client and the toasts to it; `open` then resets what
 * tests share, signs the newcomer in, begins a passage for a scene and renders the sheet with its
 * key. Whether the server accepts the change depends on that scene. Outcomes are read from the
 * sandbox's member, the toasts, the store and `onClose`.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { TestRoot } from '@/components/TestRoot';
import { connectClient, updateBaseURL } from '@/core/http/client';
import { setToastTarget } from '@/core/toast';
import { store } from '@/store';
import { getLogin, setToken } from '@/store/session';

import { startSandbox, type Sandbox } from '../../../sandbox/server';

import { ChangeFundPassword } from './ChangeFundPassword';
import { ChangePassword } from './ChangePassword';

const onClose = jest.fn();
const toasts: string[] = [];
let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
  updateBaseURL(sandbox.url);
  // Messages are collected in place of being shown, and nothing needs removing.
  setToastTarget({ add: ({ message }) => void toasts.push(message), remove() {} });
  connectClient({ getLogin });
});
afterAll(() => sandbox.close());

/** Signs the newcomer in and opens a sheet for which they have been verified. */
async function open(Sheet: typeof ChangePassword, scene: string) {
  jest.clearAllMocks();
  // Emptied in place, because the toast target pushes into this very array.
  toasts.length = 0;
  sandbox.faults.clear();
  const member = sandbox.broker.members.find(({ email }) => email === 'newcomer@demo.example')!;
  await act(async () => setToken(sandbox.broker.signIn(member)));
  // With no steps to go through, the key can be used at once.
  const { key } = sandbox.broker.passages.begin({
    scene,
    member,
    device: { device_id: '' },
    steps: [],
    asksMainDevice: false,
  });
  render(<Sheet isOpen onClose={onClose} passage_key={key} />, { wrapper: TestRoot });
  // This is the sandbox's own record, so a test can read from it what the server has saved.
  return member;
}

const confirm = () => fireEvent.press(screen.getByRole('button', { name: 'Confirm Change' }));

test('a fund password is what stands in the field, and holds though the reload fails', async () => {
  const member = await open(ChangeFundPassword, 'update_fund_pwd');
  const input = screen.getByLabelText('New Fund Password');
  fireEvent.changeText(input, '111111');
  // The field first held six digits and now holds five. Had the earlier value been sent, the
  // password would be set; it must still be undefined.
  fireEvent.changeText(input, '11111');
  confirm();
  await screen.findByText('Please enter 6-digit fund password');
  expect(member.fundPassword).toBeUndefined();

  // The member's reload gets no answer, yet the change itself went through and has to count as a
  // success.
  sandbox.faults.set('/api/member/info', { drop: true });
  fireEvent.changeText(input, '222222');
  // A disabled button would ignore the press.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm Change' })).toBeEnabled());
  confirm();
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(member.fundPassword).toBe('222222');
  expect(toasts.at(-1)).toBe('Updated successfully');
});

test('a refused fund password stays in its sheet, with the server’s reason', async () => {
  // A passage for another scene does not open this change, so the server asks for a verification.
  await open(ChangeFundPassword, 'another');
  fireEvent.changeText(screen.getByLabelText('New Fund Password'), '333333');
  confirm();
  await screen.findByText('Please enter the correct fund password');
  expect(toasts).toEqual(['Please verify first']);
  expect(onClose).not.toHaveBeenCalled();
});

test('a refused login password shows why; a new one signs out', async () => {
  const member = await open(ChangePassword, 'new_update_pwd');
  const input = screen.getByLabelText('New Login Password');
  // Without a capital letter the button stays disabled; 'Abcde1' below is accepted.
  fireEvent.changeText(input, 'abcde1');
  expect(screen.getByRole('button', { name: 'Confirm Change' })).toBeDisabled();

  const reply = { code: 1, message: 'You have used this one before' };
  // Once only: the first confirmation meets this refusal, the second reaches the sandbox itself.
  sandbox.faults.set('/api/member/update_pwd', { reply, times: 1 });
  fireEvent.changeText(input, 'Abcde1');
  confirm();
  await screen.findByText(reply.message);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Confirm Change' })).toBeEnabled());
  confirm();
  // A changed login password ends the session, which the store shows.
  await waitFor(() => expect(store.getState().auth.isLoggedIn).toBe(false));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(member.password).toBe('Abcde1');
  expect(toasts).toEqual(['Updated successfully']);
});
