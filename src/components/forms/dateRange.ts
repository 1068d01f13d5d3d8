import dayjs, { type Dayjs } from 'dayjs';

import { convertDateRangeToTimestamps } from '@/core/format/date';

import { dayText } from './DatePicker/quickRanges';

/** Days of the phone's calendar, written "YYYY-MM-DD"; both "" for no limit. */
export interface DateRange {
  start: string;
  end: string;
  /** The name of the quick option that was chosen. */
  label: string;
}

export const NO_DATES: DateRange = { start: '', end: '', label: '' };

/** From the day so many days ago until today. */
export const lastDays = (days: number, today: Dayjs = dayjs()): DateRange => ({
  start: dayText(today.subtract(days, 'day')),
  end: dayText(today),
  label: '',
});

/** The first and the last second in unix time, as the server's filters take them. */
export function periodOf({ start, end }: DateRange) {
  if (!start || !end) return { start_time: '', end_time: '' } as const;
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(start, end);
  return { start_time: startTimestamp, end_time: endTimestamp };
}
