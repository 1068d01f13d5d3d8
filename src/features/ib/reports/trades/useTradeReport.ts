import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { usePagedList } from '@/components/lists/usePagedList';
import {
  exportTradeReport,
  getPendOrderist,
  getPositionList,
  getStopOrderList,
} from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';
import { useToday } from '@/core/hooks/useToday';
import { useReportExport } from '@/shared/exports/useReportExport';

import type { OrderType } from '../../pieces/trades';

import {
  buildDefaultTradeReportFilters,
  buildTradeReportParams,
  type TradeReportFilters,
} from './tradeReportParams';

const ENDPOINTS = {
  stopOrder: { getPage: getStopOrderList, trade_type: 'trade' },
  position: { getPage: getPositionList, trade_type: 'position' },
  pend: { getPage: getPendOrderist, trade_type: 'order' },
} as const;

interface Shown {
  server: Id;
  orderType: OrderType;
  filters: TradeReportFilters;
}

/** Each server and sort of orders begins without filters of the broker's own. */
type Chosen = Omit<Shown, 'filters'> & { filters?: TradeReportFilters };

/** The range by which a file is made shorter. */
const exportedDays = ({ filters }: Shown): 'openDays' | 'days' =>
  filters.openDays.start ? 'openDays' : 'days';

const TIMES = { stopOrder: 'close', position: 'open', pend: 'pendingTime' } as const;

const timeOf = (shown: Shown) =>
  exportedDays(shown) === 'openDays' ? 'open' : TIMES[shown.orderType];

interface TradeReportOptions {
  firstServer: Id;
  /** Finds the customer that the report was opened for. */
  initialKeyword: string | undefined;
  onExported: () => void;
}

/** The orders of the network on one server, and the file of them. */
export function useTradeReport({ firstServer, initialKeyword, onExported }: TradeReportOptions) {
  const { t } = useTranslation('ibReport');
  /** Holds for each server and sort of orders, until the broker chooses filters of their own. */
  const [keyword, setKeyword] = useState(initialKeyword);
  const today = useToday();
  const [chosen, setChosen] = useState<Chosen>({ server: firstServer, orderType: 'stopOrder' });
  const first = buildDefaultTradeReportFilters(chosen.orderType, keyword, today);
  const shown: Shown = { ...chosen, filters: chosen.filters ?? first };

  const list = usePagedList({
    query: shown,
    async load({ server, orderType, filters }, { page, pageSize }) {
      const query = { ...buildTradeReportParams(server, filters), page, page_size: pageSize };
      const { data } = await ENDPOINTS[orderType].getPage(query);
      return { rows: data.list, summary: data.total_data };
    },
  });

  /** Also renews what is shown already. */
  function show(part: Partial<Chosen>) {
    setChosen((chosen) => ({ ...chosen, ...part }));
    list.reload();
  }

  const file = useReportExport({
    filters: shown,
    send: ({ server, orderType, filters }) =>
      exportTradeReport({
        ...buildTradeReportParams(server, filters),
        trade_type: ENDPOINTS[orderType].trade_type,
      }),
    count: ({ server, orderType, filters }) =>
      ENDPOINTS[orderType].getPage(
        { ...buildTradeReportParams(server, filters), page: 1, page_size: 10 },
        { isBackground: true },
      ),
    rangeOf(shown) {
      const { start, end } = shown.filters[exportedDays(shown)];
      return { startDate: start, endDate: end };
    },
    withRange: (shown, { startDate, endDate }) => ({
      ...shown,
      filters: { ...shown.filters, [exportedDays(shown)]: { start: startDate, end: endDate } },
    }),
    maxExportDays: 360,
    onSubmitted: onExported,
    failureText: t('tradeReport.export.failed'),
  });

  return {
    ...shown,
    list,
    summary: list.newestPage?.summary,
    showServer: (server: Id) => show({ server, filters: undefined }),
    showOrders: (orderType: OrderType) => show({ orderType, filters: undefined }),
    applyFilters(filters: TradeReportFilters) {
      setKeyword('');
      show({ filters });
    },
    exportWith: (filters: TradeReportFilters) => file.start({ ...shown, filters }),
    isExporting: file.isExporting,
    exportSheets: file.sheets,
    /** What the days of a refused export are of, by the key of its text. */
    exportedTime: file.refusedFilters && timeOf(file.refusedFilters),
  };
}
