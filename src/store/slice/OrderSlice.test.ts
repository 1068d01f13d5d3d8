import { configureStore } from '@reduxjs/toolkit';

import { post } from '@/core/http/client';
import type { OpenOrderRecord, TradeResult } from '@/core/trading/types';

import type { AppDispatch, RootState } from '../types';

import { clearToken } from './AuthSlice';
import order, * as slice from './OrderSlice';

jest.mock('@/core/http/client', () => ({ post: jest.fn() }));
const posting = jest.mocked(post);

const createStore = () => configureStore({ reducer: { order } });
let store: ReturnType<typeof createStore>;
const dispatch = ((action: never) => store.dispatch(action)) as AppDispatch;
beforeEach(() => {
  store = createStore();
});
const select = <T>(selector: (state: RootState) => T): T => selector(store.getState() as RootState);

const source = 'accounts';
const record = (TICKET: number, SYMBOL = 'EURUSD', rest: Partial<OpenOrderRecord> = {}) =>
  ({ TICKET, SYMBOL, CMD: 0, VOLUME: 1, ...rest }) as OpenOrderRecord;
const tickets = (orders: OpenOrderRecord[]) => orders.map(({ TICKET }) => TICKET);

test('positions are found by ticket and symbol after every change', () => {
  const expectIndices = (listed: number[], symbols: Record<string, number[]>, count: number) => {
    const { ticketIndexMap, symbolIndexMap } = store.getState().order;
    expect(tickets(select(slice.selectOrderListBySource(source)))).toEqual(listed);
    expect(ticketIndexMap[source]).toEqual(Object.fromEntries(listed.map((t, i) => [t, i])));
    expect(symbolIndexMap[source]).toEqual(symbols);
    expect(select(slice.selectOrderNumberBySource(source))).toBe(count);
  };

  dispatch(slice.updateOrder({ source, orderId: 9, updates: record(9) }));
  expect(store.getState().order.orderObj).toEqual({});

  dispatch(slice.setOrderList({ source, orders: [record(1), record(2, 'XAUUSD'), record(3)] }));
  dispatch(slice.setOrderNumberObj({ source, total: 3 }));
  expectIndices([1, 2, 3], { EURUSD: [0, 2], XAUUSD: [1] }, 3);

  dispatch(slice.updateOrder({ source, orderId: 4, updates: record(4, 'XAUUSD') }));
  expectIndices([4, 1, 2, 3], { XAUUSD: [0, 2], EURUSD: [1, 3] }, 4);

  const before = select(slice.selectOrderListBySource(source));
  dispatch(slice.updateOrder({ source, orderId: 4, updates: { TP: 2400 } }));
  dispatch(slice.updateOrderField({ source, orderId: 5, updates: { TP: 2400 } }));
  dispatch(slice.updateOrder({ source, orderId: 5, updates: { TP: 2400 } }));
  expectIndices([4, 1, 2, 3], { XAUUSD: [0, 2], EURUSD: [1, 3] }, 4);
  const after = select(slice.selectOrderListBySource(source));
  expect(after[0]).toEqual({ ...before[0], TP: 2400 });
  expect(after.slice(1).every((position, index) => position === before[index + 1])).toBe(true);

  dispatch(slice.removeOrder({ source, orderId: 1 }));
  dispatch(slice.removeOrder({ source, orderId: 1 }));
  expectIndices([4, 2, 3], { XAUUSD: [0, 1], EURUSD: [2] }, 3);
});

test('pending orders come, change and go', () => {
  const selectPending = slice.selectPeddingOrderListBySource(source);
  expect(select(selectPending)).toBe(select(slice.selectOrderListBySource('trade')));

  dispatch(slice.updatePeddingOrder({ source, orderId: 1, updates: record(1) }));
  dispatch(slice.updatePeddingOrder({ source, orderId: 1, updates: { SL: 1.05 } }));
  dispatch(slice.updatePeddingOrder({ source, orderId: 2, updates: record(2) }));
  expect(select(selectPending)).toEqual([record(2), record(1, 'EURUSD', { SL: 1.05 })]);

  // Saved just as the order was filled.
  dispatch(slice.deletePeddingOrder({ source, orderId: 1 }));
  dispatch(slice.updatePeddingOrder({ source, orderId: 1, updates: { SL: 1.06 } }));
  dispatch(slice.deletePeddingOrder({ source, orderId: 1 }));
  expect(select(selectPending)).toEqual([record(2)]);
  expect(select(slice.selectPeddingOrderNumberBySource(source))).toBe(1);
});

test('a base value is stored once, and never as 0', () => {
  const selectValue = slice.selectBaseValueBySymbol('EURUSD');
  const opened = record(1, 'EURUSD', { OPEN_PRICE: 1.1, CLOSE_PRICE: 1.1, PROFIT: 0 });
  dispatch(slice.setBaseValueFromOrder(opened));
  dispatch(slice.setBaseValueFromOrder({ ...opened, CLOSE_PRICE: 1.105 }));
  dispatch(slice.setBaseValue({ symbol: 'EURUSD', baseValue: 0 }));
  expect(select(selectValue)).toBeUndefined();

  dispatch(slice.setBaseValueFromOrder({ ...opened, CLOSE_PRICE: 1.105, PROFIT: 500 }));
  dispatch(slice.setBaseValueFromOrder({ ...opened, CLOSE_PRICE: 1.105, PROFIT: 50 }));
  expect(select(selectValue)).toBe(100000);
  dispatch(slice.setBaseValue({ symbol: 'EURUSD', baseValue: 1000 }));
  expect(select(selectValue)).toBe(1000);
});

test('the last outcome and the notices outlive a change of account, but no sign-out', () => {
  const result: TradeResult = { seq: 'a', code: 10019, message: 'No money' };
  dispatch(slice.removeMessageData());
  dispatch(slice.addOrder({ source, order: record(1) }));
  dispatch(slice.addSubSymbol('EURUSD'));
  dispatch(slice.addSubSymbol('EURUSD'));
  expect(select(slice.selectSubSymbolList)).toEqual(['EURUSD']);
  dispatch(slice.setNewOrderData(result));
  dispatch(slice.addMessageData({ event: 'report', data: {} }));
  dispatch(slice.addMessageData({ event: 'failed', data: { message: 'No money' } }));
  dispatch(slice.removeMessageData());

  dispatch(slice.resetOrderState());
  expect(store.getState().order).toEqual({
    ...createStore().getState().order,
    newOrderData: result,
    messageData: [{ event: 'failed', data: { message: 'No money' } }],
  });

  store.dispatch(clearToken());
  expect(store.getState()).toEqual(createStore().getState());
});

test('what was heard since a list was asked for holds over its answer', async () => {
  const query = { source, page: 1, loginid: '1001' } as const;
  const answer = (data: OpenOrderRecord[], total = data.length) =>
    ({ code: 200, message: '', data: { data, total } }) as never;
  posting.mockImplementationOnce(async () => {
    // All are being closed, and one more is opened, while the answer of before is on its way.
    dispatch(slice.removeOrder({ source, orderId: 1 }));
    dispatch(slice.updateOrderField({ source, orderId: 2, updates: { SL: 1.05 } }));
    dispatch(slice.updateOrder({ source, orderId: 4, updates: record(4) }));
    dispatch(slice.deletePeddingOrder({ source, orderId: 3 }));
    return answer([record(1), record(2), record(3)]);
  });
  await expect(
    dispatch(slice.fetchOpenPosition({ ...query, cmd: 1 })).unwrap(),
  ).resolves.toMatchObject({
    data: { data: [record(4), record(2, 'EURUSD', { SL: 1.05 }), record(3)], total: 3 },
  });

  posting.mockImplementationOnce(async () => {
    dispatch(slice.updatePeddingOrder({ source, orderId: 9, updates: record(9) }));
    dispatch(slice.deletePeddingOrder({ source, orderId: 21 }));
    return answer([record(21), record(22)], 40);
  });
  await expect(
    dispatch(slice.fetchPeddingPosition({ ...query, cmd: 2, page: 2 })).unwrap(),
  ).resolves.toMatchObject({ data: { data: [record(22)], total: 40 } });
  expect(store.getState().order.heard).toEqual({});
});

test('positions that a server gives in smaller pages come whole', async () => {
  const query = { source, page: 1, loginid: '1001', cmd: 1 } as const;
  let open = [1, 2, 3, 4, 5, 6, 7];
  const asked: unknown[] = [];
  posting.mockImplementation(async (_path, body) => {
    const { page } = body as { page: number };
    asked.push(page);
    const data = open.slice((page - 1) * 3, page * 3).map((ticket) => record(ticket));
    const total = open.length;
    // One is closed behind the first page, so that number 4 moves up to it.
    if (asked.length === 1) {
      dispatch(slice.removeOrder({ source, orderId: 2 }));
      open = open.filter((ticket) => ticket !== 2);
    }
    return { code: 200, message: '', data: { data, total } };
  });
  const load = async () => {
    const { data } = await dispatch(slice.fetchOpenPosition(query)).unwrap();
    return [tickets(data.data), data.total, asked.splice(0)];
  };
  expect(await load()).toEqual([[1, 3, 4, 5, 6, 7], 6, [1, 1, 2]]);

  // It counts more than it gives.
  posting.mockImplementation(async (_path, body) => {
    asked.push((body as { page: number }).page);
    return { code: 200, message: '', data: { data: [record(1)], total: 5 } };
  });
  expect(await load()).toEqual([[1], 5, [1, 2]]);
  posting.mockReset();
});

test('positions are asked for in one large page, and a failure gives its reason', async () => {
  const query = { page: 1, exchange_name: 'Live', loginid: '1001', cmd: 1 } as const;
  const data = { data: [record(1, 'EURUSD', { DIGITS: 5 })], total: 1 };
  posting.mockResolvedValueOnce({ code: 200, message: '', data });
  const loaded = await dispatch(slice.fetchOpenPosition({ source, ...query }));
  const apiParams = { ...query, pageSize: 10000 };
  expect(loaded.payload).toEqual({ source, data, apiParams });
  expect(posting.mock.lastCall?.slice(0, 2)).toEqual(['/api/trade/order_position', apiParams]);

  posting.mockRejectedValueOnce({ code: 500, message: 'Closed for maintenance' });
  const refused = await dispatch(slice.fetchPeddingPosition({ source, ...query, cmd: 2 }));
  expect(refused).toMatchObject({ error: { message: 'Closed for maintenance' } });
  expect(posting.mock.lastCall?.[1]).toEqual({ ...query, cmd: 2 });
});
