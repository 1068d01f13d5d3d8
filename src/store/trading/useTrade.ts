import { getSafetyGuaranteeTipInfo, switchDefaultAccount } from '@/core/api/accountApi';
import { NavigationService } from '@/core/navigation/NavigationService';
import { TRADE_MODE } from '@/core/trading/constants';
import { isSameTradingAccount, type AccountKey } from '@/core/trading/sameAccount';
import type { Numeric, SocketAccount } from '@/core/trading/types';

import { store } from '../index';
import {
  fetchDefaultAccount,
  loadIndexData,
  resetSymbolInfo,
  selectAccountLoginId,
} from '../slice/AccountSlice';
import { resetOrderState } from '../slice/OrderSlice';

import { webSocketManager } from './webSocketManager';

/** Whose orders and symbols the store holds. */
let owner: AccountKey | null | undefined;

/** Loads the current account and moves the trading socket to it. */
function loadAccount(onAccountReady: (socketReady: Promise<void>) => Promise<void> | void) {
  const { defaultAccount } = store.getState().account;
  // After a sign-in or sign-out the socket must not go on serving the account of the login before.
  if (!defaultAccount) webSocketManager.disconnect(true);
  owner ??= defaultAccount;
  return store.dispatch(
    loadIndexData({
      onAccountReady(account: SocketAccount) {
        // Profits of one account's orders at another's base values would be wrong.
        if (!isSameTradingAccount(account, owner)) {
          store.dispatch(resetOrderState());
          store.dispatch(resetSymbolInfo());
        }
        owner = account;
        // The symbols load and the screens open without a socket too; it goes on trying.
        return onAccountReady(webSocketManager.updateAccount(account).catch(() => {}));
      },
    }),
  );
}

const openTradePage = (isStandard: boolean): void =>
  NavigationService.navigate(isStandard ? 'trade' : 'kline');

export const trade = {
  initAccount(): void {
    void loadAccount(() => {});
  },
  /** Calls back once the socket serves the account, or will not for now. */
  updateAccount: (onUpdated?: () => unknown) =>
    loadAccount(async (socketReady) => {
      await socketReady;
      await onUpdated?.();
    }),
  /** Loads the account's figures anew, and moves to the account that was made current elsewhere. */
  async renewAccount(): Promise<void> {
    const reply = await store.dispatch(fetchDefaultAccount());
    if (!fetchDefaultAccount.fulfilled.match(reply)) return;
    if (!isSameTradingAccount(store.getState().account.defaultAccount, owner)) {
      await trade.updateAccount();
    }
  },
  /**
   * Opens the page for orders; with a callback, tells that instead whether it is the standard one.
   * Ends once that is done, or cannot be.
   */
  goTradePage: (open: (isStandard: boolean) => void = openTradePage): Promise<void> =>
    new Promise((end) => {
      let isAccountLoaded = false;
      const loading = loadAccount((socketReady) => {
        isAccountLoaded = true;
        void socketReady.then(() => {
          open(store.getState().account.tradeMode === TRADE_MODE.STANDARD);
          end();
        });
      });
      void loading.then(() => {
        if (!isAccountLoaded) end();
      });
    }),
  /** Makes another account the current one on the server; `id` is its `ext_id`. */
  async changeAccountes(id: Numeric, onChanged?: () => void): Promise<void> {
    const reply = await switchDefaultAccount({ id }).catch(() => undefined);
    if (reply?.data) onChanged?.();
  },
  /** Whether the user may enter trading: 1 yes, 0 after a first deposit, 2 with an account. */
  async checkAuth(): Promise<0 | 1 | 2> {
    const state = store.getState();
    if (Number(selectAccountLoginId(state)) !== 0 || !state.auth.isLoggedIn) return 1;
    const { data } = await getSafetyGuaranteeTipInfo();
    if (Number(data.has_real_mt_account) || Number(data.has_demo_mt_account)) {
      // Right after a sign-in the account is on its way, or has come meanwhile.
      const { defaultAccount, isSkeletonLoading } = store.getState().account;
      if (!Number(defaultAccount?.loginid) && !isSkeletonLoading) void trade.updateAccount();
      return 1;
    }
    return Number(data.first_pay_time) <= 0 ? 0 : 2;
  },
};

/** Starts, switches and enters the current trading account. */
export const useTrade = () => trade;
