import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { getTradeSymbolFavoritesApi } from '@/core/api/tradeApi';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { TRADE_MODE } from '@/core/trading/constants';
import { storage } from '@/platform/storage';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import { setTradeMode } from '@/store/slice/AccountSlice';
import { trade } from '@/store/trading/useTrade';
import { openScreens } from '@/testing/openScreens';
import { sandbox } from '@/testing/sandbox';
import { runTrading, signInToTrade } from '@/testing/trading';

import KLineScreen from './KLineScreen';

const SYMBOLS = '/api/trade/symbol';

runTrading('perFile');

const open = (symbolName?: string) =>
  openScreens({ kline: KLineScreen, settings: null }, { symbolName });

test('a visitor sees the market of a symbol alone, and nothing without one that there is', async () => {
  await clearToken();
  await trade.updateAccount();
  sandbox.market.setPrice('EURUSD', 1.23456);
  open('EURUSD');
  expect(await screen.findByText('Quote Details')).toBeTruthy();
  expect((await screen.findAllByText('1.23456')).length).toBeGreaterThan(0);
  expect(screen.queryByRole('tab', { name: 'Info' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Favorites' })).toBeNull();
  screen.unmount();

  for (const symbol of [undefined, 'NONE']) {
    sandbox.faults.set('/api/trade/symbol_info', { reply: { code: 200, data: [] } });
    open(symbol);
    expect(await screen.findByText('No Data')).toBeTruthy();
    screen.unmount();
  }
});

test('without a symbol the first favourite is shown, or the first of all', async () => {
  await signInToTrade('trader');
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

test('a look at the wide chart leaves the lots under it as they were typed', async () => {
  await signInToTrade('trader');
  act(() => void store.dispatch(setTradeMode(TRADE_MODE.QUICK)));
  open('BTCUSD');
  const lots = () => screen.getByLabelText('Lots');
  await waitFor(() => expect(lots()).toHaveDisplayValue('0.01'));
  fireEvent.changeText(lots(), '0.5');
  fireEvent.press(screen.getByRole('button', { name: 'K-line fullscreen' }));
  expect(screen.queryByLabelText('Lots')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(lots()).toHaveDisplayValue('0.50');
});
