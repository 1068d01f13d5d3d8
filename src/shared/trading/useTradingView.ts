import { useEffect, useEffectEvent, useRef } from 'react';

import { useNetworkReturn } from '@/components/hooks/useNetworkReturn';
import { useAppActive } from '@/core/hooks/useAppActive';
import { useAppEvent } from '@/core/hooks/useAppEvent';
import { useAskingAgain } from '@/core/hooks/useAskingAgain';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { ORDER_TABS, PAGE_SOURCE, type OrderTab, type PageSource } from '@/core/trading/constants';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountLoginId,
  selectAccountServerName,
  selectIsAccountAwaited,
} from '@/store/slice/AccountSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';
import { updateCurrentScreen } from '@/store/slice/MarketDataSlice';
import { clearPeddingOrderList } from '@/store/slice/OrderSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

import { loadPendingCount } from './loadOrders';
import { useOrderPages } from './useOrderPages';
import { resumeWatching, useWatchedRows } from './watchedRows';

interface TradingViewOptions {
  /** The symbol that the screen is about, if any. */
  symbol?: string;
  /** The order list that is shown. Of pending orders that are not, only their number is loaded. */
  tab?: OrderTab;
  /** Loads what else the screen shows and may be out of date by now. */
  onRefresh?: () => void;
}

/**
 * Makes a screen a trading view: while it is in front, quotes and trade events are for it, and its
 * orders are loaded whenever they may have changed unheard.
 */
export function useTradingView(
  source: PageSource,
  { symbol, tab = ORDER_TABS.POSITIONS, onRefresh }: TradingViewOptions = {},
) {
  const positions = useOrderPages(source, 'positions');
  const pending = useOrderPages(source, 'pending');
  const isInFront = useRef(false);

  const ownSymbol = useWatchedRows(source);
  useEffect(() => ownSymbol.show(symbol ? [symbol] : []), [ownSymbol, symbol]);

  /** Renews the orders while they are on screen. */
  function renewOrders(): void {
    void positions.reload();
    if (tab === ORDER_TABS.PENDING) void pending.reload();
    else if (source !== PAGE_SOURCE.QUOTES) void loadPendingCount(source);
  }

  /** Pending orders may be gone by now, and are not shown until they are known to be there. */
  function clearPending(): void {
    if (tab === ORDER_TABS.PENDING) store.dispatch(clearPeddingOrderList({ source }));
  }

  function refresh(): void {
    clearPending();
    renewOrders();
    onRefresh?.();
  }

  /** Loads the orders of the tab alone. */
  function loadTab(): void {
    clearPending();
    if (tab === ORDER_TABS.POSITIONS) void positions.reload();
    if (tab === ORDER_TABS.PENDING) void pending.reload();
  }

  usePageLifecycle(
    () => {
      isInFront.current = true;
      store.dispatch(updateCurrentScreen(source));
      resumeWatching(source);
      refresh();
    },
    () => {
      isInFront.current = false;
      positions.cancel();
      pending.cancel();
      webSocketManager.send('unsuball');
    },
  );

  // Whoever comes to the front with another tab loads everything.
  const onTabChange = useEffectEvent(() => {
    if (isInFront.current) loadTab();
  });
  useEffect(() => onTabChange(), [tab]);

  const onChange = useEffectEvent(() => {
    if (isInFront.current) refresh();
  });
  const onDoubt = () => {
    if (isInFront.current) renewOrders();
  };
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const loginid = useAppSelector(selectAccountLoginId);
  const server = useAppSelector(selectAccountServerName);
  const isAwaited = useAppSelector(selectIsAccountAwaited);
  useEffect(() => onChange(), [isLoggedIn, loginid, server, isAwaited]);
  useAppActive(() => {
    if (isInFront.current) refresh();
  });
  useNetworkReturn(
    () => {
      // A socket that was lost too has the orders renewed once it is back.
      if (webSocketManager.isConnected()) refresh();
      else onRefresh?.();
    },
    { loadsOnFocus: true },
  );
  useAppEvent('gateway:ready', onDoubt);
  useAppEvent('order:unanswered', onDoubt);
  // Without them no profit is known, which some views show without a list.
  useAskingAgain(positions.hasFailed, () => {
    if (isInFront.current) void positions.renew();
  });

  return { positions, pending, refresh, loadTab };
}

export type TradingView = ReturnType<typeof useTradingView>;
