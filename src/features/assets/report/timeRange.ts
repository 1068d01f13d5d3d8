import dayjs from 'dayjs';

/** "1" thirty days by day, "2" one day by hour. */
export type TimeType = '1' | '2';

/** Up to now, in unix seconds. */
export function getTimeRange(type: TimeType): { start: number; end: number } {
  const now = dayjs();
  const start =
    type === '1' ? now.subtract(30 * 24, 'hour').startOf('day') : now.subtract(24, 'hour');
  return { start: start.unix(), end: now.unix() };
}
