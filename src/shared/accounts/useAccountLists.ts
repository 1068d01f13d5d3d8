import { EventEmitter } from 'eventemitter3';
import { createContext, useEffect, useEffectEvent } from 'react';

import { useLoaded, type Loaded } from '@/components/lists/useLoaded';
import {
  getExchangeMyAccount,
  getOptMyAccount,
  getSafetyGuaranteeTipInfo,
} from '@/core/api/accountApi';
import type { SafetyTipInfo, TradingAccountRecord } from '@/core/trading/types';
import { useAppSelector } from '@/store/hooks';
import { selectAccountLoginId } from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';
import { trade } from '@/store/trading/useTrade';

import { ACCOUNT_TAB, type AccountTab } from './accountSheets';
import { sortAccounts } from './sortAccounts';

type Source = 'platform' | 'external';

const requests = new EventEmitter<Record<Source, () => void>>();

/** After an action on an account: brings the lists on screen up to date. */
export const reloadAccounts = (source: Source): void => void requests.emit(source);

export interface AccountList {
  records: readonly TradingAccountRecord[];
  state: 'loading' | 'failed' | 'ready';
  reload: () => void;
}

export interface AccountLists {
  lists: Record<AccountTab, AccountList>;
  /** How far the member has come; the last that was heard. */
  safetyTip: SafetyTipInfo | undefined;
}

const toList = (
  { data, status, reload }: Loaded<unknown>,
  records: readonly TradingAccountRecord[],
): AccountList => {
  const withoutList = data === undefined && status === 'failed' ? 'failed' : 'ready';
  return { records, state: status === 'loading' ? 'loading' : withoutList, reload };
};

/** The member's accounts, loaded anew at each `opening` of the sheet that shows them. */
export function useAccountLists(opening: number | undefined): AccountLists {
  const keys = opening === undefined ? null : [opening];
  const platform = useLoaded(
    keys,
    () => getOptMyAccount({ type: 'all', sort_type: 'newest' }),
    { keepsData: true }, // for the counts on the tabs
  );
  const external = useLoaded(keys, () => getExchangeMyAccount({ sort_type: 'newest' }), {
    keepsData: true,
  });
  const safetyTip = useLoaded(keys && [], getSafetyGuaranteeTipInfo).data;

  const refreshPlatform = useEffectEvent(() => void platform.refresh());
  const reloadExternal = useEffectEvent(() => external.reload());
  useEffect(() => {
    const [onPlatform, onExternal] = [() => refreshPlatform(), () => reloadExternal()];
    requests.on('platform', onPlatform).on('external', onExternal);
    return () => void requests.off('platform', onPlatform).off('external', onExternal);
  }, []);

  const { live, demo, archived } = sortAccounts(platform.data ?? []);
  const bound = external.data ?? [];

  // The first account of a member becomes the current one without their doing.
  const isWithoutAccount = Number(useAppSelector(selectAccountLoginId)) === 0;
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const usable = live.length + demo.length + bound.length;
  useEffect(() => {
    if (isLoggedIn && isWithoutAccount && usable > 0) void trade.updateAccount();
  }, [isLoggedIn, isWithoutAccount, usable]);

  return {
    lists: {
      [ACCOUNT_TAB.REAL]: toList(platform, live),
      [ACCOUNT_TAB.DEMO]: toList(platform, demo),
      [ACCOUNT_TAB.ARCHIVED]: toList(platform, archived),
      [ACCOUNT_TAB.EXTERNAL]: toList(external, bound),
    },
    safetyTip,
  };
}

interface AccountListsOfBar extends AccountLists {
  /** What the screen reloads after a switch of account. */
  initData?: () => unknown;
}

export const AccountListsContext = createContext<AccountListsOfBar | null>(null);
