import { act, renderHook, waitFor } from '@testing-library/react-native';

import { store } from '@/store';
import { refreshToken } from '@/store/session';
import { setTradeTypeIndex } from '@/store/slice/AccountSlice';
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
