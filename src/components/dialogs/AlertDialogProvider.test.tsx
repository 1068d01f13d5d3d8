import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { post, request, resetLoginExpiredAlertState } from '@/core/http/client';
import { getCurrentRouteName } from '@/core/navigation/navigationRef';
import { NavigationService } from '@/core/navigation/NavigationService';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { connectStore } from '@/store/connect';
import { clearToken } from '@/store/session';
import { setLoginInfo, setWithdrawBanTime } from '@/store/slice/AuthSlice';
import { TestRoot } from '@/testing/TestRoot';

import { AlertDialogProvider, useGlobalAlertDialog } from './AlertDialogProvider';
import { globalDialogs } from './globalDialogs';

jest.mock('@/core/navigation/NavigationService');
jest.mock('@/core/navigation/navigationRef', () => ({
  ...jest.requireActual('@/core/navigation/navigationRef'),
  getCurrentRouteName: jest.fn(),
}));

const goTo = (route: string) => jest.mocked(getCurrentRouteName).mockReturnValue(route);
const signIn = () => act(() => void store.dispatch(setLoginInfo({ token: 'token' })));
const press = (text: string) => fireEvent.press(screen.getByText(text));
const isSignedIn = () => store.getState().auth.isLoggedIn;

/** The server refuses the token, which cannot be renewed. */
const expireLogin = () => act(() => post('/api/any').catch(() => {}) as Promise<void>);
const isLoginExpiredShown = () => screen.queryByText('Login Expired') !== null;

beforeAll(() => {
  connectStore();
  request.defaults.adapter = async (config) => ({
    data: { code: 401, message: '', data: null },
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
});

beforeEach(async () => {
  jest.clearAllMocks();
  goTo('home');
  resetLoginExpiredAlertState();
  await clearToken();
  render(<AlertDialogProvider>{null}</AlertDialogProvider>, { wrapper: TestRoot });
});

test.each([
  ['a visitor', 'orders', false],
  ['the login screen', 'login', true],
])(
  'an expired login is not told of to %s, but the next one is elsewhere',
  async (_, route, signedIn) => {
    if (signedIn) signIn();
    goTo(route);
    await expireLogin();
    expect(isLoginExpiredShown()).toBe(false);

    signIn();
    goTo('orders');
    await expireLogin();
    expect(isLoginExpiredShown()).toBe(true);
  },
);

test.each([
  ['Cancel', 'homeTabs'],
  ['Login', 'login'],
])('"%s" signs out on a full phone too, and the next expired login is told of', async (...row) => {
  const [button, route] = row;
  signIn();
  goTo('orders');
  await expireLogin();
  jest.spyOn(storage, 'removeItems').mockRejectedValueOnce(new Error('full'));
  press(button);
  await act(async () => {});
  expect(isSignedIn()).toBe(false);
  expect(NavigationService.reset).toHaveBeenCalledWith(route);

  signIn();
  await expireLogin();
  expect(isLoginExpiredShown()).toBe(true);
});

test('"Cancel" leaves a screen that asked on entering', () => {
  act(() => void globalDialogs.kyc.open());
  press('Cancel');
  expect(NavigationService.goBack).not.toHaveBeenCalled();
  act(() => void globalDialogs.kyc.open(null, 'goBack'));
  press('Cancel');
  expect(NavigationService.goBack).toHaveBeenCalledTimes(1);
});

test('the withdrawal ban counts down and closes its dialog, each time from the start', () => {
  jest.useFakeTimers();
  const open = () => act(() => void globalDialogs.withdrawLimit.open());
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  act(() => void store.dispatch(setWithdrawBanTime(3)));

  for (let opening = 1; opening <= 2; opening++) {
    open();
    expect(screen.getByText('3 second')).toBeOnTheScreen();
    pass(1);
    expect(screen.getByText('2 second')).toBeOnTheScreen();
    pass(2);
    expect(screen.queryByText('Withdraw Limit')).toBeNull();
  }

  act(() => void store.dispatch(setWithdrawBanTime(0)));
  open();
  pass(10);
  expect(screen.getByText('0 second')).toBeOnTheScreen();
  jest.useRealTimers();
});

test('screens outside the provider are told so', () => {
  expect(() => renderHook(() => useGlobalAlertDialog())).toThrow('useGlobalAlertDialog 必须在');
});

test('what a member lacks is not told to whoever comes after the sign-out', async () => {
  signIn();
  act(() => void globalDialogs.account.open());
  expect(screen.getByText('Account Opening')).toBeOnTheScreen();
  await act(clearToken);
  expect(screen.queryByText('Account Opening')).toBeNull();
});
