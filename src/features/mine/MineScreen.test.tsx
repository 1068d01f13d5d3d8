import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { TestRoot } from '@/components/TestRoot';
import { connectClient, updateBaseURL } from '@/core/http/client';
import { connectNavigation, containerRef } from '@/core/navigation/navigationRef';
import { DEFAULT_APP_REVIEW_FEATURES } from '@/core/navigation/rules';
import { store } from '@/store';
import { clearToken, getLogin, setToken } from '@/store/session';
import { setFollowSettings } from '@/store/slice/FollowSettingSlice';

import { startSandbox, type Sandbox } from '../../../sandbox/server';

import MineScreen from './MineScreen';

const Stack = createNativeStackNavigator();
const OPENED = ['login', 'archive', 'settings', 'personalData', 'personalDownloadCenter'];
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

const open = () =>
  render(
    <NavigationContainer ref={containerRef}>
      <Stack.Navigator>
        <Stack.Screen name="mine" component={MineScreen} />
        {OPENED.map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoot },
  );

async function signIn(email: string) {
  const member = sandbox.broker.members.find((one) => one.email === email)!;
  await act(() => setToken(sandbox.broker.signIn(member)));
  return member;
}

/** Where a press on a row leads. */
async function follow(text: string): Promise<string | undefined> {
  await act(async () => fireEvent.press(screen.getByText(text)));
  const route = containerRef.getCurrentRoute()?.name;
  await act(async () => containerRef.goBack());
  return route;
}

test('visitors are led to the login screen, except by what is for everybody', async () => {
  open();
  expect(await follow('Please login')).toBe('login');
  expect(await follow('Profile')).toBe('login');
  expect(await follow('Download Center')).toBe('login');
  expect(await follow('Settings')).toBe('settings');
  expect(screen.queryByText('IB Zone')).toBeNull();
});

test('a member who signs in, or comes back verified, is shown as the server knows them', async () => {
  open();
  await signIn('newcomer@demo.example');
  await screen.findByText('Nora New');
  expect(screen.getByText('Unauthenticated')).toBeOnTheScreen();
  expect(await follow('Nora New')).toBe('personalData');
  expect(await follow('Profile')).toBe('archive');
  expect(await follow('Download Center')).toBe('personalDownloadCenter');

  const reply = { code: 200, data: { id: 1003, nickname: 'Nora New', kyc_status: '9' } };
  sandbox.faults.set('/api/member/info', { reply });
  await follow('Settings');
  await screen.findByText('Authenticated');
  sandbox.faults.clear();
  await act(clearToken);
  expect(screen.getByText('Please login')).toBeOnTheScreen();
});

test('PAMM and the partner’s zone are offered only to whom they are open', async () => {
  open();
  expect(screen.queryByText('PAMM')).toBeNull();
  await act(async () => void store.dispatch(setFollowSettings({ pamm_follow_open: 1 })));
  expect(screen.getByText('PAMM')).toBeOnTheScreen();
  await signIn('partner@demo.example');
  expect(await screen.findByText('IB Zone')).toBeOnTheScreen();
});
