import type { Dayjs } from 'dayjs';

import type { CommissionReportQuery } from '@/core/api/ibReportsApi';
import { convertDateRangeToTimestamps } from '@/core/format/date';
import { toExactText } from '@/core/format/searchText';
import type { CountryData } from '@/core/types';

import { getDefaultCommissionDetailsDateRange, type Days } from '../dateRules';

/** What the days of the filter are of: registration, or the latest trade. */
export type CommissionReportTimeType = 'register' | 'trade';

export const DEFAULT_COMMISSION_REPORT_TIME_TYPE = 'trade';

/** What narrows a report on what members have earned. */
export interface CommissionReportFilter {
  keyword: string;
  country: CountryData | null;
  time_type: CommissionReportTimeType;
  days: Days;
}

export const firstReportFilter = (today?: Dayjs): CommissionReportFilter => ({
  keyword: '',
  country: null,
  time_type: DEFAULT_COMMISSION_REPORT_TIME_TYPE,
  days: getDefaultCommissionDetailsDateRange(today),
});

/** For the list, its file, and the count of what that would hold. */
export function buildCommissionReportParams({
  keyword,
  country,
  time_type,
  days: { start, end },
}: CommissionReportFilter): CommissionReportQuery {
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(start, end);
  const wanted = toExactText(keyword);
  const name = time_type === 'register' ? 'open' : 'trade';
  return {
    ...(wanted && { keyword: wanted }),
    ...(country && { country: country.name }),
    ...(start && { [`${name}_start`]: startTimestamp }),
    ...(end && { [`${name}_end`]: endTimestamp }),
  };
}
