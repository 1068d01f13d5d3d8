import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useReturn } from '@/components/hooks/useReturn';
import { useLoaded } from '@/components/lists/useLoaded';
import { useSearchedList } from '@/components/lists/useSearchedList';
import {
  exportMyMembersAll,
  getMyMembersAll,
  getMyMembersStatic,
  type IbCustomer,
} from '@/core/api/ibCustomersApi';
import { Toast } from '@/core/toast';
import {
  buildMyCustomerExportPayload,
  buildMyCustomerPayload,
} from '@/shared/customers/myCustomerPayload';
import { useReportExport } from '@/shared/exports/useReportExport';

import { loadRecords } from '../pieces/savedValues';
import { useAssignAgent } from '../pieces/useAssignAgent';

import {
  exportTargetOf,
  NO_FILTER,
  NO_SEARCH,
  type CustomerFilter,
  type CustomerSearch,
} from './customerFilter';

const DEFAULT_MODULE = 'common.download_module.my_clients';

/** An empty text finds everybody, whatever it would be compared with. */
const wantedOf = (search: CustomerSearch): CustomerSearch =>
  search.searchValue.trim() ? search : NO_SEARCH;

/** The broker's customers with their figures, and the file of them. */
export function useMyCustomers(onExported: () => void) {
  const { t } = useTranslation('ibCustomer');
  const [search, setSearch] = useState(NO_SEARCH);
  const [filter, setFilter] = useState(NO_FILTER);
  const list = useSearchedList({
    query: filter,
    search: wantedOf(search),
    async load({ search, ...filter }, { page, pageSize }) {
      const payload = buildMyCustomerPayload({ ...filter, ...search }, { page, pageSize });
      const rows = await loadRecords(async () => (await getMyMembersAll(payload)).data.list);
      return { rows, hasMore: rows.length === pageSize };
    },
    idOf: ({ member_id }: IbCustomer) => member_id,
    // Whoever no longer matches a filter would stay among the rows below, and the next page begin too late.
    renewsTop: filter === NO_FILTER,
  });
  const { search: shownSearch, ...shownFilter } = list.shown;
  /** Each start of the list renews the figures. */
  const [starts, setStarts] = useState(0);
  const figures = useLoaded([{ ...shownFilter, ...shownSearch }, starts], ([filters]) =>
    getMyMembersStatic(buildMyCustomerExportPayload(filters)),
  );

  useReturn(() => Promise.all([list.renew(), figures.refresh()]));
  function ask(next = search): void {
    list.ask(wantedOf(next));
    setStarts((count) => count + 1);
  }
  /** What has cost the rows has mostly cost the figures too. */
  function retry(): void {
    list.retry?.();
    if (figures.status === 'failed') figures.reload();
  }

  const file = useReportExport({
    filters: { ...filter, ...search },
    async send(filters) {
      const { data } = await exportMyMembersAll(buildMyCustomerExportPayload(filters));
      return { data: { ...data, module_name: data.module_name || DEFAULT_MODULE } };
    },
    onDuplicate: () => Toast.warning(t('export.duplicate')),
    count: (filters) => getMyMembersAll(buildMyCustomerPayload(filters), { isBackground: true }),
    rangeOf: (filters) =>
      exportTargetOf(filters) === 'register'
        ? { startDate: filters.registerStartDate, endDate: filters.registerEndDate }
        : { startDate: filters.lastTradeStartDate, endDate: filters.lastTradeEndDate },
    withRange: (filters, { startDate, endDate }) =>
      exportTargetOf(filters) === 'register'
        ? { ...filters, registerStartDate: startDate, registerEndDate: endDate }
        : { ...filters, lastTradeStartDate: startDate, lastTradeEndDate: endDate },
    maxExportDays: 31,
    onSubmitted: onExported,
    failureText: t('export.failed'),
  });

  return {
    list: {
      ...list,
      ask,
      retry: list.retry && retry,
      async refresh() {
        await Promise.all([list.refresh(), figures.refresh()]);
      },
    },
    figures,
    agents: useAssignAgent(),
    file,
    filter,
    search,
    /** An emptied field finds everybody again at once; other texts wait for the search key. */
    changeSearch(searchType: CustomerSearch['searchType'], searchValue: string) {
      const next = { searchType, searchValue };
      setSearch(next);
      if (!searchValue.trim() && search.searchValue.trim()) ask(next);
    },
    apply(search: CustomerSearch, filter: CustomerFilter) {
      setSearch(search);
      setFilter(filter);
      ask(search);
    },
  };
}
