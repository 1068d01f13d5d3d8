/*
 * Holds the state behind a list of payments: the kind shown, the scope, the search, and one filter
 * for each kind. These go into the query of a single searched list, whose loader comes from the
 * current kind and turns each answer into rows. The route's parameters only give the starting
 * state, so the setters returned here are what moves it afterwards.
 */
import { useState } from 'react';

import { useReturn } from '@/components/hooks/useReturn';
import { useSearchedList } from '@/components/lists/useSearchedList';
import type { IbFundRecord } from '@/core/api/ibFundsApi';
import type { ParamsRead } from '@/core/navigation/routeParams';

import { firstFilter, type IbFundFilter } from './fundFilter';
import { FUND_KINDS } from './fundKinds';
import { buildFundQuery, type FundSearchType } from './fundQuery';

const PAGE_SIZE = 15;

/** The kind that the route names, by its key or its place. */
function kindOf({ oryType, tabIndex = 0 }: ParamsRead<'FundsIb'>): number {
  // An unknown or missing key gives -1, and then the tab index counts, capped at the last kind:
  // with three kinds, a tabIndex of 7 opens index 2.
  const named = FUND_KINDS.findIndex(({ key }) => key === oryType);
  return named >= 0 ? named : Math.min(tabIndex, FUND_KINDS.length - 1);
}

/** The payments of the broker's customers, one kind at a time. What opens the screen says which. */
export function useFunds(params: ParamsRead<'FundsIb'>) {
  const [kindIndex, setKind] = useState(() => kindOf(params));
  const [scope, setScope] = useState('0');
  const [search, setSearch] = useState<{ type: FundSearchType; text: string }>({
    type: 'member',
    text: String(params.member_id ?? ''),
  });
  const [filters, setFilters] = useState(() =>
    FUND_KINDS.map(({ times }) => firstFilter(times[0]!.key)),
  );
  const kind = FUND_KINDS[kindIndex]!;
  const filter = filters[kindIndex]!;
  // Replaces the current kind's entry in a copy of the array, so the other kinds keep their
  // filters when the user switches.
  const setFilter = (next: IbFundFilter) => setFilters((filters) => filters.with(kindIndex, next));

  const list = useSearchedList({
    query: { kind: kind.key, scope, searchType: search.type, filter },
    search: search.text,
    pageSize: PAGE_SIZE,
    async load(asked, { page, pageSize }) {
      const { data } = await kind.load(buildFundQuery(asked, page, pageSize));
      const rows = data.list ?? [];
      // A full page is taken to mean that more may follow: 15 rows give true, 14 end the list.
      return { ...data, rows, hasMore: rows.length === pageSize };
    },
    idOf: ({ id }: IbFundRecord) => id,
  });
  useReturn(list.renew);

  return {
    list,
    kind,
    kindIndex,
    setKind,
    scope,
    setScope,
    search,
    /** An emptied field finds everything again at once; other texts wait for the search key. */
    changeSearch(type: FundSearchType, text: string) {
      setSearch({ type, text });
      // The text is handed over because the state set above isn't readable until the next render.
      if (type === search.type && !text.trim() && search.text.trim()) list.ask(text);
    },
    filter,
    applyFilter(next: IbFundFilter) {
      setFilter(next);
      list.ask();
    },
    resetFilter() {
      setFilter(firstFilter(kind.times[0]!.key));
      setSearch(({ type }) => ({ type, text: '' }));
      list.ask('');
    },
  };
}
