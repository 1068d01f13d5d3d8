import { PAGE_SOURCE } from '@/core/trading/constants';
import type { MtAccount, OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount } from '@/store/slice/AccountSlice';
import { setOrderList } from '@/store/slice/OrderSlice';

import { readPosition } from './liveOrder';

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
