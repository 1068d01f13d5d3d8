import dayjs, { type Dayjs } from 'dayjs';

import { dayText } from '@/components/forms/DatePicker/quickRanges';

/*
 * Days are those of the phone, written "YYYY-MM-DD"; "" is none. Trades count by the day on which
 * they were closed, which has to be given, and their rebates by the day on which these were booked.
 */

export interface Days {
  start: string;
  end: string;
}

export const NO_DAYS: Days = { start: '', end: '' };

/** The last 31 days, today among them. */
export function getDefaultCommissionDetailsDateRange(today: Dayjs = dayjs()): Days {
  return { start: dayText(today.subtract(30, 'day')), end: dayText(today) };
}

/** The month so far. */
export const getDefaultCommissionDetailsCloseDateRange = (today: Dayjs = dayjs()): Days => ({
  start: dayText(today.startOf('month')),
  end: dayText(today),
});

/** What is wrong with the days of closing: the server looks through one month at a time. */
export function validateCommissionDetailsCloseDateRange(
  start: string,
  end: string,
): 'required' | 'differentMonth' | null {
  if (!start || !end) return 'required';
  return start.slice(0, 7) === end.slice(0, 7) ? null : 'differentMonth';
}

/** No rebate is booked before its trade is closed. */
export const getCommissionDetailsCommissionMinDate = (closeStart: string): string | undefined =>
  closeStart || undefined;

export function isCommissionDetailsCommissionDateRangeValid(
  start: string,
  end: string,
  closeStart: string,
): boolean {
  if (!start && !end) return true;
  // Written like this, days compare as texts do.
  return Boolean(closeStart && start && end) && start >= closeStart && end >= closeStart;
}
