import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { TestRoot } from '@/components/TestRoot';
import { connectClient, updateBaseURL } from '@/core/http/client';
import { getCurrentAppMode, switchAppMode } from '@/core/navigation/appMode';
import { connectNavigation, containerRef } from '@/core/navigation/navigationRef';
import { DEFAULT_APP_REVIEW_FEATURES } from '@/core/navigation/rules';
import { store } from '@/store';
import { getLogin, getToken, setToken } from '@/store/session';
import { setConfig } from '@/store/slice/ConfigSlice';

import { startSandbox, type Sandbox } from '../../../sandbox/server';

import SettingsScreen from './SettingsScreen';

const Stack = createNativeStackNavigator();
let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
  updateBaseURL(sandbox.url);
  connectClient({ getLogin });
  connectNavigation({
    getFeatures: () => DEFAULT_APP_REVIEW_FEATURES,
    isLoggedIn: () => store.getState().auth.isLoggedIn,
  });
});
afterAll(() => sandbox.close());

async function open() {
  render(
    <NavigationContainer ref={containerRef}>
      <Stack.Navigator>
        <Stack.Screen name="settings" component={SettingsScreen} />
        {['login', 'themeMode'].map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoot },
  );
  // The check for a newer version reads what the member has put off.
  await act(async () => {});
}
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const routeName = () => containerRef.getCurrentRoute()?.name;

test('visitors see an offered version, and the hidden one after eight presses in one visit', async () => {
  store.dispatch(setConfig({ android: { ver: '99.0.0' } }));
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
  const member = sandbox.broker.members[1]!;
  await act(() => setToken(sandbox.broker.signIn(member)));
  await switchAppMode('ib');
  const authorization = `Bearer ${await getToken()}`;
  await open();

  let refuse: (() => void) | undefined;
  sandbox.faults.set('/api/pub/loginOut', {
    before: () => new Promise((resolve) => (refuse = resolve)),
    reply: { code: 1, message: 'Please try again later' },
    times: 1,
  });
  press('Log Out');
  press('Confirm');
  await waitFor(() => expect(refuse).toBeDefined());
  press('Log Out');
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull();
  refuse?.();
  await screen.findByRole('button', { name: 'Confirm' });
  expect(store.getState().auth.isLoggedIn).toBe(true);
  expect(await getCurrentAppMode()).toBe('ib');

  press('Confirm');
  await waitFor(() => expect(routeName()).toBe('login'));
  expect(store.getState().auth.isLoggedIn).toBe(false);
  expect(await getCurrentAppMode()).toBe('user');
  expect(sandbox.broker.sessionOf(authorization)).toBeUndefined();
});
