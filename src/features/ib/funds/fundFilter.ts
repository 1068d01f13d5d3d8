import type { FundPeriod, FundTimeType } from '@/core/api/ibFundsApi';
import { convertDateRangeToTimestamps } from '@/core/format/date';

/** What narrows one of the lists, beside its search. */
export interface IbFundFilter {
  /** "" for all. */
  status: string;
  /** What the days are of. */
  time_type: FundTimeType;
  /** Written "YYYY-MM-DD", or "". */
  time_start: string;
  time_end: string;
  /** 1: the days are those of UTC+3, else of the phone. */
  timezone_utc3: 0 | 1;
}

export const COMPLETED = '9';

export const firstFilter = (time_type: FundTimeType): IbFundFilter => ({
  status: COMPLETED,
  time_type,
  time_start: '',
  time_end: '',
  timezone_utc3: 0,
});

/** The days as the server takes them; one that is missing leaves its side open. */
export function buildDepositTimeParams(
  type: FundTimeType,
  start: string,
  end: string,
  isUtc3 = false,
): FundPeriod {
  if (isUtc3) {
    return {
      ...(start && { [`${type}_start_date`]: start }),
      ...(end && { [`${type}_end_date`]: end }),
    };
  }
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(start, end);
  return {
    ...(start && { [`${type}_start`]: startTimestamp }),
    ...(end && { [`${type}_end`]: endTimestamp }),
  };
}
