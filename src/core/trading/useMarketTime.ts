import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { formatServerTimeToLocal } from '../format/date';
import { twoDigits } from '../format/duration';
import { useAppActive } from '../hooks/useAppActive';
import { isRecord } from '../records';

import { getTradingTimeInfo, type TradingTimeInfo } from './marketHours';

const NO_TIME = { hours: 0, minutes: 0, seconds: 0, totalSeconds: 0 };

/** The opening on the phone's own clock, as in "Jan 5 09:00 (UTC+8)". */
function describeOpening(opening: Date, offsetSeconds: number, language: string): string {
  const moment = opening.getTime() - offsetSeconds * 1000;
  const zone = dayjs(moment).utcOffset() / 60;
  const pattern = language.startsWith('zh') ? 'zh' : 'en';
  const clock = formatServerTimeToLocal(opening.getTime(), offsetSeconds, pattern);
  return `${clock} (UTC${zone < 0 ? '' : '+'}${zone})`;
}

/** How long the state stands: until the countdown's next second, or until the market has closed. */
function untilNextChange({ isTrading, nextOpenTime, timeUntilClose }: TradingTimeInfo) {
  if (isTrading) return ((timeUntilClose?.totalSeconds ?? 0) + 1) * 1000;
  return nextOpenTime ? 1000 : undefined;
}

/** Follows whether a symbol's market is open, and counts down to its opening. */
export function useMarketTime(sessions: unknown, serverOffsetSeconds = 0) {
  const { i18n } = useTranslation();
  const [now, setNow] = useState(Date.now);
  const refreshMarketTime = () => setNow(Date.now());

  // A symbol that is not loaded yet counts as open.
  const info = isRecord(sessions)
    ? getTradingTimeInfo(serverOffsetSeconds, sessions, now)
    : undefined;
  const delay = info && untilNextChange(info);

  useAppActive(refreshMarketTime);
  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- time went on under the last symbol
    setNow(Date.now());
  }, [sessions, serverOffsetSeconds]);
  useEffect(() => {
    if (delay === undefined) return;
    const timer = setTimeout(() => setNow(Date.now()), delay);
    return () => clearTimeout(timer);
  }, [delay, now]);

  const { timeUntilOpen = null, nextOpenTime = null, status = 'MARKET_OPEN' } = info ?? {};
  const { hours, minutes, seconds, totalSeconds } = timeUntilOpen ?? NO_TIME;
  const isCounting = totalSeconds > 0 && nextOpenTime !== null;
  return {
    status,
    isMarketOpen: status === 'MARKET_OPEN',
    isMarketClosed: status === 'MARKET_CLOSED',
    countdownSeconds: isCounting ? totalSeconds : undefined,
    countdown: {
      hours: twoDigits(hours),
      minutes: twoDigits(minutes),
      seconds: twoDigits(seconds),
    },
    marketOpenTime: isCounting
      ? describeOpening(nextOpenTime, serverOffsetSeconds, i18n.language)
      : undefined,
    refreshMarketTime,
  };
}
