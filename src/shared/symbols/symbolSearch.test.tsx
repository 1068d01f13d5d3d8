import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '@/core/navigation/NavigationService';
import { PAGE_SOURCE, type PageSource } from '@/core/trading/constants';
import { store } from '@/store';
import { clearToken } from '@/store/session';
import {
  loadIndexData,
  selectSymbolInfo,
  selectTradeSymbol,
  setTradeTypeIndex,
} from '@/store/slice/AccountSlice';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { SymbolSearch } from './SymbolSearch';

const FAVORITES = '/api/symbol/favorites';
const requests: string[] = [];
const count = (path: string) => requests.filter((line) => line === `POST ${path}`).length;

async function open(pageSource: PageSource = PAGE_SOURCE.QUOTES) {
  await store.dispatch(loadIndexData());
  await waitFor(() => expect(selectTradeSymbol(store.getState()).length).toBeGreaterThan(0));
  requests.length = 0;
  const onClose = jest.fn();
  const periods = [{ label: '1H', value: 60 }];
  render(<SymbolSearch isOpen onClose={onClose} pageSource={pageSource} klineDate={periods} />, {
    wrapper: TestRoot,
  });
  return onClose;
}
const type = (text: string) => fireEvent.changeText(screen.getByRole('searchbox'), text);
const heart = (symbol: string) => screen.getByRole('switch', { name: symbol });
const marketList = () => selectTradeSymbol(store.getState()).map(({ symbol }) => symbol);

runSandbox('perFile', (line) => requests.push(line));
beforeEach(() => signIn('trader'));

test('typing searches all symbols once it pauses, and only the last search counts', async () => {
  await open();
  await screen.findByText('BTCUSD');
  expect(screen.queryByText('GBPUSD')).toBeNull();

  const held = sandbox.faults.hold('/api/trade/symbol');
  type('x');
  type('xa');
  expect(screen.getByRole('tab', { name: 'All' })).toBeSelected();
  await waitFor(() => expect(count('/api/trade/symbol')).toBe(2));
  // As phones' keyboards complete a word, and as it may be pasted.
  type(' GBPUSD ');
  await screen.findByText('GBPUSD');
  await act(async () => held.release());
  expect(screen.queryByText('XAUUSD')).toBeNull();
  expect(count('/api/trade/symbol')).toBe(3);

  type('US३०');
  await screen.findByText('US30');

  type('nothing like it');
  await screen.findByText('No matching symbols found');
  fireEvent.press(screen.getByRole('tab', { name: 'Metals' }));
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  await screen.findByText('XAUUSD');
  expect(screen.getByRole('tab', { name: 'Metals' })).toBeSelected();
});

test('a heart turns over once, and in the market list only where that shows favourites', async () => {
  await open();
  type('usd');
  await screen.findByText('GBPUSD');
  const held = sandbox.faults.hold(FAVORITES);
  fireEvent.press(heart('GBPUSD'));
  await waitFor(() => expect(count(FAVORITES)).toBe(1));
  fireEvent.press(heart('GBPUSD'));
  held.release();
  await waitFor(() => expect(heart('GBPUSD')).toBeChecked());
  expect(count(FAVORITES)).toBe(1);
  expect(marketList()).toContain('GBPUSD');
  // A specification of the mark alone would lack digits and limits.
  expect(selectSymbolInfo(store.getState())).toEqual({});

  act(() => void store.dispatch(setTradeTypeIndex(1)));
  const before = marketList();
  fireEvent.press(heart('AUDUSD'));
  await waitFor(() => expect(heart('AUDUSD')).toBeChecked());
  expect(marketList()).toEqual(before);

  sandbox.faults.set(FAVORITES, { reply: { code: 422, message: 'No' } });
  fireEvent.press(heart('GBPUSD'));
  await waitFor(() => expect(toasts.at(-1)).toBe('No'));
  expect(heart('GBPUSD')).toBeChecked();
  sandbox.faults.clear();
  fireEvent.press(screen.getByRole('tab', { name: 'Favorites' }));
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  await waitFor(() => expect(screen.queryByText('USDJPY')).not.toBeOnTheScreen());
  await screen.findByText('BTCUSD');
  fireEvent.press(heart('GBPUSD'));
  await waitFor(() => expect(screen.queryByText('GBPUSD')).not.toBeOnTheScreen());
});

test('whatever the server lists among the favourites is one', async () => {
  const list = [{ id: 1, symbol: 'EURUSD' }];
  sandbox.faults.set('/api/trade/symbol', { reply: { code: 200, data: { list, total: 1 } } });
  await open();
  await screen.findByText('EURUSD');
  expect(heart('EURUSD')).toBeChecked();
});

const quote = { symbolName: 'EURUSD', description: 'EUR / USD', digits: 5 };
test.each<[PageSource, 'navigate' | 'replace', string, object]>([
  ['quotes', 'navigate', 'kline', quote],
  ['quotechat', 'replace', 'kline', { ...quote, klineDate: [{ label: '1H', value: 60 }] }],
  ['trade', 'replace', 'trade', { symbolName: 'EURUSD' }],
])('a symbol found from "%s" opens by %s of %s', async (source, way, route, params) => {
  const go = jest.spyOn(NavigationService, way).mockImplementation(() => {});
  const onClose = await open(source);
  fireEvent.press(await screen.findByText('EURUSD'));
  expect(go).toHaveBeenLastCalledWith(route, params);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('visitors search the public symbols, which have no hearts', async () => {
  await act(clearToken);
  await open();
  await screen.findByText('EURUSD');
  expect([count('/api/symbol/index'), count('/api/trade/symbol')]).toEqual([1, 0]);
  expect(screen.queryByRole('switch')).toBeNull();
});
