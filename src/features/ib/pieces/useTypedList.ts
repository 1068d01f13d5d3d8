import { useState } from 'react';

import { useReturn } from '@/components/hooks/useReturn';
import { useSearchedList } from '@/components/lists/useSearchedList';
import type { Id, PageQuery } from '@/core/api/shapes';
import { toSearchText } from '@/core/format/searchText';

import { ALL_TIME, type SearchPeriod } from './PeriodSearch';
import { loadRecords } from './savedValues';

interface TypedListOptions<Row> {
  load: (
    query: PageQuery & SearchPeriod & { keyword: string },
  ) => Promise<{ data: { list?: Row[] } }>;
  idOf: (row: Row) => Id | undefined;
  pageSize?: number;
}

/**
 * A list below a `PeriodSearch`, which finds rows as its text is typed. An emptied field leaves them
 * until the list starts anew.
 */
export function useTypedList<Row extends object>({ load, idOf, pageSize }: TypedListOptions<Row>) {
  const [text, setText] = useState('');
  const [period, setPeriod] = useState<SearchPeriod>(ALL_TIME);
  const list = useSearchedList({
    query: period,
    search: text,
    pageSize,
    idOf,
    async load({ search, ...period }, { page, pageSize }) {
      const query = { ...period, page, page_size: pageSize, keyword: toSearchText(search) };
      const rows = await loadRecords(async () => (await load(query)).data.list);
      return { rows, hasMore: rows?.length === pageSize };
    },
  });
  useReturn(list.renew);
  return {
    list,
    /** For the `PeriodSearch`. */
    search: {
      text,
      onChange(next: string) {
        setText(next);
        if (next.trim()) list.ask(next);
      },
      period,
      onPeriod: setPeriod,
    },
  };
}
