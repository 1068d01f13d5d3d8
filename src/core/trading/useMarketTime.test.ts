/*
 * Runs the market clock hook on fake timers and follows it through opening, closing and changes of
 * symbol. Sessions are written on the server's clock, two hours ahead of UTC, so 09:00 there is
 * 07:00Z.
 */
import { act, renderHook } from '@testing-library/react-native';
import dayjs from 'dayjs';

import { normalizeTradingSessions } from './sessions';
import { useMarketTime } from './useMarketTime';

const OFFSET = 2 * 3600;
/**
 * The other six weekdays stay empty, so the next opening after Monday's close is a week away.
 */
const mondayAt = (open: string, close: string) =>
  normalizeTradingSessions({ 1: [{ open, close }] });

beforeEach(() => {
  // 08:59:57 on a Monday on the trade server's clock.
  jest.useFakeTimers({ now: Date.parse('2024-06-03T06:59:57Z') });
});
afterEach(() => jest.useRealTimers());

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('counts down to the opening, opens, and closes again', () => {
  const sessions = mondayAt('09:00', '09:30');
  const { result } = renderHook(() => useMarketTime(sessions, OFFSET));
  const opening = dayjs('2024-06-03T07:00:00Z');
  // Taken from the machine's own time zone, so that the expected text holds wherever the test
  // runs.
  const zone = opening.utcOffset() / 60;
  expect(result.current).toMatchObject({
    isMarketClosed: true,
    countdownSeconds: 3,
    countdown: { hours: '00', minutes: '00', seconds: '03' },
    marketOpenTime: `${opening.format('MMM D HH:mm')} (UTC${zone < 0 ? '' : '+'}${zone})`,
  });

  // Two separate steps, because the next timer is only set once `act` has rendered the last tick.
  advance(1000);
  advance(1000);
  expect(result.current.countdownSeconds).toBe(1);
  advance(1000);
  expect(result.current).toMatchObject({ isMarketOpen: true, countdownSeconds: undefined });
  // The hook wakes one second after the close, at 09:30:01, when 167 hours and some minutes
  // remain.
  advance(30 * 60_000 + 1000);
  expect(result.current).toMatchObject({ isMarketClosed: true, countdown: { hours: '167' } });
});

test('opens also when the opening is less than a second away at first', () => {
  jest.setSystemTime(Date.parse('2024-06-03T06:59:59.500Z'));
  const sessions = mondayAt('09:00', '17:00');
  const { result } = renderHook(() => useMarketTime(sessions, OFFSET));
  // No whole second is left to count, yet the one-second timer must still run.
  expect(result.current).toMatchObject({ isMarketClosed: true, countdownSeconds: undefined });
  advance(1000);
  expect(result.current.isMarketOpen).toBe(true);
});

test('another symbol is judged by the time it is now, and one without sessions is open', () => {
  const { result, rerender } = renderHook(
    ({ sessions }: { sessions: unknown }) => useMarketTime(sessions, OFFSET),
    { initialProps: { sessions: mondayAt('08:00', '17:00') as unknown } },
  );
  // It is now 09:59:57, but the first symbol's timer waits for 17:00, so the new sessions
  // themselves must refresh the time.
  advance(3600_000);
  rerender({ sessions: mondayAt('09:00', '17:00') });
  expect(result.current.isMarketOpen).toBe(true);
  rerender({ sessions: mondayAt('08:00', '09:00') });
  expect(result.current.isMarketClosed).toBe(true);
  rerender({ sessions: undefined });
  expect(result.current).toMatchObject({ isMarketOpen: true, marketOpenTime: undefined });
});
