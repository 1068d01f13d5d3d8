import type { Dayjs } from 'dayjs';

import { NO_DATES, periodOf } from '@/components/forms/dateRange';
import type { IbTradeQuery } from '@/core/api/ibReportsApi';
import type { Id } from '@/core/api/shapes';
import { toSearchText } from '@/core/format/searchText';

import {
  getDefaultCommissionDetailsCloseDateRange,
  getDefaultCommissionDetailsDateRange,
  type Days,
} from '../../pieces/dateRules';
import type { ReportScope } from '../../pieces/reportScopes';
import type { OrderType } from '../../pieces/trades';

export interface TradeReportFilters {
  /** Finds customers, or accounts and orders by their numbers. */
  search_type: 'customer' | 'accountOrder';
  search_text: string;
  /** Their names; none for all. */
  symbol: readonly string[];
  search_between: ReportScope;
  /** What the order does, by its number; "" for all. */
  cmd: string;
  /** When trades were closed, positions opened, and pending orders placed. */
  days: Days;
  /** When closed trades were opened. */
  openDays: Days;
}

/** What each sort of order begins with. `keyword` finds the customer that another report led here with. */
export const buildDefaultTradeReportFilters = (
  orderType: OrderType,
  keyword = '',
  today?: Dayjs,
): TradeReportFilters => ({
  search_type: 'customer',
  search_text: keyword,
  symbol: [],
  search_between: '3',
  cmd: '',
  days:
    orderType === 'stopOrder'
      ? getDefaultCommissionDetailsCloseDateRange(today)
      : getDefaultCommissionDetailsDateRange(today),
  openDays: NO_DATES,
});

const secondsOf = (days: Days) => periodOf({ ...days, label: '' });

export function buildTradeReportParams(
  server: Id,
  { search_type, search_text, symbol, search_between, cmd, days, openDays }: TradeReportFilters,
): IbTradeQuery {
  const period = secondsOf(days);
  const opened = secondsOf(openDays);
  const wanted = toSearchText(search_text);
  return {
    server: String(server),
    search_between: Number(search_between),
    ...(wanted && { [search_type === 'accountOrder' ? 'loginid' : 'keyword']: wanted }),
    ...(cmd && { cmd: Number(cmd) }),
    ...(symbol.length > 0 && { symbol: [...symbol] }),
    ...(period.start_time && period),
    ...(opened.start_time && { open_start: opened.start_time, open_end: opened.end_time }),
  };
}
