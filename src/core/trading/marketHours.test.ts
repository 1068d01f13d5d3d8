import { getTradingTimeInfo } from './marketHours';
import {
  DEFAULT_TRADING_SESSIONS,
  minutesToTime,
  normalizeTradingSessions,
  timeToMinutes,
  validateTradingSessions,
} from './sessions';
import type { TradingSessions } from './types';

const MONDAY = 1;
const DAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

/** A moment of the week that begins on Sunday, 2 June 2024, as in "Mon 23:59:30". */
function at(moment: string): number {
  const [day = '', time = ''] = moment.split(' ');
  return Date.parse(`2024-06-0${DAYS.indexOf(day) + 2}T${time.padEnd(8, ':00')}Z`);
}

const week = (day: number, ...times: [string, string][]): TradingSessions => ({
  ...normalizeTradingSessions({}),
  [day]: times.map(([open, close]) => ({ open, close })),
});

const overnight = week(MONDAY, ['22:00', '02:00']);
const evening = week(MONDAY, ['08:00', '24:00']);
const twice = week(MONDAY, ['09:00', '12:00'], ['13:00', '17:00']);

test.each([
  ['Mon 23:59:30', DEFAULT_TRADING_SESSIONS, 'closed until 2024-06-04T00:00:00.000Z', 30],
  ['Fri 21:00', DEFAULT_TRADING_SESSIONS, 'closed until 2024-06-10T00:00:00.000Z', 51 * 3600],
  ['Sat 12:00', undefined, 'closed until 2024-06-10T00:00:00.000Z', 36 * 3600],
  ['Mon 01:00', overnight, 'open until 2024-06-03T02:00:00.000Z', 3600],
  ['Mon 03:00', overnight, 'closed until 2024-06-03T22:00:00.000Z', 19 * 3600],
  ['Mon 23:00', overnight, 'open until 2024-06-04T02:00:00.000Z', 3 * 3600],
  ['Tue 01:00', overnight, 'open until 2024-06-04T02:00:00.000Z', 3600],
  ['Tue 03:00', overnight, 'closed until 2024-06-10T22:00:00.000Z', 163 * 3600],
  ['Mon 23:00', evening, 'open until 2024-06-03T23:59:59.999Z', 3599],
  ['Mon 08:59:30', twice, 'closed until 2024-06-03T09:00:00.000Z', 30],
  ['Mon 12:00', twice, 'closed until 2024-06-03T13:00:00.000Z', 3600],
  ['Mon 17:00', twice, 'closed until 2024-06-10T09:00:00.000Z', 160 * 3600],
  ['Mon 09:00', week(MONDAY, ['09:00', '09:00']), 'closed until 2024-06-10T09:00:00.000Z', 604800],
  ['Mon 09:00', week(MONDAY), 'closed until never', undefined],
])('%s', (moment, sessions, state, seconds) => {
  const offset = 3 * 3600;
  const info = getTradingTimeInfo(offset, sessions, at(moment) - offset * 1000);
  const change = info.nextOpenTime ?? info.nextCloseTime;
  expect(`${info.isTrading ? 'open' : 'closed'} until ${change?.toISOString() ?? 'never'}`).toBe(
    state,
  );
  expect((info.timeUntilOpen ?? info.timeUntilClose)?.totalSeconds).toBe(seconds);
});

test('sessions are read from text or minutes, sorted, and dropped when they are no times', () => {
  const raw = {
    1: [{ open: 540, close: 1440 }],
    2: [
      { open: '10:00', close: '11:00' },
      { open: '9:30', close: '9:45' },
      { open: 540, close: '17:00' },
      { open: '25:00', close: '26:00' },
      null,
    ],
    3: 'closed',
  };
  const sessions = normalizeTradingSessions(raw);
  expect(sessions).toEqual({
    ...week(MONDAY, ['09:00', '24:00']),
    2: [
      { open: '9:30', close: '9:45' },
      { open: '10:00', close: '11:00' },
    ],
  });
  expect(normalizeTradingSessions(undefined)).toBe(DEFAULT_TRADING_SESSIONS);
  expect([sessions, raw, overnight].map(validateTradingSessions)).toEqual([false, false, true]);
});

test('times of day', () => {
  expect(
    ['24:00', '9:30', '9:30:15', '24:30', '12:60', '12', undefined].map(timeToMinutes),
  ).toEqual([1440, 570, 570, 0, 0, 0, 0]);
  expect([-5, 90.7, 1440, 1500, NaN].map(minutesToTime)).toEqual([
    '00:00',
    '01:30',
    '24:00',
    '01:00',
    '00:00',
  ]);
});
