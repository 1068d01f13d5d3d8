import dayjs, { type Dayjs } from 'dayjs';

import { getDatePickerQuickRange } from '@/components/forms/DatePicker/quickRanges';
import type { CommissionDay } from '@/core/api/agentDashboardApi';
import { toNumber } from '@/core/format/amount';

import { NO_DAYS, type Days } from '../../pieces/dateRules';

/** The periods of the chart, by the quick range of the date picker that has the same days. */
export const REBATE_PERIODS = [
  { value: '0', label: 'all', range: 0 },
  { value: '1', label: 'week', range: 3 },
  { value: '2', label: 'month', range: 5 },
  { value: '3', label: 'year', range: 7 },
] as const;

export type RebatePeriod = (typeof REBATE_PERIODS)[number]['value'];

export function daysOfPeriod(period: RebatePeriod, now: Dayjs = dayjs()): Days {
  const { range } = REBATE_PERIODS[Number(period)]!;
  const days = getDatePickerQuickRange(range, now);
  if (!days) return NO_DAYS;
  return { start: days.startDate.format('YYYY-MM-DD'), end: days.endDate.format('YYYY-MM-DD') };
}

export interface RebatePoint {
  /** "MM-DD". */
  label: string;
  direct: number;
  indirect: number;
}

/** Servers write a day in seconds, in milliseconds or as a text. */
function dayOf(time: CommissionDay['date_start']): Dayjs | undefined {
  if (time === undefined || time === null || time === '') return undefined;
  const number = Number(time);
  if (Number.isNaN(number)) return dayjs(time);
  return number > 1e12 ? dayjs(number) : dayjs.unix(number);
}

const pointOf = (label: string, day?: CommissionDay): RebatePoint => ({
  label,
  direct: toNumber(day?.direct_commission_amount),
  indirect: toNumber(day?.other_commission_amount),
});

/** The days that the server knows of; a week has all seven. */
export function rebatePoints(
  period: RebatePeriod,
  { start }: Days,
  days: readonly CommissionDay[],
): RebatePoint[] {
  if (period !== '1') {
    return days.map((day) => {
      const date = toNumber(day.date_start) === 0 ? undefined : dayOf(day.date_start);
      return pointOf(date?.format('MM-DD') ?? '-', day);
    });
  }
  return Array.from({ length: 7 }, (_, index) => {
    const date = dayjs(start).add(index, 'day');
    const day = days.find(({ date_start }) => dayOf(date_start)?.isSame(date, 'day'));
    return pointOf(date.format('MM-DD'), day);
  });
}
