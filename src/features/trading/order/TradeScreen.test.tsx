import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { WebSocket } from 'ws';

import { TestRoot } from '@/components/TestRoot';
import { updateBaseURL } from '@/core/http/client';
import { setToken } from '@/store/session';
import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { startSandbox, type Sandbox } from '../../../../sandbox/server';

import TradeScreen from './TradeScreen';

type Routes = {
  trade: { symbolName: string; volume?: number; SellBuy?: number } | undefined;
  home: undefined;
};
const Stack = createNativeStackNavigator<Routes>();
const navigation = createNavigationContainerRef<Routes>();
let sandbox: Sandbox;

beforeAll(async () => {
  Object.assign(globalThis, { WebSocket });
  sandbox = await startSandbox();
  sandbox.market.hold();
  sandbox.market.setPrice('BTCUSD', 66_000);
  updateBaseURL(sandbox.url);
  const member = sandbox.broker.members.find(({ email }) => email === 'trader@demo.example');
  if (member) await setToken(sandbox.broker.signIn(member));
  await trade.updateAccount();
});
afterAll(async () => {
  webSocketManager.disconnect();
  await sandbox.close();
});

const open = (initialParams?: Routes['trade']) =>
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="trade" component={TradeScreen} initialParams={initialParams} />
        <Stack.Screen name="home">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: TestRoot },
  );

const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const field = (name: string) => screen.getByLabelText(name);
const submit = () => screen.getByRole('button', { name: /Sell$/ });

test('nothing is sent, nor filled in, before the rules of the symbol are known', async () => {
  const question = sandbox.faults.hold('/api/trade/symbol_info');
  open({ symbolName: 'BTCUSD', volume: 0.5 });
  await waitFor(() => expect(submit()).toHaveTextContent(/66,000/));
  choose('Limit Order');
  expect(field('Pending Price')).toHaveDisplayValue('');
  expect(submit()).toBeDisabled();

  question.release();
  await waitFor(() => expect(submit()).toBeEnabled());
  choose('Limit Order');
  expect(field('Pending Price')).toHaveDisplayValue('65999.00');
  expect(field('Lots')).toHaveDisplayValue('0.50');
});

test('who comes back finds the form as it was, and the orders as they are', async () => {
  const account = sandbox.market.accounts.find(({ loginid }) => loginid === 8_010_010);
  if (!account) throw new Error('The sandbox has lost the account');
  const order = { symbol: 'BTCUSD', cmd: 2, lots: 0.1, price: 60_000 };
  const ticket = sandbox.market.placePending(account, order);
  open({ symbolName: 'BTCUSD' });
  fireEvent.changeText(field('Lots'), '0.7');
  fireEvent.press(screen.getByRole('tab', { name: 'Closed' }));
  await screen.findByText('Statistics');
  expect(field('Lots')).toHaveDisplayValue('0.7');
  fireEvent.press(await screen.findByRole('tab', { name: 'Pending 1' }));
  await screen.findByText(`#${ticket}`);

  act(() => navigation.navigate('home'));
  sandbox.market.fillPending(account, ticket);
  act(() => navigation.goBack());
  await waitFor(() => expect(screen.queryByText(`#${ticket}`)).not.toBeOnTheScreen());
  expect(screen.getByRole('tab', { name: 'Open 1' })).toBeOnTheScreen();
  expect(field('Lots')).toHaveDisplayValue('0.7');
});

test('a press on the other price of a chart leads back to a form for that side', async () => {
  open({ symbolName: 'BTCUSD', SellBuy: 1 });
  expect(screen.getByRole('radio', { name: /Sell$/ })).toBeChecked();
  act(() => navigation.navigate('home'));
  act(() => navigation.navigate('trade', { symbolName: 'BTCUSD', SellBuy: 0 }, { pop: true }));
  expect(screen.getByRole('radio', { name: /Buy$/ })).toBeChecked();
});
