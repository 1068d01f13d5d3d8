import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { letPass, runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import type { Member } from '../../../../sandbox/broker';
import { authenticatorCode } from '../../../../sandbox/security/authenticators';

import GoogleAuthenticatorNextScreen from './GoogleAuthenticatorNextScreen';
import GoogleAuthenticatorScreen from './GoogleAuthenticatorScreen';

runSandbox('perTest');
let member: Member;

const route = () => navigation.getCurrentRoute()?.name;

beforeEach(async () => {
  member = await signIn('newcomer');
  letPass(member, 'bind_auth');
});

function open() {
  openScreens({
    securityCenter: null,
    googleAuthenticator: GoogleAuthenticatorScreen,
    googleAuthenticatorNext: GoogleAuthenticatorNextScreen,
  });
  act(() => navigation.navigate('googleAuthenticator'));
}

/** Goes on to the second screen, and gives the secret that it shows. */
async function showSecret(): Promise<string> {
  await press('Continue');
  return (await screen.findByText(/^[A-Z2-7]{32}$/)).props.children;
}

const enter = (code: string) =>
  fireEvent.changeText(screen.getByLabelText(/^2\. Enter the 6-digit/), code);

test('a secret that could not be had is asked for again, and its app is bound by a right code', async () => {
  const refusal = { reply: { code: 500, message: 'Out of secrets' } };
  sandbox.faults.set('/api/member/create_goolge_code_info', refusal);
  open();
  await press('Continue');
  await waitFor(() => expect(toasts).toEqual(['Out of secrets']));
  expect(route()).toBe('googleAuthenticator');

  sandbox.faults.clear('/api/member/create_goolge_code_info');
  const secret = await showSecret();
  await press('Confirm Bind');
  await screen.findByText('Please enter the correct verification code');
  enter('12');
  enter(authenticatorCode(secret, 0));
  await screen.findByText('Wrong verification code');
  expect(member.authenticatorSecret).toBeUndefined();

  // Once the code is taken nothing can fail any more.
  sandbox.faults.set('/api/member/info', { drop: true });
  enter(authenticatorCode(secret));
  await waitFor(() => expect(member.authenticatorSecret).toBe(secret));
  await press('Confirm Bind');
  await waitFor(() => expect(toasts.at(-1)).toBe('Bind Success'));
  await waitFor(() => expect(route()).toBe('securityCenter'), { timeout: 3000 });
});

test('an app whose binding went unanswered is bound, and leaves nothing to do on the way back', async () => {
  open();
  const secret = await showSecret();
  sandbox.faults.set('/api/member/info', { drop: true });
  sandbox.faults.set('/api/member/save_goolge_code', {
    drop: true,
    async before() {
      member.authenticatorSecret = secret;
    },
  });
  enter(authenticatorCode(secret));
  const retry = await screen.findByText('Retry');

  // The server takes no second one.
  sandbox.faults.clear();
  fireEvent.press(retry);
  await waitFor(() => expect(screen.getByLabelText(/^2\. Enter/).props.editable).toBe(false));
  act(() => navigation.goBack());
  await waitFor(() => expect(route()).toBe('securityCenter'));
});
