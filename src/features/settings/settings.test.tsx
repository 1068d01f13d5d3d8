import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getCurrentAppMode, switchAppMode } from '@/core/navigation/appMode';
import { containerRef } from '@/core/navigation/navigationRef';
import { store } from '@/store';
import { getToken } from '@/store/session';
import { setConfig } from '@/store/slice/ConfigSlice';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import SettingsScreen from './SettingsScreen';

runSandbox('perFile');

async function open() {
  openScreens({ settings: SettingsScreen, login: null, themeMode: null });
  // The check for a newer version reads what the member has put off.
  await act(async () => {});
}
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const routeName = () => containerRef.getCurrentRoute()?.name;

test('visitors see an offered version, and the hidden one after eight presses in one visit', async () => {
  const newest = { ver: '99.0.0' };
  store.dispatch(setConfig({ android: newest, ios: newest }));
  await open();
  await screen.findByText('New');
  expect(screen.queryByText('Log Out')).toBeNull();

  const pressVersion = (times: number) => {
    for (let i = 0; i < times; i++) press(/^Version/);
  };
  pressVersion(7);
  await act(async () => press(/^Theme Mode/));
  expect(routeName()).toBe('themeMode');
  await act(async () => containerRef.goBack());
  pressVersion(7);
  expect(screen.queryByText('hotupdate 2')).toBeNull();
  pressVersion(1);
  expect(screen.getByText('hotupdate 2')).toBeOnTheScreen();
});

test('a member whom the server refuses to sign out stays; else the login screen follows', async () => {
  await signIn('partner');
  await switchAppMode('ib');
  const authorization = `Bearer ${await getToken()}`;
  await open();

  let refuse: (() => void) | undefined;
  sandbox.faults.set('/api/pub/loginOut', {
    before: () => new Promise((resolve) => (refuse = resolve)),
    reply: { code: 403, message: 'Please try again later' },
    times: 1,
  });
  press('Log Out');
  press('Confirm');
  await waitFor(() => expect(refuse).toBeDefined());
  const row = screen.getByRole('button', { name: 'Log Out' });
  expect(row).toBeDisabled();
  refuse?.();
  await waitFor(() => expect(row).toBeEnabled());
  expect(toasts).toEqual(['Please try again later']);
  expect(store.getState().auth.isLoggedIn).toBe(true);
  expect(await getCurrentAppMode()).toBe('ib');

  press('Log Out');
  press('Confirm');
  await waitFor(() => expect(routeName()).toBe('login'));
  expect(store.getState().auth.isLoggedIn).toBe(false);
  expect(await getCurrentAppMode()).toBe('user');
  expect(sandbox.broker.sessionOf(authorization)).toBeUndefined();
});
