import { useState } from 'react';

import { usePagedList } from '@/components/lists/usePagedList';
import { useListRenewal } from '@/components/lists/useRenewal';
import { orderCloseChildListApi, orderCloseListApi } from '@/core/api/tradeApi';
import { ACCOUNT_TYPE } from '@/core/trading/constants';
import type { ClosedOrder, ClosedPosition, PositionExit } from '@/core/trading/types';
import { PAGE_SIZE } from '@/shared/trading/loadOrders';
import { useAppSelector } from '@/store/hooks';
import {
  selectAccountLoginId,
  selectAccountServerId,
  selectAccountType,
} from '@/store/slice/AccountSlice';

/** MT4 accounts list their closed orders, MT5 accounts their positions with all exits summed. */
export type ClosedRow =
  { type: 'MT4'; record: ClosedOrder } | { type: 'MT5'; record: ClosedPosition };

/** The current account as histories name it; null when there is none. */
export function useHistoryAccount() {
  const loginid = useAppSelector(selectAccountLoginId);
  const server_id = useAppSelector(selectAccountServerId);
  return loginid && server_id ? { loginid, server_id } : null;
}

export interface HistoryOptions {
  /** Another number renews what is shown, and leaves the member where they are. */
  loads?: number;
  /** Another number begins anew. */
  openings?: number;
  /** False loads nothing. */
  isWanted?: boolean;
}

/** The closed orders or positions of the current account. */
export function useClosedOrders({ loads = 0, openings = 0, isWanted = true }: HistoryOptions = {}) {
  const account = useHistoryAccount();
  const accountType = useAppSelector(selectAccountType);
  const query = isWanted && account ? { ...account, accountType, openings } : null;
  const list = usePagedList({
    query,
    pageSize: PAGE_SIZE,
    async load({ loginid, server_id, accountType }, { page, pageSize }) {
      const isGrouped = accountType === ACCOUNT_TYPE.MT5;
      const { data } = await orderCloseListApi({
        loginid: String(loginid),
        server_id,
        page,
        page_size: pageSize,
        ...(isGrouped && { is_group: 1 }),
      });
      const records = data.list;
      const rows = records.map((record) => ({ type: record.accountType ?? accountType, record }));
      return {
        rows: rows.filter(({ type }) => type in ACCOUNT_TYPE) as ClosedRow[],
        hasMore: records.length === PAGE_SIZE,
      };
    },
    idOf: ({ type, record }) => (type === 'MT5' ? record.position_id : record.ticket),
    renewsTop: true,
  });
  useListRenewal(loads, query, list);
  return list;
}

/** The exits of a closed position of the account that is current when they are first shown. */
export function usePositionExits(positionId: number | undefined) {
  const currentAccount = useHistoryAccount();
  const [account] = useState(currentAccount);
  return usePagedList({
    query: account && positionId ? { ...account, positionId } : null,
    pageSize: PAGE_SIZE,
    async load({ loginid, server_id, positionId }, { page, pageSize }) {
      const { data } = await orderCloseChildListApi({
        loginid: String(loginid),
        server_id,
        page,
        page_size: pageSize,
        position_id: positionId,
      });
      const rows = data.list;
      const count = (page - 1) * pageSize + rows.length;
      // Without a total there is but this page.
      return { rows, hasMore: rows.length > 0 && count < Number(data.total) };
    },
    idOf: ({ ticket, order }: PositionExit) => ticket ?? order,
  });
}
