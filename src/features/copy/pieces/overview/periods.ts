import dayjs, { type ManipulateType } from 'dayjs';

import { convertDateRangeToTimestamps } from '@/core/format/date';

const LENGTHS = {
  7: [7, 'day'],
  14: [14, 'day'],
  30: [30, 'day'],
  90: [3, 'month'],
  180: [6, 'month'],
  365: [1, 'year'],
} as const satisfies Record<number, [number, ManipulateType]>;

/** A period by the days that it has, more or less. */
export type Period = `${keyof typeof LENGTHS}`;

/** Unix seconds. */
export interface Window {
  start_time: number;
  end_time: number;
}

/** From the start of the day that lies the period back, by the calendar, until the end of today. */
export function windowOf(period: Period): Window {
  const now = dayjs();
  const [count, unit] = LENGTHS[period];
  const { startTimestamp, endTimestamp } = convertDateRangeToTimestamps(
    now.subtract(count, unit),
    now,
  );
  return { start_time: startTimestamp, end_time: endTimestamp };
}
