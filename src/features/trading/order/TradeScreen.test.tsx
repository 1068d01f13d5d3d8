import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { switchAccount } from '@/shared/accounts/switchAccount';
import { store } from '@/store';
import { setSymbolInfoProperty } from '@/store/slice/AccountSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { openScreens } from '@/testing/openScreens';
import { sandbox } from '@/testing/sandbox';
import { runTrading, signInToTrade } from '@/testing/trading';

import TradeScreen from './TradeScreen';

runTrading('perFile');
beforeAll(async () => {
  sandbox.market.setPrice('BTCUSD', 66_000);
  await signInToTrade('trader');
});

const open = (params?: { symbolName: string; volume?: number; SellBuy?: number }) =>
  openScreens({ trade: TradeScreen, settings: null }, params);

const choose = (name: string | RegExp) => fireEvent.press(screen.getByRole('radio', { name }));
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

  act(() => navigation.navigate('settings'));
  sandbox.market.fillPending(account, ticket);
  act(() => navigation.goBack());
  await waitFor(() => expect(screen.queryByText(`#${ticket}`)).not.toBeOnTheScreen());
  expect(screen.getByRole('tab', { name: 'Open 1' })).toBeOnTheScreen();
  expect(field('Lots')).toHaveDisplayValue('0.7');
});

test('lots that were typed stay when the broker raises the least, and are not sent', async () => {
  const sent = jest.spyOn(webSocketManager, 'sendCommand').mockReturnValue(true);
  const raise = (symbol: string, min_volume: string) =>
    act(() => {
      store.dispatch(setSymbolInfoProperty({ symbol, property: 'min_volume', value: min_volume }));
    });
  open({ symbolName: 'BTCUSD' });
  await waitFor(() => expect(submit()).toBeEnabled());
  fireEvent.changeText(field('Lots'), '0.7');
  raise('BTCUSD', '1');
  expect(field('Lots')).toHaveDisplayValue('0.7');
  fireEvent.press(submit());
  fireEvent.changeText(field('Lots'), '1.5');
  fireEvent.press(submit());
  await waitFor(() => expect(sent.mock.calls).toMatchObject([[{ lots: 1.5 }]]));
  raise('BTCUSD', '0.01');
});

test('a form whose account has changed says so until that is read', async () => {
  open({ symbolName: 'BTCUSD' });
  const notice = () => screen.queryByText(/^You now trade on Live \| 8010011/);
  fireEvent.changeText(field('Lots'), '0.7');
  const { ext_id } = sandbox.market.accounts.find(({ loginid }) => loginid === 8_010_011)!;
  await act(() => switchAccount(ext_id));
  expect(notice()).toBeOnTheScreen();
  expect(field('Lots')).toHaveDisplayValue('0.7');
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(notice()).toBeNull();
});

test('a press on the other price of a chart leads back to the form, and changes its side alone', async () => {
  const comeBack = (params: object) => {
    act(() => navigation.navigate('settings'));
    act(() => navigation.navigate('trade', { symbolName: 'BTCUSD', ...params }, { pop: true }));
  };
  open({ symbolName: 'BTCUSD' });
  fireEvent.changeText(field('Lots'), '0.7');
  // So many lots are another order.
  comeBack({ SellBuy: 1, volume: 0.5 });
  expect(screen.getByRole('radio', { name: /Sell$/ })).toBeChecked();
  comeBack({ SellBuy: 0 });
  expect(screen.getByRole('radio', { name: /Buy$/ })).toBeChecked();
  expect(field('Lots')).toHaveDisplayValue('0.50');
  fireEvent.changeText(field('Lots'), '0.35');
  comeBack({ SellBuy: 1 });
  expect(field('Lots')).toHaveDisplayValue('0.35');
});

test('another symbol is traded on the side that was chosen last, and with lots of its own', async () => {
  open({ symbolName: 'BTCUSD', SellBuy: 1 });
  fireEvent.changeText(field('Lots'), '0.7');
  choose(/Buy$/);
  fireEvent.press(await screen.findByRole('button', { name: 'BTCUSD' }));
  fireEvent.press(await screen.findByRole('button', { name: /^EURUSD/ }));
  await screen.findByRole('button', { name: 'EURUSD' });
  expect(screen.getByRole('radio', { name: /Buy$/ })).toBeChecked();
  expect(field('Lots')).toHaveDisplayValue('0.01');
});
