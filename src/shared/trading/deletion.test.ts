import { mtSafeCodeApi } from '@/core/api/tradeApi';
import { appEvents } from '@/core/events';
import type { OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { setLoginInfo } from '@/store/slice/AuthSlice';
import { selectMessageData } from '@/store/slice/OrderSlice';
import { FakeSocket } from '@/store/trading/fakeSocket';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { deletePendingOrder } from './orderCommands';
import { hiddenTrades } from './tradeCommand';

jest.mock('@/core/api/tradeApi');

const account = { server_host: 'wss://gate.example', server_name: 'S', loginid: 77 };
const order = { TICKET: 5, SYMBOL: 'EURUSD', CMD: 2 } as OpenOrderRecord;

test('a deleted order is answered for once it is gone, and the gateway alone tells of it', async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { WebSocket: FakeSocket });
  const data = { safe_code: 'once' };
  jest.mocked(mtSafeCodeApi).mockResolvedValue({ code: 200, message: '', data });
  const isUnanswered = jest.fn();
  appEvents.on('order:unanswered', isUnanswered);
  store.dispatch(setLoginInfo({ token: 'token' }));
  const isReady = webSocketManager.updateAccount(account);
  FakeSocket.last.accept();
  await isReady;

  const answer = () => {
    const frame = FakeSocket.last.sent.findLast((one) => one.startsWith('cmd:'));
    FakeSocket.last.tell('response', { ...JSON.parse(frame!.slice(4)), code: 0 });
  };
  const told = () => selectMessageData(store.getState()).map(({ event }) => event);

  deletePendingOrder(account, order);
  answer();
  jest.advanceTimersByTime(3000);
  expect(isUnanswered).not.toHaveBeenCalled();
  expect(told()).toEqual(['pendingdelete']);

  // Until an answer comes, however late, the order is marked.
  deletePendingOrder(account, order);
  jest.advanceTimersByTime(3000);
  expect(isUnanswered).toHaveBeenCalledTimes(1);
  expect(hiddenTrades.get()).toHaveLength(1);
  answer();
  expect(hiddenTrades.get()).toEqual([]);
  expect(told()).toEqual(['pendingdelete', 'pendingdelete']);
  webSocketManager.disconnect();
});
