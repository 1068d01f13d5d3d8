/*
 * Turns a symbol's weekly trading hours, as text or minutes, into one sorted list per weekday, and
 * converts times of day to and from minutes. Reading is lenient: a bad session is dropped and the
 * rest of its day kept. The separate type guard changes nothing and rejects the whole week for one
 * bad time.
 */
import { twoDigits } from '../format/duration';
import { isRecord } from '../records';

import type { TradingSession, TradingSessions } from './types';

const END_OF_DAY = '24:00';
export const MINUTES_PER_DAY = 24 * 60;
const DAYS = [0, 1, 2, 3, 4, 5, 6];
const TIME_OF_DAY = /^([01]?\d|2[0-3]):[0-5]\d$/;

/**
 * One array serves four weekdays, so changing it in place would change them all.
 */
const WEEKDAY: TradingSession[] = [{ open: '00:00', close: '23:59' }];

export const DEFAULT_TRADING_SESSIONS: TradingSessions = {
  0: [],
  1: WEEKDAY,
  2: WEEKDAY,
  3: WEEKDAY,
  4: WEEKDAY,
  5: [{ open: '00:00', close: '21:00' }],
  6: [],
};

export const isValidTimeFormat = (time: unknown): boolean =>
  time === END_OF_DAY || (typeof time === 'string' && TIME_OF_DAY.test(time));

/** Minutes since midnight, whatever seconds follow; 0 for what is no time of day. */
export function timeToMinutes(time: unknown): number {
  if (time === END_OF_DAY) return MINUTES_PER_DAY;
  if (typeof time !== 'string') return 0;
  // Seconds fall away, so "09:30:15" gives 570; "9" leaves the minutes NaN, which fails the
  // comparisons below and gives 0.
  const [hours = NaN, minutes = NaN] = time.split(':').map(Number);
  const isTimeOfDay = hours >= 0 && hours < 24 && minutes >= 0 && minutes < 60;
  return isTimeOfDay ? hours * 60 + minutes : 0;
}

export function minutesToTime(value: number): string {
  const total = Math.max(0, Math.floor(value) || 0);
  if (total === MINUTES_PER_DAY) return END_OF_DAY;
  // Larger values wrap into the next day: 1500 becomes "01:00", while exactly 1440 has already
  // returned as "24:00".
  const minutes = total % MINUTES_PER_DAY;
  return `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
}

/**
 * A missing or mixed pair becomes text such as "undefined" or "540", which the caller's format
 * check then drops.
 */
function readSession({ open, close }: Record<string, unknown>): TradingSession {
  return typeof open === 'number' && typeof close === 'number'
    ? { open: minutesToTime(open), close: minutesToTime(close) }
    : { open: String(open), close: String(close) };
}

/** Reads the sessions of a symbol as the server writes them: times as text or in minutes. */
export function normalizeTradingSessions(raw: unknown): TradingSessions {
  if (!isRecord(raw)) return DEFAULT_TRADING_SESSIONS;
  const readDay = (sessions: unknown) =>
    (Array.isArray(sessions) ? sessions : [])
      .filter(isRecord)
      .map(readSession)
      .filter(({ open, close }) => isValidTimeFormat(open) && isValidTimeFormat(close))
      .sort((a, b) => timeToMinutes(a.open) - timeToMinutes(b.open));
  // A weekday missing from the record gets an empty list, not its default hours.
  return Object.fromEntries(DAYS.map((day) => [day, readDay(raw[day])]));
}

/** Stricter than what `normalizeTradingSessions` accepts: every day, and no "24:00". */
export const validateTradingSessions = (raw: unknown): raw is TradingSessions =>
  isRecord(raw) &&
  DAYS.every((day) => {
    const sessions = raw[day];
    return (
      Array.isArray(sessions) &&
      sessions.every(
        (session) =>
          isRecord(session) &&
          [session.open, session.close].every(
            (time) => typeof time === 'string' && TIME_OF_DAY.test(time),
          ),
      )
    );
  });
