import { AppState } from 'react-native';

import {
  getDefaultAccount,
  getSafetyGuaranteeTipInfo,
  switchDefaultAccount,
} from '@/core/api/accountApi';
import type { RequestOptions } from '@/core/http/client';
import { NavigationService } from '@/core/navigation/NavigationService';
import { TRADE_MODE } from '@/core/trading/constants';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { Numeric } from '@/core/trading/types';

import { store } from '../index';
import { holdLogin } from '../session';
import { toSocketAccount } from '../slice/accountRequests';
import {
  fetchDefaultAccount,
  loadIndexData,
  selectAccountLoginId,
  selectDefaultAccount,
  selectTradeMode,
  updateCurrentAccount,
} from '../slice/AccountSlice';

import { webSocketManager } from './webSocketManager';

const getAccount = () => selectDefaultAccount(store.getState());

/** Has the socket serve the account that the app shows. It goes on trying when that takes too long. */
async function serveAccount(): Promise<void> {
  const account = getAccount();
  // While the app is put away the socket stays closed; its return opens it.
  if (!account || AppState.currentState === 'background') return;
  await webSocketManager.updateAccount(toSocketAccount(account)).catch(() => {});
}

/** The same for one that has just been loaded: its figures may be older than what the gateway has told. */
function serveLoadedAccount(): Promise<void> {
  const served = serveAccount();
  webSocketManager.askFigures();
  return served;
}

interface Loading {
  /** Runs once the socket serves the account, or will not for now. */
  onReady?: () => unknown;
  /** The store holds what the server has just said. */
  isAccountLoaded?: boolean;
}

/**
 * Loads the current account with its symbols and has the socket serve it. Ends after `onReady`, or
 * when no account can be had; a member who has signed out meanwhile hears nothing of it.
 */
function loadAccount({ onReady, isAccountLoaded }: Loading = {}): Promise<void> {
  const isSameLogin = holdLogin();
  // The account of the last visit has its prices at once, even where no answer comes. That of the
  // login before must not be served any longer.
  if (getAccount()) void serveAccount();
  else webSocketManager.disconnect(true);

  async function moveSocket(): Promise<void> {
    await serveLoadedAccount();
    if (isSameLogin()) await onReady?.();
  }
  return new Promise((end) => {
    const loading = store.dispatch(
      loadIndexData({ isAccountLoaded, onAccountReady: () => end(moveSocket()) }),
    );
    void loading.then(() => end());
  });
}

const openTradePage = (isStandard: boolean): void =>
  NavigationService.navigate(isStandard ? 'trade' : 'kline');

export const trade = {
  initAccount(): void {
    void loadAccount();
  },
  /** Calls back once the socket serves the account, or will not for now. */
  updateAccount: (onUpdated?: () => unknown) => loadAccount({ onReady: onUpdated }),
  /** Loads the account's figures anew, and moves to the account that was made current elsewhere. */
  async renewAccount(options?: RequestOptions): Promise<void> {
    const isSameLogin = holdLogin();
    const before = getAccount();
    await store.dispatch(fetchDefaultAccount(options));
    if (!isSameLogin()) return;
    if (isSameTradingAccount(before, getAccount())) void serveLoadedAccount();
    else await loadAccount({ isAccountLoaded: true });
  },
  /**
   * Follows the gateway of the account on the screen to where the broker has moved it. An account that was
   * made current elsewhere takes nobody away from theirs in the middle of an outage.
   */
  async findGateway(): Promise<void> {
    const isSameLogin = holdLogin();
    const host = getAccount()?.server_host;
    const reply = await getDefaultAccount({ isBackground: true }).catch(() => undefined);
    const shown = getAccount();
    // What was loaded meanwhile is newer.
    if (!shown || shown.server_host !== host || !isSameLogin()) return;
    if (!reply?.data || !isSameTradingAccount(reply.data, shown)) return;
    const server_host = reply.data.server_host || shown.server_host;
    const server_name = reply.data.server_name || shown.server_name;
    if (server_host === shown.server_host && server_name === shown.server_name) return;
    store.dispatch(updateCurrentAccount({ server_host, server_name }));
    // The socket stays closed while the app rests.
    webSocketManager.whenServing().catch(() => {});
  },
  /**
   * Opens the page for orders; with a callback, tells that instead whether it is the standard one.
   * Ends once that is done, or cannot be.
   */
  goTradePage: (open: (isStandard: boolean) => void = openTradePage): Promise<void> =>
    loadAccount({
      onReady: () => open(selectTradeMode(store.getState()) === TRADE_MODE.STANDARD),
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
    if (data?.has_real_mt_account || data?.has_demo_mt_account) {
      // Right after a sign-in the account is on its way, or has come meanwhile.
      const { defaultAccount, isSkeletonLoading } = store.getState().account;
      if (!Number(defaultAccount?.loginid) && !isSkeletonLoading) void trade.updateAccount();
      return 1;
    }
    return Number(data?.first_pay_time) <= 0 ? 0 : 2;
  },
};

/** Starts, switches and enters the current trading account. */
export const useTrade = () => trade;
