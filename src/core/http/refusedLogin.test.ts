import { loginOut } from '@/core/api/signInApi';
import { storage } from '@/platform/storage';
import { isTokenExpired, refreshToken, setToken } from '@/store/session';
import { memberOf, runSandbox, sandbox, toasts } from '@/testing/sandbox';

import { pause } from '../pause';

import { connectClient, post, resetLoginExpiredAlertState } from './client';

jest.mock('../pause', () => ({ pause: jest.fn(async () => {}) }));

const PATH = '/api/member/login_device';
const INFO = '/api/member/info';
const RENEWAL = '/api/pub/refresh_token';
const REFUSED = { reply: { code: 401, message: 'Please log in again' } };
const onLoginExpired = jest.fn();
let paths: string[] = [];

runSandbox('perFile', (line) => paths.push(line.split(' ')[1] ?? ''));
beforeEach(async () => {
  jest.clearAllMocks();
  connectClient({ refreshToken, isTokenExpired, onLoginExpired });
  resetLoginExpiredAlertState();
  await setToken(sandbox.broker.signIn(memberOf('trader')));
  paths = [];
});

const renewals = () => paths.filter((path) => path === RENEWAL).length;
/** The longest waits are those for the servers to hear of a new login. */
const pauses = () => jest.mocked(pause).mock.calls.filter(([time]) => time === 1000).length;

test.each([
  ['renewals refused', [PATH, RENEWAL]],
  ['renewals granted', [PATH, INFO]],
])('a login that the broker has ended is over after three refusals: %s', async (_, refusing) => {
  for (const path of refusing) sandbox.faults.set(path, REFUSED);
  await Promise.allSettled([post(PATH), post(PATH)]);
  expect(onLoginExpired).toHaveBeenCalledTimes(1);
  expect(pauses()).toBe(2);
  expect(toasts).toEqual([]);
});

test.each<[string, Record<string, number>]>([
  ['a machine that refuses all it is asked', { [PATH]: 2, [RENEWAL]: 2, [INFO]: 1 }],
  ['servers that hear of the new login late', { [PATH]: 2, [INFO]: 2 }],
])('nobody notices %s', async (_, refusals) => {
  for (const [path, times] of Object.entries(refusals)) {
    sandbox.faults.set(path, { ...REFUSED, times });
  }
  await expect(post(PATH)).resolves.toMatchObject({ code: 200 });
  expect(onLoginExpired).not.toHaveBeenCalled();
  expect(toasts).toEqual([]);
});

test.each([
  ['', isTokenExpired],
  [', also if the clock is hours ahead', async () => true],
])('a service that refuses everybody fails alone, after one renewal%s', async (_, runOut) => {
  connectClient({ isTokenExpired: runOut });
  sandbox.faults.set(PATH, REFUSED);
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  for (const minutes of [0, 0, 2, 4]) {
    clock.mockReturnValue(start + minutes * 60_000);
    // Nor does it take a single machine's word for the others'.
    sandbox.faults.set(INFO, { ...REFUSED, times: 1 });
    await expect(post(PATH)).rejects.toMatchObject({ code: 401 });
  }
  expect(toasts).toEqual(Array(4).fill('System busy, please try again later'));
  expect(renewals()).toBe(1);

  // The new token runs out in the end.
  sandbox.faults.clear();
  sandbox.broker.expireTokens();
  clock.mockReturnValue(start + 6 * 60_000);
  await expect(post(INFO)).resolves.toMatchObject({ code: 200 });
  clock.mockRestore();
  expect(renewals()).toBe(2);
  expect(onLoginExpired).not.toHaveBeenCalled();
});

describe('a login that was renewed before', () => {
  const start = Date.now();
  let clock: jest.SpyInstance<number>;
  beforeEach(async () => {
    clock = jest.spyOn(Date, 'now').mockReturnValue(start);
    sandbox.broker.expireTokens();
    await post(PATH);
  });
  afterEach(() => clock.mockRestore());
  const sleep = (hours = 1) => void clock.mockReturnValue(start + hours * 3600_000);

  test('is renewed once it has run out, though the server may still take it elsewhere', async () => {
    sleep(2);
    sandbox.faults.set(PATH, { ...REFUSED, times: 2 });
    await expect(post(PATH)).resolves.toMatchObject({ code: 200 });
    expect(renewals()).toBe(2);
  });

  test('is renewed once for what is refused while the new tokens are being stored', async () => {
    sleep(2);
    sandbox.broker.expireTokens();
    const question = sandbox.faults.hold(INFO, REFUSED);
    const { setItems } = storage;
    let late: Promise<unknown> | undefined;
    jest.spyOn(storage, 'setItems').mockImplementationOnce(async (items) => {
      await storage.setItem('token_expire_time', items.token_expire_time!);
      late = post(PATH);
      await Promise.race([question.arrived, new Promise((end) => setTimeout(end, 100))]);
      await setItems(items);
    });
    await post(PATH);
    question.release();
    await expect(late).resolves.toMatchObject({ code: 200 });
    expect(renewals()).toBe(2);
  });

  test('stays if the server renews it with the same token, which was refused before', async () => {
    sleep();
    const access_token = await storage.getItem('access_token');
    sandbox.faults.set(RENEWAL, { reply: { code: 200, data: { access_token } } });
    for (const path of [PATH, INFO]) sandbox.faults.set(path, { ...REFUSED, times: 2 });
    await expect(post(PATH)).resolves.toMatchObject({ code: 200 });
    expect(onLoginExpired).not.toHaveBeenCalled();
  });

  test('is renewed where the phone has slept since the first refusal', async () => {
    sandbox.broker.expireTokens();
    jest.mocked(pause).mockImplementationOnce(async () => sleep());
    await expect(post(PATH)).resolves.toMatchObject({ code: 200 });
    expect(onLoginExpired).not.toHaveBeenCalled();
  });

  test('is none of the next member’s, whose own is neither asked about nor renewed', async () => {
    sleep();
    sandbox.broker.expireTokens();
    const question = sandbox.faults.hold(INFO, REFUSED);
    const request = post(PATH);
    await question.arrived;
    await setToken(sandbox.broker.signIn(memberOf('partner')));
    question.release();
    await expect(request).rejects.toMatchObject({ url: PATH });
    expect(paths.filter((path) => path === INFO)).toHaveLength(1);
    expect(renewals()).toBe(1);
  });
});

test('whoever signs out while a refusal is doubted waits for nothing', async () => {
  let endPause = () => {};
  const paused = new Promise<void>((resolve) => {
    jest.mocked(pause).mockImplementationOnce(() => {
      resolve();
      return new Promise((end) => (endPause = end));
    });
  });
  sandbox.broker.expireTokens(true);
  const request = post(PATH);
  await paused;
  await expect(loginOut()).rejects.toBeDefined();
  expect(onLoginExpired).toHaveBeenCalledTimes(1);

  await setToken(sandbox.broker.signIn(memberOf('partner')));
  endPause();
  await expect(request).rejects.toMatchObject({ url: PATH });
  expect(onLoginExpired).toHaveBeenCalledTimes(1);
  expect(renewals()).toBe(1);
});
