import { Platform } from 'react-native';

import { loginOut } from '@/core/api/signInApi';
import { storage } from '@/platform/storage';
import { clearToken, getLogin, refreshToken, setToken } from '@/store/session';
import { infos, memberOf, runSandbox, sandbox, toasts } from '@/testing/sandbox';

import type { Fault } from '../../../sandbox/faults';

import {
  connectClient,
  get,
  post,
  request,
  resetLoginExpiredAlertState,
  tellRefusal,
  type RequestOptions,
} from './client';

const INFO = '/api/member/info';
const BUSY = 'System busy, please try again later';
const onLoginExpired = jest.fn();
let paths: string[];

runSandbox('perFile', (line) => paths.push(line.split(' ')[1] ?? ''));
beforeAll(() => connectClient({ refreshToken, onLoginExpired }));
beforeEach(async () => {
  paths = [];
  onLoginExpired.mockClear();
  resetLoginExpiredAlertState();
  await signIn();
});

/** Without a request, since the tests count these. */
const signIn = (name = 'trader') => setToken(sandbox.broker.signIn(memberOf(name)));

test.each([
  ['ios', 'ios'],
  ['android', 'apk'],
  ['web', 'apk'],
] as const)('on %s the app calls itself %s', async (system, type) => {
  const platform = jest.replaceProperty(Platform, 'OS', system);
  const { config } = await request.post(INFO);
  platform.restore();
  expect(config.headers.get('app-type')).toBe(type);
});

test('one renewal serves every request that finds the login expired', async () => {
  sandbox.broker.expireTokens();
  const replies = await Promise.all([post(INFO), post(INFO), post(INFO)]);
  expect(replies.map(({ code }) => code)).toEqual([200, 200, 200]);
  expect(paths.filter((path) => path.includes('refresh_token'))).toHaveLength(1);
  expect(onLoginExpired).not.toHaveBeenCalled();
});

test('a login that cannot be renewed is told of once, until told to start over', async () => {
  sandbox.broker.expireTokens(true);
  await expect(Promise.allSettled([post(INFO), post(INFO)])).resolves.toMatchObject([
    { status: 'rejected' },
    { status: 'rejected' },
  ]);
  expect(onLoginExpired).toHaveBeenCalledTimes(1);
  await expect(post(INFO)).rejects.toBeDefined();
  expect(onLoginExpired).toHaveBeenCalledTimes(1);
  resetLoginExpiredAlertState();
  await expect(post(INFO)).rejects.toBeDefined();
  expect(onLoginExpired).toHaveBeenCalledTimes(2);

  // A new sign-in starts over too.
  await signIn();
  sandbox.broker.expireTokens(true);
  await expect(post(INFO)).rejects.toBeDefined();
  expect(onLoginExpired).toHaveBeenCalledTimes(3);
});

test.each<[string, Fault, boolean]>([
  ['by any code', { reply: { code: 10001, message: 'Signed in elsewhere' } }, true],
  ['by a status', { status: 403, reply: {} }, true],
  ['not by silence', { drop: true }, false],
  ['not by a busy server', { status: 503, reply: {} }, false],
])('a sign-out alone takes a refused renewal for the end: %s', async (_, fault, isOver) => {
  sandbox.broker.expireTokens();
  sandbox.faults.set('/api/pub/refresh_token', fault);
  await expect(post(INFO)).rejects.toBeDefined();
  expect(onLoginExpired).not.toHaveBeenCalled();
  await expect(loginOut()).rejects.toBeDefined();
  expect(onLoginExpired).toHaveBeenCalledTimes(isOver ? 1 : 0);
});

test('whoever signs out of a phone too full for a renewed login hears that it is over', async () => {
  sandbox.broker.expireTokens();
  jest.spyOn(storage, 'setItems').mockRejectedValueOnce(new Error('full'));
  await expect(loginOut()).rejects.toBeDefined();
  expect(onLoginExpired).toHaveBeenCalledTimes(1);
});

test.each([
  ['reply', INFO],
  ['renewal', '/api/pub/refresh_token'],
])('a request whose %s outlives its member ends without a word', async (_, late) => {
  if (late !== INFO) sandbox.broker.expireTokens();
  const reply = sandbox.faults.hold(late);
  const request = post(INFO);
  await reply.arrived;
  await clearToken();
  if (late === INFO) sandbox.broker.expireTokens();
  await signIn('partner');
  const token = await storage.getItem('access_token');
  reply.release();
  await expect(request).rejects.toMatchObject({ url: INFO });
  expect(paths.filter((path) => path === INFO)).toHaveLength(1);
  expect(onLoginExpired).not.toHaveBeenCalled();
  await expect(storage.getItem('access_token')).resolves.toBe(token);
  await expect(post(INFO)).resolves.toMatchObject({ data: { id: 1002 } });
});

test('a sign-out while renewed tokens are written holds', async () => {
  const { setItems } = storage;
  let signOut = Promise.resolve();
  jest.spyOn(storage, 'setItems').mockImplementationOnce((items) => {
    signOut = clearToken();
    return setItems(items);
  });
  await expect(refreshToken()).resolves.toBeNull();
  await signOut;
  await expect(storage.getItem('access_token')).resolves.toBeNull();
  expect(getLogin()).toBeNull();
});

test('a token that lies there without a login is not sent', async () => {
  const token = (await storage.getItem('access_token')) ?? '';
  await clearToken();
  await storage.setItem('access_token', token);
  await expect(post(INFO)).rejects.toBeDefined();
});

test.each([
  ['its message', { code: 10001, message: 'No funds' }, undefined, ['No funds']],
  ['nothing when the caller says so', { code: 10001, message: 'No funds' }, false, []],
  ['nothing for codes that screens handle', { code: 10096, message: 'Reset' }, undefined, []],
])('a refusal shows %s and rejects with the envelope', async (_, reply, showToast, shown) => {
  sandbox.faults.set(INFO, { reply });
  sandbox.faults.set('/api/pub/get_country', { reply: { code: 1, message: 'Other' } });
  const [refusal] = await Promise.allSettled([
    post(INFO, {}, { showToast }),
    post('/api/pub/get_country'),
  ]);
  expect(refusal).toMatchObject({ status: 'rejected', reason: reply });
  expect(toasts.filter((text) => text !== 'Other')).toEqual(shown);
  expect(toasts).toContain('Other');
});

test.each([
  [
    503,
    { message: 'upstream' },
    'The service is busy right now. Please refresh the page to reload.',
  ],
  [400, { message: 'Bad amount' }, 'Bad amount'],
])('status %i shows its text', async (status, reply, text) => {
  sandbox.faults.set(INFO, { status, reply });
  await expect(get(INFO)).rejects.toMatchObject({ message: text, response: { status } });
  expect(toasts).toEqual([text]);
});

test.each<[string, object, RequestOptions, string[]]>([
  ['a silent code', { code: 403, message: 'Not from here' }, {}, ['Not from here']],
  ['a refusal without a reason', { code: 404, message: '' }, {}, [BUSY]],
  ['nothing of what nobody waits for', { code: 0, message: 'No' }, { isBackground: true }, []],
])('a caller tells of %s, and only once', async (_, reply, options, told) => {
  sandbox.faults.set(INFO, { reply });
  const failure: unknown = await post(INFO, {}, options).catch((reason: unknown) => reason);
  expect(toasts).toEqual([]);
  tellRefusal(failure);
  tellRefusal(failure);
  expect(toasts).toEqual(told);
});

test('nobody hears why the member before them was refused', async () => {
  const { arrived, release } = sandbox.faults.hold(INFO);
  const { before } = sandbox.faults.take(INFO)!;
  sandbox.faults.set(INFO, { before, reply: { code: 403, message: 'No' }, times: 1 });
  const late = post(INFO).catch(tellRefusal);
  await arrived;
  await signIn('partner');
  release();
  await late;
  expect(toasts).toEqual([]);
});

test.each<[string, number, { message?: string }, RequestOptions, string, string[]]>([
  ['its message', 403, { message: 'Not from here' }, {}, 'Not from here', ['Not from here']],
  ['that the system is busy', 404, {}, {}, BUSY, [BUSY]],
  ['of any refusal without a reason', 429, {}, {}, BUSY, [BUSY]],
  ['nothing of what nobody waits for', 403, {}, { isBackground: true }, BUSY, []],
  ['nothing twice', 429, { message: 'Slowly' }, {}, 'Slowly', ['Slowly']],
])('a caller tells %s when a status refuses', async (_, status, reply, options, text, told) => {
  sandbox.faults.set(INFO, { status, reply });
  const failure: unknown = await post(INFO, {}, options).catch((reason: unknown) => reason);
  expect(failure).toMatchObject({ message: text });
  tellRefusal(failure);
  expect(toasts).toEqual(told);
});

test('a time-out and a lost connection are told apart, whatever the caller says', async () => {
  sandbox.faults.set(INFO, { delay: 200 });
  await expect(post(INFO, {}, { timeout: 50, showToast: false })).rejects.toMatchObject({
    message: BUSY,
  });
  sandbox.faults.set(INFO, { drop: true });
  const offline = 'Network error, please check your network and try again';
  await expect(post(INFO)).rejects.toMatchObject({ message: offline });
  expect(toasts).toEqual([BUSY, offline]);
});

test('a restricted account gets the dialog and no toast', async () => {
  const data = { title: 'Restricted', remark: 'Ask support', operation_time: 1700000000 };
  sandbox.faults.set(INFO, { reply: { code: -9, message: 'x', data } });
  await expect(post(INFO)).rejects.toMatchObject({ code: -9 });
  expect(infos).toMatchObject([
    {
      title: 'Restricted',
      content: 'Ask support',
      timer: expect.stringMatching(/^2023-11-1\d \d\d:\d\d:20$/),
    },
  ]);
  expect(toasts).toEqual([]);
});
