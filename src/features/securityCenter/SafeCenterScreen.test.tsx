import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import type { AppConfig } from '@/core/types';
import { store } from '@/store';
import { setToken } from '@/store/session';
import { setConfig } from '@/store/slice/ConfigSlice';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { infos, memberOf, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import type { Member } from '../../../sandbox/broker';

import SafeCenterScreen from './SafeCenterScreen';

runSandbox('perTest');

async function open(details: Partial<Member> = {}, config: AppConfig = {}, isVerify?: boolean) {
  await signIn(Object.assign(memberOf('trader'), details));
  act(() => void store.dispatch(setConfig(config)));
  openScreens({ securityCenter: SafeCenterScreen }, { isVerify });
}

const row = (name: string) => screen.findByRole('button', { name });
/** Waits until the row offers this. */
const offer = async (name: string, text: string) => within(await row(name)).findByText(text);

test('rows say what can be done, as the server knows the member', async () => {
  await open({ fundPassword: '123456', authenticatorSecret: 'JBSWY3DPEHPK3PXP' });
  await offer('Email', 'Edit');
  await offer('Fund Password', 'Edit');
  await offer('Passkey (Biometrics)', 'Bind');
  // There is nothing to press.
  expect(screen.queryByRole('button', { name: 'Authenticator App' })).toBeNull();
  expect(screen.getByText('Bound')).toBeOnTheScreen();
  await row('Account Management');
});

test('nothing is called missing before the member is known', async () => {
  await act(() => setToken(sandbox.broker.signIn(memberOf('trader'))));
  sandbox.faults.set('/api/member/info', { drop: true });
  openScreens({ securityCenter: SafeCenterScreen }, {});
  const retry = await row('Retry');
  expect(screen.queryByText(/^(Set|Bind)$/)).toBeNull();
  sandbox.faults.clear();
  fireEvent.press(retry);
  await row('Fund Password');
});

test.each([
  { month_update_email_cnt: 3, month_update_email_cnt_limit: 3 },
  { month_update_email_cnt: '0', month_update_email_cnt_limit: undefined },
])('an address stays when the month’s changes are used up: %j', async (allowance) => {
  await open(allowance, { safetyCenterHideManageAccountButton: '1' });
  fireEvent.press(await offer('Email', 'Edit'));
  expect(toasts).toEqual(['The monthly email change limit has been reached. Unable to proceed.']);
  expect(screen.queryByText('Account Management')).toBeNull();
});

test.each<[number, ...(string | RegExp)[]]>([
  [86_400, '1 day，', /withdrawal and transfer will be disabled for/],
  [0, /^Email can only be changed 3 times per month$/],
])('a new address is asked about first, with what it bars: %s', async (ban_time, ...notices) => {
  await open();
  const path = '/api/v2/security/get_risk_param';
  sandbox.faults.set(path, { reply: { code: 403, message: 'Not now' }, times: 1 });
  fireEvent.press(await offer('Email', 'Edit'));
  await waitFor(() => expect(toasts).toEqual(['Not now']));
  expect(screen.queryByText('Continue')).toBeNull();

  // Where nothing is to be verified the form comes at once.
  const reply = { code: 200, data: { ban_time } };
  sandbox.faults.set(path, { reply });
  fireEvent.press(await offer('Email', 'Edit'));
  for (const notice of notices) await screen.findByText(notice);
  fireEvent.press(screen.getByText('Continue'));
  await screen.findByLabelText('New Email');
});

test('a password whose answer is lost late leaves the sheet alone that was opened since', async () => {
  await open();
  sandbox.faults.set('/api/v2/security/get_risk_param', { reply: { code: 200, data: {} } });
  fireEvent.press(await offer('Login Password', 'Edit'));
  fireEvent.changeText(await screen.findByLabelText('New Login Password'), 'Abcde1');
  let lose: (() => void) | undefined;
  const before = () => new Promise<void>((resolve) => (lose = resolve));
  sandbox.faults.set('/api/member/update_pwd', { before, drop: true });
  await press('Confirm Change');
  await waitFor(() => expect(lose).toBeDefined());
  fireEvent(screen.getByLabelText('Change Login Password'), 'accessibilityEscape');
  await waitFor(() => expect(screen.queryByLabelText('New Login Password')).toBeNull());

  fireEvent.press(await offer('Login Password', 'Edit'));
  await screen.findByLabelText('New Login Password');
  lose?.();
  await waitFor(() => expect(infos).toHaveLength(1));
  expect(screen.getByLabelText('New Login Password')).toBeOnTheScreen();
});

test('whoever is sent here to verify their phone can do so at once', async () => {
  await open({}, {}, true);
  await screen.findByText('Current Phone Verification');
});
