import type { ProxyReportQuery } from '@/core/api/ibReportsApi';
import { convertDateRangeToTimestamps } from '@/core/format/date';
import { toSearchText } from '@/core/format/searchText';

import type { ReportScope } from '../../pieces/reportScopes';

/** What narrows the report. Days are written "YYYY-MM-DD", or "". */
export interface ProxyReportFilterParams {
  /** Finds customers, or those below the members that it names. */
  search_type: 'customer' | 'parent';
  text: string;
  search_between: ReportScope;
  start_time: string;
  end_time: string;
}

export const NO_PROXY_FILTER: ProxyReportFilterParams = {
  search_type: 'customer',
  text: '',
  search_between: '3',
  start_time: '',
  end_time: '',
};

/** Without what does not narrow the report, as its file is asked for. */
export function buildProxyReportExportParams({
  search_type,
  text,
  search_between,
  start_time: start,
  end_time: end,
}: ProxyReportFilterParams): ProxyReportQuery {
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(start, end);
  const wanted = toSearchText(text);
  return {
    search_between: Number(search_between),
    ...(start && { start_time: startTimestamp, start_date: start }),
    ...(end && { end_time: endTimestamp, end_date: end }),
    ...(wanted && { [search_type === 'parent' ? 'parent_keywords' : 'keyword']: wanted }),
  };
}

/** With every field, as its pages are. */
export const buildProxyReportListParams = (filter: ProxyReportFilterParams): ProxyReportQuery => ({
  keyword: '',
  parent_keywords: '',
  start_time: '',
  end_time: '',
  start_date: '',
  end_date: '',
  ...buildProxyReportExportParams(filter),
});

/** "L2"; nothing without a level. */
export const formatProxyReportLevel = (level: number | string | null | undefined): string =>
  level === undefined || level === null || level === '' ? '' : `L${level}`;
