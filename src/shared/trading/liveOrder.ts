import { useState } from 'react';

import type { PageSource } from '@/core/trading/constants';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { MtAccount, OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import {
  selectOrderNumberObj,
  selectOrderObj,
  selectPeddingOrderNumberObj,
  selectPeddingOrderObj,
} from '@/store/slice/OrderSlice';
import type { RootState } from '@/store/types';

import type { OrderKind } from './loadOrders';

export type OrderAccount = Pick<MtAccount, 'loginid' | 'server_name'> | null | undefined;

/**
 * An order of the current account, as sheets and questions name it. A part of it may be closed, or all
 * of it, while they are open: what it is now they read where they show it, and again when they send.
 */
export interface OrderKey {
  /** The trading view that lists it. */
  source: PageSource;
  ticket: number;
}

const selectLists = { positions: selectOrderObj, pending: selectPeddingOrderObj };
const selectCounts = { positions: selectOrderNumberObj, pending: selectPeddingOrderNumberObj };

const selectOrder =
  (kind: OrderKind, { source, ticket }: OrderKey) =>
  (state: RootState) =>
    selectLists[kind](state)[source]?.find(({ TICKET }) => TICKET === ticket);

/**
 * Whether the order was closed, deleted or filled: the gateway has said so, or a complete list lacks it.
 * A list that is loaded anew begins with its first page.
 */
export const selectIsGone = (kind: OrderKind, key: OrderKey) => (state: RootState) => {
  const list = selectLists[kind](state)[key.source];
  if (!list || selectOrder(kind, key)(state)) return false;
  const isComplete = list.length >= (selectCounts[kind](state)[key.source] ?? 0);
  return isComplete || state.order.gone[kind].includes(key.ticket);
};

/** The position of this moment; none when it is gone, or when another account is the current one. */
export function readPosition(account: OrderAccount, key: OrderKey): OpenOrderRecord | undefined {
  const state = store.getState();
  // Two servers may have given the same ticket.
  if (!isSameTradingAccount(account, selectDefaultAccount(state))) return undefined;
  return selectOrder('positions', key)(state);
}

/** The order as it is now. What leaves the screen goes on showing what it showed. */
export function useLiveOrder(
  kind: OrderKind,
  key: OrderKey,
  isOpen: boolean,
): OpenOrderRecord | undefined {
  const now = useAppSelector(selectOrder(kind, key));
  const [shown, setShown] = useState(now);
  if (isOpen && now && now !== shown) setShown(now);
  return shown;
}
