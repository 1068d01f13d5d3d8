import { renderHook, waitFor } from '@testing-library/react-native';

import { store } from '@/store';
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
