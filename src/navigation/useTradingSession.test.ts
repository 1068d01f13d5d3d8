import { act, renderHook, waitFor } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { store } from '@/store';
import { refreshToken } from '@/store/session';
import { setTradeTypeIndex } from '@/store/slice/AccountSlice';
import { FakeSocket } from '@/store/trading/fakeSocket';
import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';
import { sandbox, signIn } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';
import { runTrading } from '@/testing/trading';

import { useTradingSession } from './useTradingSession';

jest.mock('@/platform/sounds', () => ({ createSoundPlayer: jest.fn() }));

runTrading('perFile');

test('an account that could not be had at the start is asked for again, and there are prices', async () => {
  await signIn('trader');
  const failure = { status: 500, reply: {}, times: 1 };
  sandbox.faults.set('/api/exchange/get_default_account', failure);
  renderHook(useTradingSession, { wrapper: TestRoot });
  const loginOf = () => store.getState().account.defaultAccount?.loginid;
  await waitFor(() => expect(loginOf()).toBe(8_010_010), { timeout: 10_000 });
  await waitFor(() => expect(webSocketManager.isConnected()).toBe(true));
});

test('put away while its account is loading, the app opens its socket on its return', async () => {
  const { mock } = jest.spyOn(AppState, 'addEventListener').mockClear();
  const turn = (state: AppStateStatus) => {
    AppState.currentState = state;
    return act(async () => mock.calls.forEach(([, hear]) => hear(state)));
  };
  await signIn('trader');
  const answer = sandbox.faults.hold('/api/exchange/get_default_account');
  renderHook(useTradingSession, { wrapper: TestRoot });
  await act(() => answer.arrived);
  await turn('background');
  answer.release();
  await waitFor(() => expect(store.getState().account.tradeSymbol).not.toEqual([]));
  expect(webSocketManager.getConnectionState()).toBe(3);
  await turn('active');
  await waitFor(() => expect(webSocketManager.isConnected()).toBe(true));
});

test('a renewed token leaves the market list on its tab', async () => {
  const renewAccount = jest.spyOn(trade, 'renewAccount');
  const tab = () => store.getState().account.tradeTypeIndex;
  const connected = () => waitFor(() => expect(webSocketManager.isConnected()).toBe(true));
  await signIn('trader');
  renderHook(useTradingSession, { wrapper: TestRoot });
  await waitFor(() => expect(store.getState().account.tradeSymbol).not.toEqual([]));
  await connected();
  store.dispatch(setTradeTypeIndex(1));

  await act(() => refreshToken());
  expect(renewAccount).toHaveBeenCalledTimes(1);
  await act(() => renewAccount.mock.results[0]?.value as Promise<void>);
  expect([tab(), store.getState().account.tradeTypesLoading]).toEqual([1, false]);

  await connected();
  await signIn('partner');
  await waitFor(() => expect(tab()).toBe(0));
  await connected();
});

test('whoever wants to trade finds a gateway that has moved, but stays on their account', async () => {
  const path = '/api/exchange/get_default_account';
  const shown = () => store.getState().account.defaultAccount;
  await signIn('trader');
  const findGateway = jest.spyOn(trade, 'findGateway');
  renderHook(useTradingSession, { wrapper: TestRoot });
  await waitFor(() => expect(webSocketManager.isConnected()).toBe(true));
  await waitFor(() => expect(store.getState().account.isSkeletonLoading).toBe(false));
  const before = shown();

  Object.assign(globalThis, { WebSocket: FakeSocket });
  /** The gateway is lost while the server tells of an account; then somebody presses "Close". */
  async function pressWhile(told: object): Promise<string> {
    const data = { ...before, balance: 1, server_host: 'wss://new.example', ...told };
    sandbox.faults.set(path, { reply: { code: 200, data } });
    webSocketManager.disconnect(true);
    webSocketManager.connect(before!);
    FakeSocket.last.drop();
    findGateway.mockClear();
    await act(async () => {
      webSocketManager.retryNow();
      await findGateway.mock.results[0]?.value;
    });
    return FakeSocket.last.url;
  }
  // Made current on another device.
  expect(await pressWhile({ loginid: 5 })).toContain(before?.server_host);
  expect(shown()).toEqual(before);
  expect(await pressWhile({ server_name: 'Live 2' })).toMatch(/^wss:\/\/new\.example.*=Live%202&/);
  expect(shown()).toEqual({ ...before, server_host: 'wss://new.example', server_name: 'Live 2' });
});
