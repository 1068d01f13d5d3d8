import { act } from '@testing-library/react-native';
import { createRef, useImperativeHandle } from 'react';

import { openPositionApi } from '@/core/api/tradeApi';
import { appEvents } from '@/core/events';
import { containerRef as navigation } from '@/core/navigation/navigationRef';
import { PAGE_SOURCE } from '@/core/trading/constants';
import type { MtAccount, OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount } from '@/store/slice/AccountSlice';
import { setLoginInfo } from '@/store/slice/AuthSlice';
import { deletePeddingOrder } from '@/store/slice/OrderSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { openScreens } from '@/testing/openScreens';

import { useTradingView, type TradingView } from './useTradingView';

jest.mock('@/core/api/tradeApi');

const source = PAGE_SOURCE.ACCOUNTS;
const request = jest.mocked(openPositionApi);
const send = jest.spyOn(webSocketManager, 'send').mockImplementation();
const isConnected = jest.spyOn(webSocketManager, 'isConnected');

const account = (loginid: number) => ({ loginid, server_name: 'Live 1' }) as MtAccount;
const position = (TICKET: number, SYMBOL = 'EURUSD') =>
  ({
    TICKET,
    SYMBOL,
    CMD: 0,
    VOLUME: 0.1,
    OPEN_PRICE: 1.1,
    CLOSE_PRICE: 1.2,
    PROFIT: 1000,
  }) as OpenOrderRecord;
const answer = (orders: OpenOrderRecord[], total = orders.length) => ({
  code: 200,
  message: '',
  data: { data: orders, total },
});

const order = () => store.getState().order;
const tickets = () => order().orderObj[source]?.map(({ TICKET }) => TICKET);
/** What was asked for since the last look: positions, or the first ten pending orders. */
const asked = () => request.mock.calls.splice(0).map(([{ cmd, page }]) => `${cmd}: ${page}`);
const frames = () => send.mock.calls.splice(0).map(([frame]) => frame);

const shown = createRef<TradingView>();
const reload = (kind: 'positions' | 'pending') => void shown.current?.[kind].reload();
function Orders() {
  const view = useTradingView(source, { symbol: 'XAUUSD' });
  useImperativeHandle(shown, () => view);
  return null;
}
const step = (change: () => void) => act(async () => change());

/** Without a member there is nothing to ask for. */
async function open() {
  openScreens({ orders: Orders, settings: null });
  await step(() => {});
}

test('the orders of the view in front are loaded whenever they may have changed', async () => {
  request.mockImplementation(async ({ cmd }) =>
    cmd === 1 ? answer([position(1), position(2, 'BTCUSD'), position(3)]) : answer([], 7),
  );
  await open();
  expect(store.getState().marketData.currentScreen).toBe(source);
  expect([asked(), frames()]).toEqual([[], ['sub:XAUUSD']]);

  await step(() => {
    store.dispatch(setLoginInfo({ token: 'token' }));
    store.dispatch(setDefaultAccount(account(1)));
  });
  expect(asked()).toEqual(['1: 1', '2: 1']);
  expect(tickets()).toEqual([1, 2, 3]);
  expect([order().orderNumberObj[source], order().peddingOrderNumberObj[source]]).toEqual([3, 7]);
  expect(order().baseValueObj.EURUSD).toBeCloseTo(100_000);
  expect(frames()).toEqual(['sub:EURUSD,BTCUSD']);

  // Once, also when the socket was lost with the network.
  for (const [isSocketOpen, event, requests] of [
    [true, 'network:reconnected', ['1: 1', '2: 1']],
    [false, 'network:reconnected', []],
    [true, 'gateway:ready', ['1: 1', '2: 1']],
  ] as const) {
    isConnected.mockReturnValue(isSocketOpen);
    await step(() => void appEvents.emit(event));
    expect(asked()).toEqual(requests);
  }

  // The answer comes when the view has been left.
  frames();
  request.mockResolvedValueOnce(answer([position(4, 'GBPUSD')]));
  await step(() => {
    reload('positions');
    navigation.navigate('settings');
  });
  expect([tickets(), frames()]).toEqual([[1, 2, 3], ['unsuball']]);
  asked();
  await step(() => void appEvents.emit('gateway:ready'));
  expect(asked()).toEqual([]);
  await step(() => navigation.goBack());
  expect(asked()).toEqual(['1: 1', '2: 1']);
  expect(frames()).toEqual(['sub:XAUUSD', 'sub:EURUSD,BTCUSD']);
});

test('positions that could not be had are asked for again, ever more rarely, until they are there', async () => {
  await open();
  jest.useFakeTimers();
  // The waits last their whole time.
  const random = jest.spyOn(Math, 'random').mockReturnValue(0);
  request.mockRejectedValue(new Error('busy'));
  await step(() => reload('positions'));
  asked();
  const seconds: number[] = [];
  for (let second = 1; second <= 25; second += 1) {
    if (second === 20) request.mockResolvedValue(answer([position(1)]));
    await act(() => jest.advanceTimersByTimeAsync(1000));
    // The member reads of the failure until then, undisturbed.
    expect(shown.current?.positions.hasFailed).toBe(second < 21);
    if (asked().length > 0) seconds.push(second);
  }
  expect(seconds).toEqual([3, 9, 21]);
  random.mockRestore();
  jest.useRealTimers();
});

test('orders come page by page, none twice; a failure leaves those that are there', async () => {
  await open();
  const rows = (from: number) => Array.from({ length: 20 }, (_, index) => position(from + index));
  const pending = () => order().peddingOrderObj[source]?.map(({ TICKET }) => TICKET);
  request.mockResolvedValueOnce(answer(rows(1), 41));
  await step(() => reload('pending'));
  // One was added meanwhile, so that the last of the first page is the first of the second.
  request.mockResolvedValueOnce(answer(rows(20), 41));
  asked();
  await step(() => {
    shown.current?.pending.loadMore();
    shown.current?.pending.loadMore();
  });
  expect(asked()).toEqual(['2: 2']);
  expect(pending()).toEqual(Array.from({ length: 39 }, (_, index) => index + 1));
  request.mockRejectedValueOnce({ code: 500, message: 'no' });
  await step(() => shown.current?.pending.loadMore());
  expect(shown.current?.pending).toMatchObject({ hasFailed: true, hasMore: true });
  expect(pending()).toHaveLength(39);

  // Late answers: to an overtaken request, and for an account that was left.
  let reply = (_: ReturnType<typeof answer>) => {};
  request.mockReturnValueOnce(new Promise((resolve) => (reply = resolve)));
  request.mockResolvedValueOnce(answer([position(50)]));
  await step(() => {
    reload('pending');
    reload('pending');
  });
  await step(() => reply(answer([position(60)])));
  expect(pending()).toEqual([50]);
  request.mockResolvedValueOnce(answer([position(70)]));
  await step(() => {
    reload('pending');
    store.dispatch(setDefaultAccount(account(2)));
  });
  expect(pending()).toBeUndefined();
});

test('an order that goes between two pages hides no other', async () => {
  await open();
  const rows = (...tickets: number[]) => tickets.map((ticket) => position(ticket));
  const first = Array.from({ length: 20 }, (_, index) => index + 1);
  request.mockResolvedValueOnce(answer(rows(...first), 22));
  await step(() => reload('pending'));
  await step(() => void store.dispatch(deletePeddingOrder({ source, orderId: 5 })));
  asked();
  // Number 21 has moved up to the first page.
  request.mockResolvedValueOnce(answer(rows(...first.filter((one) => one !== 5), 21), 21));
  await step(() => shown.current?.pending.loadMore());
  request.mockResolvedValueOnce(answer(rows(22), 21));
  await step(() => shown.current?.pending.loadMore());
  expect(asked()).toEqual(['2: 1', '2: 2']);
  expect(
    order()
      .peddingOrderObj[source]?.map(({ TICKET }) => TICKET)
      .slice(-3),
  ).toEqual([20, 21, 22]);
  expect(shown.current?.pending.hasMore).toBe(false);
});
