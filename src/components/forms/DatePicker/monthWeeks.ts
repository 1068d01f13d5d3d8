import type { Dayjs } from 'dayjs';

import { dayText } from './quickRanges';

/** The days of a month in weeks from Monday; places outside the month are empty. Always six weeks. */
export function monthWeeks(month: Dayjs): string[][] {
  const first = month.startOf('month');
  const offset = (first.day() + 6) % 7;
  const place = (index: number) => {
    const day = first.add(index - offset, 'day');
    return day.isSame(first, 'month') ? dayText(day) : '';
  };
  return Array.from({ length: 6 }, (_, week) =>
    Array.from({ length: 7 }, (_, weekday) => place(week * 7 + weekday)),
  );
}
