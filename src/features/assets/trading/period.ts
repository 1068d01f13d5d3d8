import dayjs, { type Dayjs } from 'dayjs';

import type { ReportPeriod } from '@/core/api/assetsApi';
import { convertDateRangeToTimestamps } from '@/core/format/date';

export const PERIODS = ['all', 'yesterday', 'last_week', 'this_month', 'last_month'] as const;
export type PeriodName = (typeof PERIODS)[number];

/** The first and the last day; weeks begin on Sunday, whatever the language. */
function daysOf(period: Exclude<PeriodName, 'all'>, today: Dayjs): [Dayjs, Dayjs] {
  switch (period) {
    case 'yesterday':
      return [today.subtract(1, 'day'), today.subtract(1, 'day')];
    case 'last_week': {
      const end = today.subtract(today.day() + 1, 'day');
      return [end.subtract(6, 'day'), end];
    }
    case 'this_month':
      return [today.startOf('month'), today.endOf('month')];
    case 'last_month': {
      const month = today.startOf('month').subtract(1, 'month');
      return [month, month.endOf('month')];
    }
  }
}

function boundsOf([first, last]: [Dayjs, Dayjs]): ReportPeriod {
  const [start, end] = [first.format('YYYY-MM-DD'), last.format('YYYY-MM-DD')];
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(start, end);
  return { start_time: startTimestamp, end_time: endTimestamp };
}

/** Whole days of the phone's calendar. */
export const calculateDateRange = (period: PeriodName, today: Dayjs): ReportPeriod =>
  period === 'all' ? { start_time: 0, end_time: 0 } : boundsOf(daysOf(period, today));

/** From the same date a month ago, or the last one of a shorter month, until today. */
export const lastMonthToToday = (): ReportPeriod =>
  boundsOf([dayjs().subtract(1, 'month'), dayjs()]);
