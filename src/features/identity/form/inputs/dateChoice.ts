import {
  closestDay,
  generateDays,
  generateMonths,
  getToday,
  type Day,
} from '@/components/forms/timeRange';

import { asksFor } from '../../fieldMeaning';

/** What a date tells, on which the years to choose from depend. */
export type DateKind = 'birthday' | 'company' | 'idcard';

/** Stands for a document that does not expire. */
export const LONG_TERM = '2199-12-31';

export function dateKindOf(field: string): DateKind {
  if (asksFor(field, 'birthday')) return 'birthday';
  return asksFor(field, 'foundation') ? 'company' : 'idcard';
}

/** The years before and after this one, and where the wheels begin without a date. */
const YEARS: Record<DateKind, { before: number; after: number; start: number }> = {
  birthday: { before: 100, after: 0, start: -18 },
  company: { before: 125, after: 0, start: 0 },
  idcard: { before: 50, after: 50, start: 0 },
};

/** Days stay texts: as a moment, the day would be another one west of Greenwich. */
function parseDay(text: string): Day | undefined {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(text) ?? [];
  return year ? { year: Number(year), month: Number(month), day: Number(day) } : undefined;
}

const pad = (number: number, length = 2): string => String(number).padStart(length, '0');

/** "2007-03-15" */
export const formatDay = ({ year, month, day }: Day): string =>
  [pad(year, 4), pad(month), pad(day)].join('-');

/** The last day that can be chosen. */
const lastDay = (kind: DateKind, today: Day): Day => {
  const { after } = YEARS[kind];
  return after > 0 ? { year: today.year + after, month: 12, day: 31 } : today;
};

/** The nearest day that the calendar has and the kind allows. */
export const nearestDay = (kind: DateKind, day: Day, today = getToday()): Day =>
  closestDay(lastDay(kind, today), { ...day, month: Math.min(Math.max(day.month, 1), 12) });

/** Where the wheels begin. */
export function startDay(kind: DateKind, value: string, today = getToday()): Day {
  const byDefault = { ...today, year: today.year + YEARS[kind].start };
  return nearestDay(kind, parseDay(value) ?? byDefault, today);
}

/** What the three wheels offer while this day is chosen. */
export function dateOptions(kind: DateKind, { year, month }: Day, today = getToday()) {
  const { before, after } = YEARS[kind];
  const years = Array.from({ length: before + after + 1 }, (_, i) => today.year - before + i);
  const last = lastDay(kind, today);
  return {
    // A saved year can lie outside of what is offered today.
    years: [...new Set([...years, year])].sort((one, other) => one - other),
    months: generateMonths(last, year),
    days: generateDays(last, year, month),
  };
}
