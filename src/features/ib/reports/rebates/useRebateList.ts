import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { usePagedList } from '@/components/lists/usePagedList';
import { exportCommissionIbLogNew, getCommissionIbLogListNew } from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';
import { useToday } from '@/core/hooks/useToday';
import { useReportExport } from '@/shared/exports/useReportExport';

import type { RebateSource } from '../../pieces/rebates/sources';

import {
  buildCommissionDetailsLogParams,
  firstRebateFilter,
  type CommissionDetailsFilterResult,
} from './rebateFilter';

interface RebateListOptions {
  source: RebateSource;
  memberId: Id | undefined;
  onExported: () => void;
}

/** The network's rebates, one by one, and the file of them. */
export function useRebateList({ source: first, memberId, onExported }: RebateListOptions) {
  const { t } = useTranslation('ibReport');
  const [source, setSource] = useState(first);
  const today = useToday();
  const [chosen, setChosen] = useState<CommissionDetailsFilterResult>();
  const filter = chosen ?? firstRebateFilter(String(memberId ?? ''), today);
  const list = usePagedList({
    query: { source, filter },
    async load({ source, filter }, { page, pageSize }) {
      const query = buildCommissionDetailsLogParams(source, filter);
      const { data } = await getCommissionIbLogListNew({ ...query, page, page_size: pageSize });
      const { list, amount, volume, total } = data;
      return { rows: list, amount, volume, count: total };
    },
  });
  const file = useReportExport({
    filters: { source, filter },
    send: ({ source, filter }) =>
      exportCommissionIbLogNew(buildCommissionDetailsLogParams(source, filter)),
    count: ({ source, filter }) =>
      getCommissionIbLogListNew(
        { ...buildCommissionDetailsLogParams(source, filter), page: 1, page_size: 10 },
        { isBackground: true },
      ),
    rangeOf({ filter }) {
      const { start, end } = filter.time_type === 'commission' ? filter.comm : filter.close;
      return { startDate: start, endDate: end };
    },
    withRange({ source, filter }, { startDate, endDate }) {
      const days = { start: startDate, end: endDate };
      const name = filter.time_type === 'commission' ? 'comm' : 'close';
      return { source, filter: { ...filter, [name]: days } };
    },
    onSubmitted: onExported,
    failureText: t('commissionReport.export.failed'),
  });
  /** Also renews the list where the filter is the same as before. */
  function apply(filter: CommissionDetailsFilterResult): void {
    setChosen(filter);
    list.reload();
  }
  return { source, setSource, filter, apply, list, file };
}
