import dayjs, { type Dayjs } from 'dayjs';

/** The quick options by their place among the texts. */
export const ALL = 0;
export const YESTERDAY = 2;
const LAST_OPTION = 8;

export interface DayRange {
  startDate: Dayjs;
  endDate: Dayjs;
}

/** How the screens write a day. */
export const dayText = (date: Dayjs | Date): string => dayjs(date).format('YYYY-MM-DD');

const readBound = (bound?: Date | string | null): Dayjs | undefined => {
  const date = dayjs(bound || null).startOf('day');
  return date.isValid() ? date : undefined;
};

/** The first selectable day; nothing when there is no bound, or none that can be read. */
export const normalizeDatePickerMinDate = (minDate?: string) => readBound(minDate);
export const normalizeDatePickerMaxDate = (maxDate?: Date) => readBound(maxDate);

/** Weeks begin on Monday in every language. */
const startOfWeek = (date: Dayjs) => date.startOf('day').subtract((date.day() + 6) % 7, 'day');

function rangeOf(option: number, now: Dayjs): DayRange | undefined {
  const period = (startDate: Dayjs, unit: 'day' | 'week' | 'month' | 'year'): DayRange => ({
    startDate,
    endDate: startDate.add(1, unit).subtract(1, 'day'),
  });
  switch (option) {
    case 1:
      return period(now.startOf('day'), 'day');
    case 2:
      return period(now.startOf('day').subtract(1, 'day'), 'day');
    case 3:
      return period(startOfWeek(now), 'week');
    case 4:
      return period(startOfWeek(now).subtract(1, 'week'), 'week');
    case 5:
      return period(now.startOf('month'), 'month');
    case 6:
      return period(now.startOf('month').subtract(1, 'month'), 'month');
    case 7:
      return period(now.startOf('year'), 'year');
    case 8:
      return period(now.startOf('year').subtract(1, 'year'), 'year');
  }
}

/** The whole days of an option, ended early by the last selectable day. "All" has none. */
export function getDatePickerQuickRange(
  option: number,
  now: Dayjs,
  maxDate?: Date,
): DayRange | undefined {
  const range = rangeOf(option, now);
  const last = normalizeDatePickerMaxDate(maxDate);
  return range && last?.isBefore(range.endDate) ? { ...range, endDate: last } : range;
}

/** An option that begins outside the bounds would hand back days that cannot be picked. */
export function isDatePickerQuickOptionDisabled(
  option: number,
  minDate?: string,
  maxDate?: Date,
): boolean {
  const start = rangeOf(option, dayjs())?.startDate;
  if (!start) return false;
  return (
    start.isBefore(normalizeDatePickerMinDate(minDate) ?? start) ||
    start.isAfter(normalizeDatePickerMaxDate(maxDate) ?? start)
  );
}

/** The first option with exactly these days; -1 when there is none. */
export function getMatchingQuickOption(start: string, end: string, maxDate?: Date): number {
  if (!start || !end) return -1;
  for (let option = ALL + 1; option <= LAST_OPTION; option++) {
    const range = getDatePickerQuickRange(option, dayjs(), maxDate);
    if (range && dayText(range.startDate) === start && dayText(range.endDate) === end) {
      return option;
    }
  }
  return -1;
}
