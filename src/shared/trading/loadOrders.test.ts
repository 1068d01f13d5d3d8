import { openPositionApi } from '@/core/api/tradeApi';
import type { MtAccount, OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { setDefaultAccount } from '@/store/slice/AccountSlice';
import { setLoginInfo } from '@/store/slice/AuthSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { loadOpenPositions } from './useOpenPositions';

jest.mock('@/core/api/tradeApi');

const account = (loginid: number) => ({ loginid, server_name: 'Live 1' }) as MtAccount;
const position = (TICKET: number, SYMBOL: string) =>
  ({
    ...{ TICKET, SYMBOL, CMD: 0, VOLUME: 0.1 },
    ...{ OPEN_PRICE: 1.1, CLOSE_PRICE: 1.2, PROFIT: 1000 },
  }) as OpenOrderRecord;

const request = jest.mocked(openPositionApi);
const send = jest.spyOn(webSocketManager, 'send').mockImplementation();
const tickets = () => store.getState().order.orderObj.quotes?.map(({ TICKET }) => TICKET);
const answer = (...data: OpenOrderRecord[]) => ({
  ...{ code: 200, message: '' },
  data: { data, total: data.length },
});

test('lists the positions and watches each symbol once, but not those of an account left', async () => {
  await loadOpenPositions();
  expect(request).not.toHaveBeenCalled();

  store.dispatch(setLoginInfo({ token: 'token' }));
  store.dispatch(setDefaultAccount(account(1)));
  request.mockResolvedValue(
    answer(position(1, 'EURUSD'), position(2, 'BTCUSD'), position(3, 'EURUSD')),
  );
  await loadOpenPositions();
  expect(tickets()).toEqual([1, 2, 3]);
  expect(store.getState().order.baseValueObj.EURUSD).toBeCloseTo(100_000);
  expect(send.mock.calls).toEqual([['sub:EURUSD,BTCUSD', 'quotes']]);

  request.mockResolvedValue(answer(position(4, 'XAUUSD')));
  const late = loadOpenPositions();
  store.dispatch(setDefaultAccount(account(2)));
  await late;
  expect(tickets()).toEqual([1, 2, 3]);
  expect(send).toHaveBeenCalledTimes(1);
});
