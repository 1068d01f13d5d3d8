import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { usePagedList } from '@/components/lists/usePagedList';
import { exportIbReport, getIbReportList } from '@/core/api/ibReportsApi';
import { useReportExport } from '@/shared/exports/useReportExport';

import type { ReportScope } from '../../pieces/reportScopes';

import {
  buildProxyReportExportParams,
  buildProxyReportListParams,
  NO_PROXY_FILTER,
  type ProxyReportFilterParams,
} from './proxyReportParams';

/** The members of the network with what they have paid, and the file of it. */
export function useProxyReport(onExported: () => void) {
  const { t } = useTranslation('ibReport');
  const [filter, setFilter] = useState(NO_PROXY_FILTER);
  const list = usePagedList({
    query: filter,
    async load(filter, { page, pageSize }) {
      const query = { ...buildProxyReportListParams(filter), page, page_size: pageSize };
      return { rows: (await getIbReportList(query)).data.list };
    },
    idOf: ({ member_id }) => member_id,
  });
  const file = useReportExport({
    filters: filter,
    send: (filter) => exportIbReport(buildProxyReportExportParams(filter)),
    count: (filter) =>
      getIbReportList(
        { ...buildProxyReportExportParams(filter), page: 1, page_size: 10 },
        { isBackground: true },
      ),
    rangeOf: ({ start_time, end_time }) => ({ startDate: start_time, endDate: end_time }),
    withRange: (filter, { startDate, endDate }) => ({
      ...filter,
      start_time: startDate,
      end_time: endDate,
    }),
    onSubmitted: onExported,
    failureText: t('proxyReport.export.failed'),
  });
  /** Also renews the report where the filter is the same as before. */
  function apply(filter: ProxyReportFilterParams): void {
    setFilter(filter);
    list.reload();
  }
  return {
    filter,
    apply,
    showScope: (search_between: ReportScope) =>
      setFilter((filter) => ({ ...filter, search_between })),
    list,
    file,
  };
}
