import { useState } from 'react';

import type { PageSource } from '@/core/trading/constants';
import { isSameTradingAccount } from '@/core/trading/sameAccount';
import type { MtAccount, OpenOrderRecord } from '@/core/trading/types';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import { selectDefaultAccount } from '@/store/slice/AccountSlice';
import { selectOrderObj, selectPeddingOrderObj } from '@/store/slice/OrderSlice';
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

const selectOrder =
  (kind: OrderKind, { source, ticket }: OrderKey) =>
  (state: RootState) =>
    selectLists[kind](state)[source]?.find(({ TICKET }) => TICKET === ticket);

/** Whether the order was closed, deleted or filled. Of a list that is on its way nobody knows. */
export const selectIsGone = (kind: OrderKind, key: OrderKey) => (state: RootState) =>
  selectLists[kind](state)[key.source] !== undefined && !selectOrder(kind, key)(state);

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
