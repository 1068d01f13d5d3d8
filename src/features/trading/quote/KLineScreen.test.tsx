import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { WebSocket } from 'ws';

import { TestRoot } from '@/components/TestRoot';
import { getTradeSymbolFavoritesApi } from '@/core/api/tradeApi';
import { updateBaseURL } from '@/core/http/client';
import { storage } from '@/platform/storage';
import { clearToken, setToken } from '@/store/session';
import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { startSandbox, type Sandbox } from '../../../../sandbox/server';

import KLineScreen from './KLineScreen';

type Routes = { kline: { symbolName?: string } | undefined; settings: undefined };
const Stack = createNativeStackNavigator<Routes>();
const navigation = createNavigationContainerRef<Routes>();
const SYMBOLS = '/api/trade/symbol';
let sandbox: Sandbox;

beforeAll(async () => {
  Object.assign(globalThis, { WebSocket });
  sandbox = await startSandbox();
  sandbox.market.hold();
  updateBaseURL(sandbox.url);
});
afterAll(async () => {
  webSocketManager.disconnect();
  await sandbox.close();
});
beforeEach(() => sandbox.faults.clear());

async function signIn() {
  const member = sandbox.broker.members.find(({ email }) => email === 'trader@demo.example');
  if (member) await setToken(sandbox.broker.signIn(member));
  await trade.updateAccount();
}

const open = (symbolName?: string) =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="kline" component={KLineScreen} initialParams={{ symbolName }} />
        <Stack.Screen name="settings">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoot },
  );

test('a visitor sees the market of a symbol alone, and nothing without one', async () => {
  await clearToken();
  await trade.updateAccount();
  sandbox.market.setPrice('EURUSD', 1.23456);
  open('EURUSD');
  expect(await screen.findByText('Quote Details')).toBeTruthy();
  expect((await screen.findAllByText('1.23456')).length).toBeGreaterThan(0);
  expect(screen.queryByRole('tab', { name: 'Info' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Favorites' })).toBeNull();
  screen.unmount();

  open();
  expect(await screen.findByText('No Data')).toBeTruthy();
});

test('without a symbol the first favourite is shown, or the first of all', async () => {
  await signIn();
  const euro = sandbox.market.instruments.get('EURUSD');
  await getTradeSymbolFavoritesApi({ symbol_id: euro!.id, login_id: 8_010_010 });
  open();
  expect(await screen.findByRole('button', { name: /XAUUSD/ })).toBeTruthy();
  screen.unmount();

  // The favourites fail, and then nothing answers.
  sandbox.faults.set(SYMBOLS, { status: 500, reply: {}, times: 1 });
  open();
  expect(await screen.findByRole('button', { name: /EURUSD/ })).toBeTruthy();
  screen.unmount();
  sandbox.faults.set(SYMBOLS, { status: 500, reply: {} });
  open();
  const retry = await screen.findByText('Retry');
  sandbox.faults.clear();
  fireEvent.press(retry);
  expect(await screen.findByRole('button', { name: /XAUUSD/ })).toBeTruthy();
});

test('a newcomer is shown around once, by a guide that goes on by itself and back on request', async () => {
  await storage.setItem('isFirstTradeLogin', 'true');
  open('BTCUSD');
  expect(await screen.findByText('Quick switch order mode')).toBeTruthy();
  const second = () => screen.findByText('K-line fullscreen', {}, { timeout: 4000 });
  expect(await second()).toBeTruthy();
  // The other one leaves the screen.
  fireEvent.press(screen.getAllByRole('button', { name: 'Back' }).at(-1)!);
  expect(await screen.findByText('Quick switch order mode')).toBeTruthy();
  expect(await second()).toBeTruthy();
  fireEvent.press(screen.getByText('Complete'));
  await waitFor(() => expect(screen.queryByText('K-line fullscreen')).toBeNull());
  expect(await storage.getItems(['isFirstTradeLogin', 'guideCompleted'])).toEqual([null, 'true']);

  await act(async () => navigation.navigate('settings'));
  await act(async () => navigation.goBack());
  expect(screen.queryByText('Quick switch order mode')).toBeNull();
});
