import { PAGE_SOURCE } from '@/core/trading/constants';
import type { MtAccount, OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount } from '@/store/slice/AccountSlice';
import {
  deletePeddingOrder,
  setOrderList,
  setPeddingOrderList,
  setPeddingOrderNumber,
} from '@/store/slice/OrderSlice';

import { readPosition, selectIsGone } from './liveOrder';

test('the ticket of a position names none of another account, whatever its login', () => {
  const source = PAGE_SOURCE.ACCOUNTS;
  const order = { TICKET: 5, SYMBOL: 'EURUSD', VOLUME: '0.50' } as OpenOrderRecord;
  const [first, second] = ['Live 1', 'Live 2'].map(
    (server_name) => ({ loginid: 77, server_name }) as MtAccount,
  );
  const read = () => readPosition(first, { source, ticket: 5 });

  store.dispatch(setDefaultAccount(first!));
  store.dispatch(setOrderList({ source, orders: [order] }));
  expect(read()).toEqual(order);

  store.dispatch(setDefaultAccount(second!));
  store.dispatch(setOrderList({ source, orders: [order] }));
  expect(read()).toBeUndefined();
});

test('an order is gone once the gateway has said so or a complete list lacks it, not after a first page', () => {
  const source = PAGE_SOURCE.ACCOUNTS;
  const list = (total: number, ...tickets: number[]) => {
    const orders = tickets.map((TICKET) => ({ TICKET }) as OpenOrderRecord);
    store.dispatch(setPeddingOrderNumber({ source, total }));
    store.dispatch(setPeddingOrderList({ source, orders }));
  };
  const isGone = (ticket: number) => selectIsGone('pending', { source, ticket })(store.getState());
  list(4, 1, 2, 3, 4);
  expect(isGone(3)).toBe(false);
  list(4, 1, 2);
  expect([3, 4].map(isGone)).toEqual([false, false]);
  store.dispatch(deletePeddingOrder({ source, orderId: 3 }));
  expect([3, 4].map(isGone)).toEqual([true, false]);
  list(2, 1, 2);
  expect(isGone(4)).toBe(true);
});
