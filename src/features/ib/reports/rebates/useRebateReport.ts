import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { usePagedList } from '@/components/lists/usePagedList';
import { exportCommissionIbReport, getIbCommList } from '@/core/api/ibReportsApi';
import { useToday } from '@/core/hooks/useToday';
import { useReportExport } from '@/shared/exports/useReportExport';

import {
  buildCommissionReportParams,
  firstReportFilter,
  type CommissionReportFilter,
} from '../../pieces/rebates/reportFilter';

/** What the members of the network have earned, and the file of it. */
export function useRebateReport(onExported: () => void) {
  const { t } = useTranslation('ibReport');
  const today = useToday();
  const [chosen, setChosen] = useState<CommissionReportFilter>();
  const filter = chosen ?? firstReportFilter(today);
  const list = usePagedList({
    query: filter,
    async load(filter, { page, pageSize }) {
      const query = { ...buildCommissionReportParams(filter), page, page_size: pageSize };
      const { data } = await getIbCommList(query);
      return { rows: data.list, ...data.all };
    },
  });
  const file = useReportExport({
    filters: filter,
    send: (filter) => exportCommissionIbReport(buildCommissionReportParams(filter)),
    count: (filter) =>
      getIbCommList(
        { ...buildCommissionReportParams(filter), page: 1, page_size: 10 },
        { isBackground: true },
      ),
    rangeOf: ({ days }) => ({ startDate: days.start, endDate: days.end }),
    withRange: (filter, { startDate, endDate }) => ({
      ...filter,
      days: { start: startDate, end: endDate },
    }),
    onSubmitted: onExported,
    failureText: t('commissionReport.export.failed'),
  });
  /** Also renews the report where the filter is the same as before. */
  function apply(filter: CommissionReportFilter): void {
    setChosen(filter);
    list.reload();
  }
  return { filter, apply, list, file };
}
