import dayjs, { type Dayjs } from 'dayjs';

import { figuresInOrder } from '@/core/format/figuresInOrder';
import { i18n } from '@/core/i18n';

/** The first day that can be chosen is the first of this year, the last one is today. */
export const FIRST_YEAR = 2020;

/** A day of the phone's calendar; months count from 1. */
export interface Day {
  year: number;
  month: number;
  day: number;
}

export interface DayRange {
  start: Day;
  end: Day;
}

/** Whole local days, as `TimeSelect` hands them back. */
export interface TimeSelectResult {
  /** "05.03.2024" */
  startDate: string;
  endDate: string;
  startYear: number;
  startMonth: number;
  startDay: number;
  endYear: number;
  endMonth: number;
  endDay: number;
  /** The first and the last millisecond. */
  startDateStamp: number;
  endDateStamp: number;
  /** The quick choice with these days; "" when there is none. */
  selectedQuickKey: QuickKey | '';
  selectedQuickLabel: string;
  isAll: boolean;
}

/** Days and months that the calendar lacks run over into the next ones. */
const dateOf = ({ year, month, day }: Day): Dayjs => dayjs(new Date(year, month - 1, day));
const dayOf = (date: Dayjs): Day => ({
  year: date.year(),
  month: date.month() + 1,
  day: date.date(),
});

const upTo = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

export const generateYears = (today: Day): number[] => upTo(FIRST_YEAR, today.year);
export const generateMonths = (today: Day, year: number): number[] =>
  upTo(1, year === today.year ? today.month : 12);
export const generateDays = (today: Day, year: number, month: number): number[] =>
  upTo(
    1,
    year === today.year && month === today.month
      ? today.day
      : dateOf({ year, month, day: 1 }).daysInMonth(),
  );

/** The day itself, or the last one that its year and month have. */
export function closestDay(today: Day, { year, month, day }: Day): Day {
  const closestMonth = Math.min(month, generateMonths(today, year).length);
  const days = generateDays(today, year, closestMonth);
  return { year, month: closestMonth, day: Math.min(day, days.length) };
}

/** The day in which a moment lies; what is no moment, or still to come, counts as today. */
export function dayAt(today: Day, time: unknown): Day {
  const date = dayjs(typeof time === 'number' ? time : NaN);
  if (!date.isValid() || date.isAfter(dateOf(today))) return today;
  const { year, ...rest } = dayOf(date);
  return closestDay(today, { year: Math.max(year, FIRST_YEAR), ...rest });
}

export const getToday = (): Day => dayOf(dayjs());

const since = (months: number) => (today: Day) => ({
  start: dayOf(dateOf({ ...today, month: today.month - months, day: today.day + 1 })),
  end: today,
});
const daysBefore = (today: Day, days: number) => dayOf(dateOf({ ...today, day: today.day - days }));

const QUICK_RANGES = {
  all: (today: Day) => ({ start: { year: FIRST_YEAR, month: 1, day: 1 }, end: today }),
  today: (today: Day) => ({ start: today, end: today }),
  yesterday: (today: Day) => ({ start: daysBefore(today, 1), end: daysBefore(today, 1) }),
  '7days': (today: Day) => ({ start: daysBefore(today, 6), end: today }),
  '1month': since(1),
  '6months': since(6),
  '1year': since(12),
} satisfies Record<string, (today: Day) => DayRange>;

export type QuickKey = keyof typeof QUICK_RANGES;
export const QUICK_KEYS = Object.keys(QUICK_RANGES) as QuickKey[];

export const quickRange = (today: Day, key: QuickKey): DayRange => QUICK_RANGES[key](today);

const isSameDay = (a: Day, b: Day) => a.year === b.year && a.month === b.month && a.day === b.day;

/** The first quick choice with exactly these days. */
export const matchingQuickKey = (today: Day, { start, end }: DayRange): QuickKey | undefined =>
  QUICK_KEYS.find((key) => {
    const quick = quickRange(today, key);
    return isSameDay(quick.start, start) && isSameDay(quick.end, end);
  });

/** "05.03.2024" */
export const dottedDay = (day: Day): string => dateOf(day).format('DD.MM.YYYY');

export function describeRange(today: Day, range: DayRange): TimeSelectResult {
  const { start, end } = range;
  const key = matchingQuickKey(today, range);
  const plain = ({ year, month, day }: Day) => `${year}-${month}-${day}`;
  return {
    startDate: dottedDay(start),
    endDate: dottedDay(end),
    startYear: start.year,
    startMonth: start.month,
    startDay: start.day,
    endYear: end.year,
    endMonth: end.month,
    endDay: end.day,
    startDateStamp: dateOf(start).startOf('day').valueOf(),
    endDateStamp: dateOf(end).endOf('day').valueOf(),
    selectedQuickKey: key ?? '',
    selectedQuickLabel: key
      ? i18n.t(`date:quickOptions.${key}`)
      : figuresInOrder(`${plain(start)} ${i18n.t('date:to')} ${plain(end)}`),
    isAll: key === 'all',
  };
}
