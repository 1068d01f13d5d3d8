import { waitFor } from '@testing-library/react-native';
import { io, type Socket } from 'socket.io-client';
import { WebSocket } from 'ws';

import { persistDeviceId } from '@/core/deviceId';
import { appEvents } from '@/core/events';
import { setToastTarget } from '@/core/toast';
import { memberOf, runSandbox, sandbox } from '@/testing/sandbox';

import type { Member } from '../../../sandbox/broker';
import { store } from '../index';
import { clearToken, setToken } from '../session';

import { deviceAuthEvents, deviceAuthSocket } from './deviceAuthSocket';
import { createVerification } from './verification';
import type { VerificationOptions } from './verificationState';

const RISK = '/api/v2/security/get_risk_param';
const BEGIN = '/api/security/begin';

let member: Member;
let verification: ReturnType<typeof createVerification>;
/** What the caller and the user hear, in order. */
let heard: string[];
let isLoading = false;
let mainDevice: Socket;

const show = (options: Partial<VerificationOptions> = {}) =>
  verification.show({
    securityCode: 'withdraw',
    onSuccess: (key) => heard.push(key ? 'key' : 'no key'),
    onClose: () => heard.push('close'),
    ...options,
  });
const reaches = (view: string) => waitFor(() => expect(verification.getState().view).toBe(view));
const hears = (...what: string[]) => waitFor(() => expect(heard).toEqual(what), { timeout: 5000 });

/** Starts a verification that the main device is asked about, and gives what that device hears. */
async function askMainDevice(options?: Partial<VerificationOptions>) {
  const asked = new Promise<{ passage_key: string }>((resolve) => {
    mainDevice.once('show_auth_tip', resolve);
  });
  show(options);
  await reaches('choice');
  void verification.startMainDeviceApproval();
  await reaches('waiting');
  return asked;
}

Object.assign(globalThis, { WebSocket });
runSandbox('perFile');
beforeAll(async () => {
  setToastTarget({ add: ({ message }) => void heard.push(message), remove() {} });
  appEvents.on('SHOW_LOADING', () => (isLoading = true));
  appEvents.on('HIDE_LOADING', () => (isLoading = false));

  await persistDeviceId('tablet');
  member = memberOf('partner');
  const { access_token } = sandbox.broker.signIn(member, { 'device-id': 'main' });
  mainDevice = io(sandbox.url, { transports: ['websocket'], query: { token: access_token } });
  mainDevice.emit('join_room', {});
});
afterAll(() => {
  deviceAuthSocket.disconnect();
  mainDevice.disconnect();
});

beforeEach(async () => {
  heard = [];
  verification = createVerification();
  await setToken(sandbox.broker.signIn(member, { 'device-id': 'tablet' }));
});
afterEach(() => verification.abandon());

test('codes open the operation that they were asked for', async () => {
  let key: string | undefined;
  show({ onSuccess: (given) => (key = given) });
  await reaches('choice');
  void verification.switchToOtherMethods();
  await reaches('codes');

  await verification.sendCode('email_validate');
  await expect(verification.sendCode('email_validate')).rejects.toMatchObject({ code: 20014 });
  const wrong = verification.submitCode(0, 'email_validate', 'wrong');
  expect(isLoading).toBe(true);
  await expect(wrong).rejects.toMatchObject({ message: 'Wrong verification code' });
  expect(isLoading).toBe(false);
  const [sent] = sandbox.broker.codes.sent;
  await expect(verification.submitCode(0, 'email_validate', sent?.code ?? '')).resolves.toBe(true);
  expect(heard).toEqual(['Sent successfully', 'close']);
  expect(isLoading).toBe(false);
  const request = { headers: { passagekey: key }, member };
  expect(sandbox.broker.passages.redeem(request, 'withdraw', () => 'done')).toBe('done');
});

test.each([
  ['an operation that needs no verification', RISK, { ban_time: 120 }, ['no key', 'close'], 120],
  ['one whose needs are an empty list', RISK, { strategy: [] }, ['no key', 'close'], null],
  ['a policy without steps', BEGIN, { passage_key: 'key' }, ['key', 'close'], null],
])('%s succeeds at once', async (_, path, data, expected, banTime) => {
  sandbox.faults.set(RISK, { reply: { code: 200, data: { strategy: {} } } });
  sandbox.faults.set(path, { reply: { code: 200, data } });
  show();
  await hears(...expected);
  expect(store.getState().auth.banTime).toBe(banTime);
  expect(verification.getState().view).toBe('closed');
});

test('a refusal that the client leaves to its callers is told once', async () => {
  sandbox.faults.set(RISK, { reply: { code: 403, message: 'Not now' } });
  show();
  await hears('Not now');
  expect([verification.getState().view, isLoading]).toEqual(['closed', false]);
});

test('what the member lacks is told, in the words for a sign-in or to be bound now', async () => {
  const conditions = [{ type: 'sms_validate' }, { type: 'app_validate' }];
  const steps = [{ operator: 'AND', conditions }];
  sandbox.faults.set(RISK, { reply: { code: 200, data: { strategy: {} } } });
  sandbox.faults.set(BEGIN, {
    reply: { code: 200, data: { security_code: 'new_device_login', steps } },
  });
  show();
  await waitFor(() =>
    expect(verification.getState().missing).toEqual(['sms_validate', 'app_validate']),
  );
  show({ loginData: { security_code: 'new_device_login' }, onFlow: true });
  await waitFor(() =>
    expect(verification.getState().notice).toEqual({ kind: 'double', isNewDevice: true }),
  );
  expect(heard).toEqual([]);
});

test('the main device lets a sign-in through, and is heard by no later one', async () => {
  await clearToken();
  const signIn = {
    securityCode: 'new_device_login',
    identifierId: member.email,
    loginData: {
      security_code: 'new_device_login',
      main_device_login: 1,
      has_default_device: '1',
      is_default_device: '0',
    },
  };
  const first = await askMainDevice(signIn);
  const second = await askMainDevice({ ...signIn, onSuccess: () => heard.push('second') });
  mainDevice.emit('confirm_auth', first);
  mainDevice.emit('confirm_auth', second);
  await hears('second', 'close');
});

test('a signed-in member hears the main device, even one that answered while the app slept', async () => {
  deviceAuthSocket.init();
  await waitFor(() => expect(deviceAuthSocket.getInstance()?.connected).toBe(true));
  mainDevice.emit('cancel_auth', await askMainDevice());
  await reaches('refused');
  verification.showChoice();
  expect(verification.getState().view).toBe('choice');

  const request = await askMainDevice();
  deviceAuthSocket.disconnect();
  mainDevice.emit('confirm_auth', request);
  await waitFor(() =>
    expect(sandbox.broker.passages.find(request.passage_key)?.isApproved).toBe(true),
  );
  // A phone that wakes up may lose its first question.
  sandbox.faults.set('/api/security/get_security_result', { drop: true, times: 1 });
  deviceAuthSocket.init();
  await hears('key', 'close');
});

test('an approval that comes after the member gave up does nothing', async () => {
  deviceAuthSocket.init();
  await waitFor(() => expect(deviceAuthSocket.getInstance()?.connected).toBe(true));
  const request = await askMainDevice();
  verification.close();
  const told = new Promise((resolve) =>
    deviceAuthEvents.once('notice_confirm_auth', resolve as () => void),
  );
  mainDevice.emit('confirm_auth', request);
  await told;
  await hears('close');
});

test('a main device that cannot be asked is told of, and leaves the choice open', async () => {
  mainDevice.disconnect();
  show();
  await reaches('choice');
  await verification.startMainDeviceApproval();
  sandbox.faults.set(BEGIN, { reply: { code: 403, message: 'Not from here' }, times: 1 });
  await verification.startMainDeviceApproval();
  expect(heard).toEqual(['Your primary device is not online', 'Not from here']);
  expect(verification.getState().view).toBe('choice');
  expect(isLoading).toBe(false);
});
