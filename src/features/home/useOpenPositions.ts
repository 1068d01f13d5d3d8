import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useAppActive } from '@/core/hooks/useAppActive';
import { PAGE_SOURCE } from '@/core/trading/constants';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import {
  fetchSymbolInfo,
  selectAccountLoginId,
  selectAccountServerName,
  selectDefaultAccount,
} from '@/store/slice/AccountSlice';
import { selectIsLoggedIn, selectToken } from '@/store/slice/AuthSlice';
import { selectCurrentScreen } from '@/store/slice/MarketDataSlice';
import { fetchOpenPosition, setBaseValueFromOrder, setOrderList } from '@/store/slice/OrderSlice';
import { selectIsWebSocketConnected } from '@/store/slice/WebSocketSlice';
import { isSameTradingAccount } from '@/store/trading/useTrade';
import { webSocketManager } from '@/store/trading/webSocketManager';

const source = PAGE_SOURCE.QUOTES;

/** Lists the account's open positions and has their quotes sent, from which their profit follows. */
export async function loadOpenPositions(): Promise<void> {
  const account = selectDefaultAccount(store.getState());
  if (!account?.loginid || !account.server_name || !selectToken(store.getState())) return;
  const { loginid, server_name: exchange_name } = account;
  const reply = await store.dispatch(
    fetchOpenPosition({ page: 1, exchange_name, loginid: String(loginid), cmd: 1, source }),
  );
  if (!fetchOpenPosition.fulfilled.match(reply)) return;
  if (!isSameTradingAccount(account, selectDefaultAccount(store.getState()))) return;

  const orders = reply.payload.data?.data ?? [];
  for (const order of orders) store.dispatch(setBaseValueFromOrder(order));
  store.dispatch(setOrderList({ source, orders }));
  const symbols = [...new Set(orders.map(({ SYMBOL }) => SYMBOL))];
  if (symbols.length === 0) return;
  // Another trading view may have the socket by now.
  if (selectCurrentScreen(store.getState()) === source) {
    webSocketManager.send(`sub:${symbols.join(',')}`, source);
  }
  void store.dispatch(fetchSymbolInfo({ symbol: symbols }));
}

/** Loads the positions whenever they may have changed unheard while the screen is in view. */
export function useOpenPositions(): void {
  const isFocused = useIsFocused();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const loginid = useAppSelector(selectAccountLoginId);
  const server = useAppSelector(selectAccountServerName);
  const isGatewayBack = useAppSelector(selectIsWebSocketConnected);

  const load = () => {
    if (isFocused) void loadOpenPositions();
  };
  const onChange = useEffectEvent(load);
  useEffect(() => onChange(), [isFocused, isLoggedIn, loginid, server]);
  useEffect(() => {
    if (isGatewayBack) onChange();
  }, [isGatewayBack]);
  useAppActive(load);
}
