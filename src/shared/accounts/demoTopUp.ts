import { Decimal } from 'decimal.js';

import { mockMtRecharge } from '@/core/api/accountApi';
import { tryDecimal } from '@/core/trading/decimal';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { Numeric } from '@/core/trading/types';
import { store } from '@/store';
import { selectAccountBalance, updateCurrentAccount } from '@/store/slice/AccountSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { reloadAccounts } from './useAccountLists';

/** An account as the account list or the home tab knows it. */
export interface DemoAccount {
  loginid: Numeric;
  server_id: Numeric;
  currency?: string;
}

/** Adds play money to a demo account. The balance on screen follows at once if it is the current one. */
export async function topUpDemo(account: DemoAccount, amount: number): Promise<void> {
  const { loginid, server_id } = account;
  const isCurrent = () => isSameTradingAccount(account, store.getState().account.defaultAccount);
  // The gateway may raise the balance before the answer comes.
  const before = isCurrent() ? selectAccountBalance(store.getState()) : undefined;
  try {
    await mockMtRecharge({ server_id, loginid, amount });
    const balance =
      before !== undefined && isCurrent()
        ? tryDecimal(() => new Decimal(before).plus(amount))
        : undefined;
    if (balance) store.dispatch(updateCurrentAccount({ balance: balance.toFixed(2) }));
  } finally {
    // Without an answer the money may have come all the same.
    if (isCurrent()) webSocketManager.send('marginquery');
    reloadAccounts('platform');
  }
}
