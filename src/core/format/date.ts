import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';

import { i18n } from '../i18n';

dayjs.extend(utc);

/** A time as the server sends it, in unix seconds. */
type ServerTime = number | string | null | undefined;
type DateValue = Dayjs | Date | number | string;

const NO_DATE = '-';
const NO_CLOCK = '--:--:--';

/** The message-key word of each weekday, from 1 (Monday) to 7 (Sunday). */
export const WEEKDAY_KEYS = [
  '',
  'monday',
  'tuesday',
  'wednesday',
  'thursday',
  'friday',
  'saturday',
  'sunday',
] as const;

export const getCurrentWeekday = (): number => dayjs().day();

/**
 * Reads texts by the rules of ISO 8601: a date alone is midnight UTC, a date and time
 * without a zone is local. Not every engine takes a blank in place of the "T".
 */
const toNativeDate = (value: Date | number | string): Date =>
  new Date(typeof value === 'string' ? value.replace(/^(\d{4}-\d\d-\d\d) +/, '$1T') : value);

export const dateToTimestamp = (value: DateValue): number =>
  dayjs.isDayjs(value) ? value.unix() : Math.floor(toNativeDate(value).getTime() / 1000);

/** The first and the last second of a range of local days. A day that is empty gives NaN. */
export const convertDateRangeToTimestamps = (
  start?: DateValue | null,
  end?: DateValue | null,
): { startTimestamp: number; endTimestamp: number } => ({
  startTimestamp: dayjs(start).startOf('day').unix(),
  endTimestamp: dayjs(end).endOf('day').unix(),
});

/** From the start of the local day that many days ago until now. */
export function getAlignedRangePastFuture(days: number): { start_time: number; end_time: number } {
  const now = dayjs();
  return { start_time: now.subtract(days, 'day').startOf('day').unix(), end_time: now.unix() };
}

const parseSeconds = (time: ServerTime): Dayjs => dayjs.unix(parseInt(String(time), 10));

/** The server sends 0 for what has not happened. */
const isDate = (date: Dayjs | undefined): date is Dayjs => !!date?.isValid() && date.unix() !== 0;

function formatSeconds(time: ServerTime, pattern: string): string {
  const date = parseSeconds(time);
  return isDate(date) ? date.format(pattern) : NO_DATE;
}

export const formatDate = (time: ServerTime, pattern = 'YYYY/MM/DD'): string =>
  Number(time) ? formatSeconds(time, pattern) : NO_DATE;

export const formatDateTime = (time: ServerTime): string => formatSeconds(time, 'YYYY/MM/DD HH:mm');
export const formatDateTimer = (time: ServerTime): string =>
  formatSeconds(time, 'YYYY-MM-DD HH:mm');
export const formatDates = (time: ServerTime): string => formatSeconds(time, 'YYYY-MM-DD');
export const timestampToFullDateTime = (time: ServerTime): string =>
  formatSeconds(time, 'YYYY-MM-DD HH:mm:ss');

/** For trades, whose times everyone reads alike. */
export function timestampToUtcDateTime(time: ServerTime): string {
  const date = parseSeconds(time);
  return isDate(date) ? date.utc().format('YYYY-MM-DD HH:mm:ss') : NO_DATE;
}

/** Shows a period such as "1700000000-1700604800" as its two days. */
export function formatSettlePeriod(period?: ServerTime, pattern = 'YYYY-MM-DD'): string {
  const [start, end] = String(period ?? '')
    .split('-')
    .map(parseSeconds);
  return isDate(start) && isDate(end)
    ? `${start.format(pattern)} - ${end.format(pattern)}`
    : NO_DATE;
}

export function formatTimestampToLocalClock(time: ServerTime, isMilliseconds = false): string {
  const amount = Number(time);
  return amount ? dayjs(isMilliseconds ? amount : amount * 1000).format('HH:mm:ss') : NO_CLOCK;
}

/** The UTC clock, moved by whole hours. */
export function formatTimestampToTimeString(time: ServerTime, hourOffset = 0): string {
  const seconds = Number(time);
  return seconds
    ? dayjs
        .utc(seconds * 1000)
        .add(hourOffset, 'hour')
        .format('HH:mm:ss')
    : NO_CLOCK;
}

/** For quote times, which are on the trade server's clock already: the offset only names the zone. */
export function formatTimestampToTimezone(time: ServerTime, offsetSeconds = 0): string {
  const seconds = Number(time);
  if (!seconds) return NO_CLOCK;
  const hours = Math.floor(offsetSeconds / 3600);
  return `${dayjs.utc(seconds * 1000).format('MM-DD HH:mm:ss')} GMT${hours < 0 ? '' : '+'}${hours}`;
}

function dayAndClockPattern(language: string): string {
  if (language.startsWith('zh') || language === 'jp') return 'M月D日 HH:mm';
  return language === 'kr' ? 'M월D일 HH:mm' : 'MMM D HH:mm';
}

/** Shows an ISO text, or milliseconds, moved by an offset. */
export function formatIsoTimeToLocalTime(
  time: number | string | null | undefined,
  offsetSeconds = 0,
  language?: string,
): string {
  if (!time) return '';
  const date = dayjs(toNativeDate(time)).add(offsetSeconds, 'second');
  return date.isValid() ? date.format(dayAndClockPattern(language || i18n.language)) : '';
}

/** The same for a time on the server's clock, which is ahead by the offset. */
export const formatServerTimeToLocal = (
  time: number | string | null | undefined,
  offsetSeconds = 0,
  language?: string,
): string => formatIsoTimeToLocalTime(time, -offsetSeconds, language);
