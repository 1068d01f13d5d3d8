import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { getSafetyGuaranteeTipInfo } from '@/core/api/accountApi';
import { getCurrentRouteName } from '@/core/navigation/navigationRef';
import type { SafetyTipInfo } from '@/core/trading/types';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { clearToken, setLoginInfo } from '@/store/slice/AuthSlice';
import { TestRoot } from '@/testing/TestRoot';

import { GlobalSecurityAlert } from './GlobalSecurityAlert';
import { SECURITY_ALERT_SNOOZE_STORAGE_KEY, getLocalDateYmd } from './snooze';
import { useGlobalSecurityAlert } from './useGlobalSecurityAlert';

jest.mock('@/core/api/accountApi');
jest.mock('@/core/navigation/navigationRef', () => ({
  ...jest.requireActual('@/core/navigation/navigationRef'),
  getCurrentRouteName: jest.fn(),
}));

const mountUser = () => renderHook(useGlobalSecurityAlert, { wrapper: TestRoot });

const signIn = (id: number) =>
  act(async () => void store.dispatch(setLoginInfo({ token: 'token', userInfo: { id } })));
const signOut = () => act(async () => void store.dispatch(clearToken()));
const answer = (data: SafetyTipInfo) =>
  jest.mocked(getSafetyGuaranteeTipInfo).mockResolvedValue({ code: 200, message: '', data });
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
const isShown = () => screen.queryByText('Security Reminder') !== null;

async function start() {
  const { result } = mountUser();
  render(<GlobalSecurityAlert />, { wrapper: TestRoot });
  await act(() => result.current.refreshSecurityConfig());
  return result;
}

beforeEach(async () => {
  // Midday: the snooze ends with the day.
  jest.useFakeTimers({ now: new Date(2026, 2, 4, 12) });
  jest.clearAllMocks();
  jest.mocked(getCurrentRouteName).mockReturnValue('home');
  answer({ show_tip: true, tip_time: 60 });
  await storage.removeItem(SECURITY_ALERT_SNOOZE_STORAGE_KEY);
  await signIn(1);
});
afterEach(async () => {
  await signOut();
  jest.useRealTimers();
});

test('the reminder comes back after its time until the member puts it off for the day', async () => {
  await storage.setItem(SECURITY_ALERT_SNOOZE_STORAGE_KEY, '["not a map"]');
  await start();
  await pass(59);
  expect(isShown()).toBe(false);
  await pass(1);
  expect(isShown()).toBe(true);

  await press('Remind me later');
  expect(isShown()).toBe(false);
  await pass(60);
  await press("Don't show again today");
  await press('Remind me later');
  await pass(600);
  expect(isShown()).toBe(false);
  const stored = await storage.getItem(SECURITY_ALERT_SNOOZE_STORAGE_KEY);
  expect(JSON.parse(stored ?? '')).toEqual({ 1: getLocalDateYmd() });
});

test('another member starts without the record and the snooze of the last one', async () => {
  const hook = await start();
  await pass(60);
  await press("Don't show again today");
  await press('Remind me later');

  await signOut();
  expect(hook.current.securityConfig.show_tip).toBe(true);
  await signIn(2);
  expect(hook.current.securityConfig.show_tip).toBe(false);
  await act(() => hook.current.refreshSecurityConfig());
  await pass(60);
  expect(isShown()).toBe(true);
});

test('a user of the hook that goes leaves the timer to the others', async () => {
  const other = mountUser();
  await start();
  await pass(30);
  other.unmount();
  await pass(30);
  expect(isShown()).toBe(true);
});

test('a reminder that the login screen refused comes later', async () => {
  await start();
  jest.mocked(getCurrentRouteName).mockReturnValue('login');
  await pass(60);
  expect(isShown()).toBe(false);
  jest.mocked(getCurrentRouteName).mockReturnValue('home');
  await pass(62);
  expect(isShown()).toBe(true);
});

test('users share one request, whose reply reaches no other member', async () => {
  const hook = mountUser().result;
  let reply = (_: Awaited<ReturnType<typeof getSafetyGuaranteeTipInfo>>) => {};
  jest
    .mocked(getSafetyGuaranteeTipInfo)
    .mockReturnValueOnce(new Promise((resolve) => (reply = resolve)));
  await act(async () => {
    void hook.current.refreshSecurityConfig();
    void hook.current.updateSecurityVerificationStatus();
  });
  expect(getSafetyGuaranteeTipInfo).toHaveBeenCalledTimes(1);

  await signOut();
  await signIn(2);
  await act(async () => reply({ code: 200, message: '', data: { show_tip: true } }));
  expect(hook.current.securityConfig.show_tip).toBe(false);
});
