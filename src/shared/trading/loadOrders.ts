import type { RequestOptions } from '@/core/http/client';
import type { PageSource } from '@/core/trading/constants';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { fetchSymbolInfo, selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectToken } from '@/store/slice/AuthSlice';
import {
  fetchOpenPosition,
  fetchPeddingPosition,
  selectBaseValueBySymbol,
  selectOrderListBySource,
  selectPeddingOrderListBySource,
  setBaseValueFromOrder,
  setOrderList,
  setOrderNumberObj,
  setPeddingOrderList,
  setPeddingOrderNumber,
} from '@/store/slice/OrderSlice';
import { webSocketManager } from '@/store/trading/webSocketManager';

export const PAGE_SIZE = 20;

const KINDS = {
  /** All of them come in the first page. */
  positions: {
    fetch: fetchOpenPosition,
    query: { cmd: 1 },
    select: selectOrderListBySource,
    store: setOrderList,
    count: setOrderNumberObj,
  },
  pending: {
    fetch: fetchPeddingPosition,
    query: { cmd: 2, pageSize: PAGE_SIZE },
    select: selectPeddingOrderListBySource,
    store: setPeddingOrderList,
    count: setPeddingOrderNumber,
  },
} as const;

export type OrderKind = keyof typeof KINDS;

interface Outcome {
  hasFailed: boolean;
  nextPage?: number;
}

export const countOrders = (kind: OrderKind, source: PageSource): number =>
  KINDS[kind].select(source)(store.getState()).length;

const getAccount = () => selectDefaultAccount(store.getState());

/** Asks for orders of the current account; undefined when there is none, or another one by now. */
async function request(
  source: PageSource,
  fetch: typeof fetchOpenPosition,
  query: { page: number; cmd: 1 | 2; pageSize?: number; options?: RequestOptions },
) {
  const account = getAccount();
  if (!account?.loginid || !account.server_name || !selectToken(store.getState())) return undefined;
  const { loginid, server_name: exchange_name } = account;
  const reply = await store.dispatch(
    fetch({ ...query, exchange_name, loginid: String(loginid), source }),
  );
  return isSameTradingAccount(account, getAccount()) ? reply : undefined;
}

/** Has the quotes of the orders sent, from which their profit and their distance follow. */
function watch(source: PageSource, orders: OpenOrderRecord[]): void {
  const symbols = [...new Set(orders.map(({ SYMBOL }) => SYMBOL).filter(Boolean))];
  if (symbols.length === 0) return;
  webSocketManager.send(`sub:${symbols.join(',')}`, source);
  void store.dispatch(fetchSymbolInfo({ symbol: symbols }));
}

/** Loads a page of orders into the store, unless it is not wanted any more when it arrives. */
export async function loadOrders(
  kind: OrderKind,
  source: PageSource,
  page: number,
  isWanted: () => boolean,
  options?: RequestOptions,
): Promise<Outcome> {
  const { fetch, query, ...slice } = KINDS[kind];
  const reply = await request(source, fetch, { page, ...query, options });
  if (!reply || !isWanted()) return { hasFailed: false };
  if (!fetch.fulfilled.match(reply)) {
    // A further page may be asked for again, the first by reloading.
    return { hasFailed: true, nextPage: page > 1 ? page : undefined };
  }

  const { data: loaded, total } = reply.payload.data;
  for (const order of kind === 'positions' ? loaded : []) {
    const isValued = selectBaseValueBySymbol(order.SYMBOL)(store.getState());
    if (!isValued) store.dispatch(setBaseValueFromOrder(order));
  }
  const held = page === 1 ? [] : slice.select(source)(store.getState());
  const tickets = new Set(held.map(({ TICKET }) => TICKET));
  const orders = [...held, ...loaded.filter(({ TICKET }) => !tickets.has(TICKET))];
  // The number first: a list that seems complete tells which orders are gone.
  store.dispatch(slice.count({ source, total }));
  store.dispatch(slice.store({ source, orders }));
  watch(source, loaded);

  // Positions come all at once, unless there are more than anybody should have.
  const hasMore = [PAGE_SIZE, reply.payload.apiParams.pageSize].includes(loaded.length);
  return { hasFailed: false, nextPage: hasMore ? page + 1 : undefined };
}

/** Tells how many pending orders there are, for a badge. */
export async function loadPendingCount(source: PageSource): Promise<void> {
  const query = { page: 1, pageSize: 10, cmd: 2 } as const;
  const reply = await request(source, fetchPeddingPosition, query);
  if (!reply || !fetchPeddingPosition.fulfilled.match(reply)) return;
  store.dispatch(setPeddingOrderNumber({ source, total: reply.payload.data.total }));
}
