import { act } from '@testing-library/react-native';
import { WebSocket } from 'ws';

import { trade } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { runSandbox, sandbox, signIn } from './sandbox';

/** As `runSandbox`, with the socket of quotes and orders. Prices stand still until a test moves them. */
export function runTrading(life: 'perTest' | 'perFile', log?: (line: string) => void): void {
  Object.assign(globalThis, { WebSocket });
  const isShared = life === 'perFile';
  (isShared ? afterAll : afterEach)(() => webSocketManager.disconnect());
  runSandbox(life, log);
  (isShared ? beforeAll : beforeEach)(() => sandbox.market.hold());
}

/** Signs a member in who goes on with the account of their last visit. */
export async function signInToTrade(name: string): Promise<void> {
  await signIn(name);
  await act(() => trade.updateAccount());
}
