import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import type { VerifiedSheetProps } from '@/shared/security/ChangeSheet';
import {
  buildRememberedLoginAccount,
  getRememberedLoginAccounts,
  upsertRememberedLoginAccount,
} from '@/shared/security/rememberedAccounts';
import { store } from '@/store';
import { press } from '@/testing/press';
import { infos, letPass, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { ChangeFundPassword } from './ChangeFundPassword';
import { ChangePassword } from './ChangePassword';
import { UpdateEmail } from './email/UpdateEmail';
import { ChangePhone } from './phone/ChangePhone';
import { UpdatePhone } from './phone/UpdatePhone';
import { VerifyPhone } from './phone/VerifyPhone';

const onClose = jest.fn();
runSandbox('perFile');
beforeEach(() => onClose.mockClear());

/** Signs a member in and opens a sheet for which they have been verified. */
async function open(Sheet: ComponentType<VerifiedSheetProps>, scene: string, name = 'newcomer') {
  const member = await signIn(name);
  const passage_key = letPass(member, scene);
  render(<Sheet isOpen onClose={onClose} passage_key={passage_key} />, { wrapper: TestRoot });
  return member;
}

const fill = (name: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(name), text);
const fillCode = (code: string) => fill('Verification Code', code);

test('a fund password is what stands in the field, and holds though the reload fails', async () => {
  const member = await open(ChangeFundPassword, 'update_fund_pwd');
  fill('New Fund Password', '111111');
  fill('New Fund Password', '11111');
  await press('Confirm Change');
  await screen.findByText('Please enter 6-digit fund password');
  expect(member.fundPassword).toBeUndefined();

  sandbox.faults.set('/api/member/info', { drop: true });
  fill('New Fund Password', '222222');
  await press('Confirm Change');
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(member.fundPassword).toBe('222222');
  expect(toasts.at(-1)).toBe('Updated successfully');
});

test('a refused fund password stays in its sheet, with the server’s reason', async () => {
  await open(ChangeFundPassword, 'another');
  fill('New Fund Password', '333333');
  await press('Confirm Change');
  await screen.findByText('Please verify first');
  expect(toasts).toEqual([]);
  expect(onClose).not.toHaveBeenCalled();
});

const FUND = {
  Sheet: ChangeFundPassword,
  scene: 'update_fund_pwd',
  path: '/api/member/set_fund_pwd',
  label: 'New Fund Password',
  password: '444444',
};
const LOGIN = {
  Sheet: ChangePassword,
  scene: 'new_update_pwd',
  path: '/api/member/update_pwd',
  label: 'New Login Password',
  password: 'Abcde1',
};
test.each([
  ['first fund password that was saved has succeeded', FUND, 'partner', true],
  ['changed fund password may have been saved', FUND, 'trader', false],
  ['login password may have been saved', LOGIN, 'trader', false],
])('without an answer a %s', async (_, { Sheet, ...change }, name, isKnown) => {
  const member = await open(Sheet, change.scene, name);
  const before = async () => void (member.fundPassword = '444444');
  sandbox.faults.set(change.path, { before, drop: true });
  fill(change.label, change.password);
  await press('Confirm Change');
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(toasts.includes('Updated successfully')).toBe(isKnown);
  expect(infos).toHaveLength(isKnown ? 0 : 1);
});

test('a refused login password shows why; a new one signs out', async () => {
  const member = await open(ChangePassword, 'new_update_pwd');
  fill('New Login Password', 'abcde1');
  expect(screen.getByRole('button', { name: 'Confirm Change' })).toBeDisabled();

  const reply = { code: 1, message: 'You have used this one before' };
  sandbox.faults.set('/api/member/update_pwd', { reply, times: 1 });
  fill('New Login Password', 'Abcde1');
  await press('Confirm Change');
  await screen.findByText(reply.message);
  await press('Confirm Change');
  await waitFor(() => expect(store.getState().auth.isLoggedIn).toBe(false));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(member.password).toBe('Abcde1');
  expect(toasts).toEqual(['Updated successfully']);
});

/** Gives the code that arrives. */
async function askForCode(): Promise<string> {
  const { sent } = sandbox.broker.codes;
  const before = sent.length;
  await press('Send Code');
  await waitFor(() => expect(sent).toHaveLength(before + 1));
  await waitFor(() => expect(toasts).toContain('Sent successfully'));
  return sent[0]!.code;
}

const remember = (accountValue: string, lastLoginAt: number) =>
  upsertRememberedLoginAccount(
    buildRememberedLoginAccount({ loginType: 'email', accountValue, lastLoginAt }),
  );

describe('a new email address', () => {
  test('gets its code only if it can be one, and changes by the code that stands in the field', async () => {
    const member = await open(UpdateEmail, 'update_email');
    await press('Send Code');
    await screen.findByText('Please enter email address');
    fill('New Email', 'nonsense');
    await press('Send Code');
    await screen.findByText('Please enter a valid email address');
    fill('New Email', 'trader@demo.example');
    await press('Send Code');
    await screen.findByText('This address already belongs to an account');

    fill('New Email', ' nora@demo.example');
    const code = await askForCode();
    fillCode(code);
    await press('Confirm');
    await screen.findByText('Please enter a valid email address');
    fill('New Email', 'nora@demo.example');
    fillCode(code.slice(0, 5));
    await press('Confirm');
    await screen.findByText('Please enter verification code');
    expect(member.email).toBe('newcomer@demo.example');

    sandbox.faults.set('/api/member/info', { drop: true });
    fillCode(code);
    await press('Confirm');
    await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
    expect(member).toMatchObject({ email: 'nora@demo.example', month_update_email_cnt: 1 });
    expect(toasts.at(-1)).toBe('Updated successfully');
    expect(await getRememberedLoginAccounts()).toEqual([]);
    expect(sandbox.book.payoutBlockOf(member)).toMatchObject({ reason: 'Change of Email' });
  });

  test('has changed even if nobody heard the server say so, and the next sign-in offers it', async () => {
    await remember('reader@demo.example', 1);
    await remember('other@demo.example', 2);
    const member = await open(UpdateEmail, 'update_email', 'reader');
    fill('New Email', 'rhea@demo.example');
    fillCode('123456');
    await press('Confirm');
    await screen.findByText('Wrong verification code');
    const before = async () => void (member.email = 'rhea@demo.example');
    sandbox.faults.set('/api/member/update_email', { before, drop: true, times: 1 });
    sandbox.faults.set('/api/member/info', { drop: true, times: 1 });
    await press('Confirm');
    await screen.findByText(/network/i);
    // The server takes the code no second time.
    await press('Confirm');
    await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
    expect(store.getState().auth.userInfo?.email).toBe('rhea@demo.example');
    expect(await getRememberedLoginAccounts()).toMatchObject([
      { accountValue: 'other@demo.example' },
      { accountValue: 'rhea@demo.example', lastLoginAt: 1 },
    ]);
  });
});

test('the number on file is confirmed by the code that went there', async () => {
  await open(VerifyPhone, '', 'trader');
  await press('Confirm Bind');
  await screen.findByText('Please enter the correct verification code');
  const code = await askForCode();
  fillCode(code === '000000' ? '000001' : '000000');
  await screen.findByText('Wrong verification code');
  fillCode(code);
  await waitFor(() => expect(screen.getByLabelText('Verification Code')).toBeDisabled());
  await press('Confirm Bind');
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(toasts.at(-1)).toBe('Updated successfully');
});

test.each([
  ['is taken', { reply: { code: 5, message: 'Number in use' } }, ['Number in use']],
  ['has failed once too often', { status: 429, reply: { message: 'Tomorrow' } }, ['Tomorrow']],
  ['is refused silently', { reply: { code: 5 } }, ['Failed to send verification code']],
  ['is asked offline', { drop: true }, ['Network error, please check your network and try again']],
  ['belongs to a restricted account', { reply: { code: -9, message: 'Restricted' } }, []],
])('whoever gets no code hears why, and only once: the number %s', async (_, fault, told) => {
  await open(ChangePhone, '', 'partner');
  fill('Phone Number', '13800000004');
  sandbox.faults.set('/api/member/get_update_phone_code', fault);
  await press('Send Code');
  await screen.findByText('Send Code');
  expect(toasts).toEqual(told);
  expect(infos).toHaveLength(told.length ? 0 : 1);
});

test('an accepted code counts for its own number alone', async () => {
  const member = await open(UpdatePhone, 'update_phone', 'trader');
  await press('Send Code');
  await screen.findByText('Please enter phone number');
  const reply = { code: 20014, data: { sy_get_code_time: 42 } };
  sandbox.faults.set('/api/member/get_update_phone_code', { reply, times: 1 });
  fill('New Phone Number', '13800000000');
  await press('Send Code');
  await screen.findByText('00:42');

  fill('New Phone Number', '13800000001');
  fillCode(await askForCode());
  await waitFor(() => expect(screen.getByLabelText('Verification Code')).toBeDisabled());
  expect(member).toMatchObject({ phone: '+8613800000001', d_code: '+86' });
  fill('New Phone Number', '13800000002');
  await press('Confirm Bind');
  await screen.findByText('Please enter the correct verification code');
  expect(onClose).not.toHaveBeenCalled();
});

test('a first number is bound by the code that stands in the field', async () => {
  const member = await open(ChangePhone, '', 'partner');
  fill('Phone Number', '13800000003');
  const code = await askForCode();
  fillCode(code);
  fillCode(code.slice(0, 5));
  await press('Confirm Bind');
  await screen.findByText('Please enter the correct verification code');
  expect(member.phone).toBeUndefined();
  fillCode(code);
  await press('Confirm Bind');
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(member.phone).toBe('+8613800000003');
});
