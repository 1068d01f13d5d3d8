import { useState } from 'react';

import { useReturn } from '@/components/hooks/useReturn';
import { useSearchedList } from '@/components/lists/useSearchedList';
import { getMtList } from '@/core/api/ibCustomersApi';
import { toSearchText } from '@/core/format/searchText';

/** Whose accounts are listed: all, the broker's own, those of direct customers, those of all others. */
export const ACCOUNT_LEVELS = [
  { key: '0', title: 'accountManage.filters.all' },
  { key: '1', title: 'accountManage.filters.self' },
  { key: '2', title: 'accountManage.filters.direct' },
  { key: '3', title: 'accountManage.filters.allnext' },
] as const;

export interface AccountSearch {
  level: string;
  keyword: string;
}

/** The trading accounts of the network. */
export function useAccounts({ level, keyword }: AccountSearch) {
  const list = useSearchedList({
    query: { level: Number(level) },
    search: keyword,
    async load({ level, search }, { page, pageSize }) {
      const keyword = toSearchText(search);
      const { data } = await getMtList({ page, page_size: pageSize, keyword, level });
      const rows = data.list;
      return { rows, hasMore: rows.length === pageSize };
    },
  });
  useReturn(list.renew);
  return list;
}

/** What the tab is searched by, which outlives a look at another one. */
export const useAccountSearch = () => useState<AccountSearch>({ level: '0', keyword: '' });
