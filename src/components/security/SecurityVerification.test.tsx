import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';

import { NavigationService } from '@/core/navigation/NavigationService';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, toasts } from '@/testing/sandbox';

import { SecurityVerification, type SecurityVerificationRef } from './SecurityVerification';

const verification = createRef<SecurityVerificationRef>();
const Screen = () => <SecurityVerification ref={verification} />;
const onSuccess = jest.fn();
const onClose = jest.fn();

const EMAIL = { type: 'email_validate' };
const SMS = { type: 'sms_validate' };
const APP = { type: 'app_validate' };

/** Verifies an operation for which the server asks the given steps. */
function show(...steps: object[]) {
  const data = { security_code: 'withdraw', passage_key: 'key', steps };
  sandbox.faults.set('/api/security/begin', { reply: { code: 200, data } });
  act(() => verification.current?.show({ securityCode: 'withdraw', onSuccess, onClose }));
}

runSandbox('perFile');
beforeEach(() => {
  jest.clearAllMocks();
  const data = { strategy: {}, email: 'a@demo.example', phone: '+44 7700', phone_verify: 1 };
  sandbox.faults.set('/api/v2/security/get_risk_param', { reply: { code: 200, data } });
  sandbox.faults.set('/api/security/send_code', { reply: { code: 200 } });
  openScreens({ withdraw: Screen });
});

test('a choice of codes keeps what was typed, until one is accepted', async () => {
  show({ operator: 'OR', conditions: [EMAIL, SMS] });
  const choose = async (from: string, to: string) => {
    fireEvent.press(await screen.findByLabelText(`Security Verification Method: ${from}`));
    fireEvent.press(screen.getByText(to));
  };
  const email = 'Email Verification (a@demo.example)';
  // Marks keep the number in its order, in Arabic too.
  const phone = 'Phone Number (\u200E+44 7700\u200E)';
  await choose(email, phone);
  fireEvent.changeText(screen.getByLabelText('SMS Verification Code'), '123');
  await choose(phone, email);

  const input = screen.getByLabelText('Email Verification Code');
  sandbox.faults.set('/api/security/submit', { drop: true, times: 1 });
  fireEvent.changeText(input, '111111');
  await screen.findByText(/^Network error/);
  const reply = { code: 1, message: 'This code has expired' };
  sandbox.faults.set('/api/security/submit', { reply, times: 1 });
  fireEvent.changeText(input, '222222');
  await screen.findByText(reply.message);
  expect(toasts).not.toContain(reply.message);
  await choose(email, phone);
  expect(screen.getByLabelText('SMS Verification Code').props.value).toBe('123');

  sandbox.faults.set('/api/security/submit', { reply: { code: 200 } });
  fireEvent.changeText(screen.getByLabelText('SMS Verification Code'), '333333');
  await waitFor(() => expect(onClose).toHaveBeenCalledTimes(1));
  expect(onSuccess.mock.calls).toEqual([['key']]);
});

test('what the member lacks leads to the security centre', async () => {
  const goBack = jest.spyOn(NavigationService, 'goBack').mockImplementation();
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation();
  show({ operator: 'AND', conditions: [EMAIL, APP] });
  await screen.findByText(/verification methods first:Authenticator App$/);
  fireEvent.press(screen.getByText('Go to Bind'));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith('securityCenter');
  expect(onSuccess).not.toHaveBeenCalled();
});

test('whoever signs in on a new phone reads what they lack, too', async () => {
  openScreens({ login: Screen });
  show({ operator: 'AND', conditions: [EMAIL, APP] });
  await waitFor(() => expect(toasts).toEqual([expect.stringMatching(/first:Authenticator App$/)]));
});
