import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { OverlayHost } from '@/components/ui/Overlay';
import '@/core/i18n';
import type { OpenOrderRecord, OrderMessageEvent } from '@/core/trading/types';
import { store } from '@/store';
import { addMessageData, selectMessageData } from '@/store/slice/OrderSlice';

import { OrderMessage } from './OrderMessage';

const push = (...messages: OrderMessageEvent[]) =>
  act(() => messages.forEach((message) => store.dispatch(addMessageData(message))));
const texts = () => screen.queryAllByText(/./).map((text) => text.props.children);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <OverlayHost>
      <OrderMessage />
    </OverlayHost>,
  );
});
afterEach(() => jest.useRealTimers());

const deleted = {
  CMD: 2,
  VOLUME: 0.01,
  SYMBOL: 'EURUSD',
  OPEN_PRICE: 1.085,
} as OpenOrderRecord;

test.each<[OrderMessageEvent, ...string[]]>([
  [
    { event: 'positionupdate', data: { TP: '', SL: '1.08' } },
    'TP & SL',
    'Take Profit: 0',
    'Stop Loss: 1.08',
  ],
  [
    { event: 'pendingupdate', data: { TP: '1.2', SL: '1.1', PRICE: '1.15' } },
    'Modify Order',
    'Take Profit: 1.2',
    'Stop Loss: 1.1',
    'Pending Price: 1.15',
  ],
  [
    { event: 'pendingdelete', data: deleted },
    'Delete Order',
    'Buy Limit 0.01 Lots EURUSD at 1.085',
  ],
  [
    { event: 'done', data: { title: 'Order Success', lines: ['Buy', 'At 1'] } },
    'Order Success',
    'Buy',
    'At 1',
  ],
  [{ event: 'failed', data: { message: 'Market closed' } }, 'Failed', 'Market closed'],
])('the banner of %j', (message, ...expected) => {
  push(message);
  expect(texts().filter((text) => text !== '\uE696')).toEqual(expected);
});

test('each banner leaves on its own, also one of several equal ones', () => {
  const report: OrderMessageEvent = { event: 'report', data: {} };
  const shown = () => screen.queryAllByText('Trading Account Switch').length;
  push(report, report);
  expect(shown()).toBe(2);
  expect(selectMessageData(store.getState())).toEqual([]);

  pass(1000);
  push(report);
  fireEvent.press(screen.getAllByLabelText('Close')[0]!);
  expect(shown()).toBe(2);
  pass(1400);
  expect(shown()).toBe(1);
  pass(1000);
  expect(shown()).toBe(0);
});

test('a banner that comes while the phone is put away waits for the return', () => {
  const turn = (state: AppStateStatus) => {
    AppState.currentState = state;
    act(() => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, hear]) => hear(state)));
  };
  turn('background');
  push({ event: 'failed', data: { message: 'Invalid stops' } });
  pass(60_000);
  turn('active');
  pass(2200);
  screen.getByText('Invalid stops');
  pass(200);
  expect(screen.queryByText('Invalid stops')).toBeNull();
});
