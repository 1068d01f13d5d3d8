import { twoDigits } from '../format/duration';

import {
  DEFAULT_TRADING_SESSIONS,
  MINUTES_PER_DAY,
  normalizeTradingSessions,
  timeToMinutes,
} from './sessions';
import type { TradingSession, TradingSessions } from './types';

// A time on the trade server's clock is a `Date` whose UTC fields show what that clock shows.

const MINUTE = 60_000;
const DAY = MINUTES_PER_DAY * MINUTE;

interface TimeUntil {
  hours: number;
  minutes: number;
  seconds: number;
  totalSeconds: number;
}

export interface TradingTimeInfo {
  isTrading: boolean;
  status: 'MARKET_OPEN' | 'MARKET_CLOSED';
  message: string;
  /** On the trade server's clock. */
  nextOpenTime: Date | null;
  nextCloseTime: Date | null;
  timeUntilOpen: TimeUntil | null;
  timeUntilClose: TimeUntil | null;
}

const getAdjustedCurrentTime = (offsetSeconds: number, now = Date.now()): Date =>
  new Date(now + offsetSeconds * 1000);

const startOfDay = (time: Date): number => Math.floor(time.getTime() / DAY) * DAY;
const getDateSeconds = (time: Date): number =>
  Math.floor((time.getTime() - startOfDay(time)) / 1000);

const inMinutes = ({ open, close }: TradingSession) => ({
  open: timeToMinutes(open),
  close: timeToMinutes(close),
});

function sessionContainsSecond(session: TradingSession, second: number): boolean {
  const { open, close } = inMinutes(session);
  const hasOpened = second >= open * 60;
  const isBeforeClose = second < close * 60;
  return open <= close ? hasOpened && isBeforeClose : hasOpened || isBeforeClose;
}

/** The session of the day before that runs past midnight and has not closed yet. */
function getActivePreviousDayCrossSession(time: Date, sessions: TradingSessions) {
  const yesterday = (time.getUTCDay() + 6) % 7;
  return sessions[yesterday]?.find((session) => {
    const { open, close } = inMinutes(session);
    return open > close && getDateSeconds(time) < close * 60;
  });
}

const getRunningSession = (time: Date, sessions: TradingSessions): TradingSession | undefined =>
  getActivePreviousDayCrossSession(time, sessions) ??
  sessions[time.getUTCDay()]?.find((session) =>
    sessionContainsSecond(session, getDateSeconds(time)),
  );

export const isInTradingSession = (
  serverTime: Date,
  sessions: TradingSessions = DEFAULT_TRADING_SESSIONS,
): boolean => getRunningSession(serverTime, sessions) !== undefined;

export function getNextTradingSessionStart(
  serverTime: Date,
  sessions: TradingSessions = DEFAULT_TRADING_SESSIONS,
): Date | null {
  const minuteNow = Math.floor(getDateSeconds(serverTime) / 60);
  for (let days = 0; days <= 7; days++) {
    const opening = sessions[(serverTime.getUTCDay() + days) % 7]
      ?.map(({ open }) => timeToMinutes(open))
      .find((open) => days > 0 || open > minuteNow);
    if (opening !== undefined) {
      return new Date(startOfDay(serverTime) + days * DAY + opening * MINUTE);
    }
  }
  return null;
}

export function getCurrentTradingSessionEnd(
  serverTime: Date,
  sessions: TradingSessions = DEFAULT_TRADING_SESSIONS,
): Date | null {
  const session = getRunningSession(serverTime, sessions);
  if (!session) return null;
  const { open, close } = inMinutes(session);
  const today = startOfDay(serverTime);
  if (close === MINUTES_PER_DAY) return new Date(today + DAY - 1);
  const endsTomorrow = open > close && getDateSeconds(serverTime) >= open * 60;
  return new Date(today + close * MINUTE + (endsTomorrow ? DAY : 0));
}

function buildTimeUntil(target: Date | null, now: Date): TimeUntil | null {
  if (!target) return null;
  const totalSeconds = Math.max(0, Math.floor((target.getTime() - now.getTime()) / 1000));
  return {
    hours: Math.floor(totalSeconds / 3600),
    minutes: Math.floor((totalSeconds % 3600) / 60),
    seconds: totalSeconds % 60,
    totalSeconds,
  };
}

/** Whether the market is open, and when that changes. `now` is in milliseconds of the phone's clock. */
export function getTradingTimeInfo(
  offsetSeconds = 0,
  sessions: unknown = DEFAULT_TRADING_SESSIONS,
  now?: number,
): TradingTimeInfo {
  const week = normalizeTradingSessions(sessions);
  const serverTime = getAdjustedCurrentTime(offsetSeconds, now);
  const isTrading = isInTradingSession(serverTime, week);
  const nextCloseTime = getCurrentTradingSessionEnd(serverTime, week);
  const nextOpenTime = isTrading ? null : getNextTradingSessionStart(serverTime, week);
  return {
    isTrading,
    status: isTrading ? 'MARKET_OPEN' : 'MARKET_CLOSED',
    message: isTrading ? 'Market is open' : 'Market is closed',
    nextOpenTime,
    nextCloseTime,
    timeUntilOpen: buildTimeUntil(nextOpenTime, serverTime),
    timeUntilClose: buildTimeUntil(nextCloseTime, serverTime),
  };
}

export const formatTimeUntilOpen = (time: TimeUntil | null): string =>
  time ? [time.hours, time.minutes, time.seconds].map(twoDigits).join(':') : '';

/** The clocks side by side, to see why a market counts as open or closed. */
export function getUTCTimeInfo(offsetSeconds = 0) {
  const now = new Date();
  const serverTime = getAdjustedCurrentTime(offsetSeconds, now.getTime());
  return {
    localTime: now.toString(),
    utcTime: now.toISOString(),
    serverTime: serverTime.toISOString().replace('Z', ''),
    serverWeekday: serverTime.getUTCDay(),
    serverHour: serverTime.getUTCHours(),
    serverMinute: serverTime.getUTCMinutes(),
    offsetSeconds,
    deviceOffsetMinutes: -now.getTimezoneOffset(),
  };
}
