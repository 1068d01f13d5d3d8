import dayjs from 'dayjs';

import {
  convertDateRangeToTimestamps,
  dateToTimestamp,
  formatDate,
  formatDates,
  formatDateTime,
  formatDateTimer,
  formatIsoTimeToLocalTime,
  formatServerTimeToLocal,
  formatSettlePeriod,
  formatTimestampToLocalClock,
  formatTimestampToTimeString,
  formatTimestampToTimezone,
  getAlignedRangePastFuture,
  timestampToFullDateTime,
} from './date';

/** The unix second at which the phone's own clock shows this, in whichever zone the tests run. */
const local = (year: number, month: number, day: number, hour = 0, minute = 0, second = 0) =>
  new Date(year, month, day, hour, minute, second).getTime() / 1000;

const MARCH_1 = local(2024, 2, 1);

test.each([
  ['2024-03-01 00:00:00', MARCH_1],
  ['2024-03-01T23:59:59', local(2024, 2, 1, 23, 59, 59)],
  ['2024-03-01', Date.UTC(2024, 2, 1) / 1000],
  ['2024-03-01 08:00:00+08:00', Date.UTC(2024, 2, 1) / 1000],
  [1700000000999, 1700000000],
  [new Date(1700000000999), 1700000000],
  [dayjs(1700000000999), 1700000000],
])('dateToTimestamp(%j) is %d', (value, seconds) => {
  expect(dateToTimestamp(value)).toBe(seconds);
});

test('a range of days reaches from the first to the last local second', () => {
  const range = { startTimestamp: MARCH_1, endTimestamp: local(2024, 2, 31, 23, 59, 59) };
  expect(convertDateRangeToTimestamps('2024-03-01', '2024-03-31')).toEqual(range);
  expect(convertDateRangeToTimestamps(new Date(2024, 2, 1, 15), dayjs('2024/03/31'))).toEqual(
    range,
  );
  expect(convertDateRangeToTimestamps('', null)).toEqual({
    startTimestamp: NaN,
    endTimestamp: NaN,
  });
});

test('ranges up to now count calendar days', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 8, 15, 30) });
  expect(getAlignedRangePastFuture(7)).toEqual({
    start_time: MARCH_1,
    end_time: local(2024, 2, 8, 15, 30),
  });
  expect(convertDateRangeToTimestamps()).toEqual({
    startTimestamp: local(2024, 2, 8),
    endTimestamp: local(2024, 2, 8, 23, 59, 59),
  });
  jest.useRealTimers();
});

test('server times show on the local clock', () => {
  const time = local(2024, 2, 1, 9, 5, 7);
  expect(formatDate(time)).toBe('2024/03/01');
  expect(formatDate(`${time}.9`, 'YYYY-MM-DD HH:mm:ss')).toBe('2024-03-01 09:05:07');
  expect([0, '', null, 'abc', `${time}abc`].map((value) => formatDate(value))).toEqual(
    Array(5).fill('-'),
  );
  for (const format of [formatDates, formatDateTime, formatDateTimer, timestampToFullDateTime]) {
    expect([0, '0', '', undefined].map(format)).toEqual(Array(4).fill('-'));
  }
  expect(formatTimestampToLocalClock(time)).toBe('09:05:07');
  expect(formatTimestampToLocalClock(time * 1000, true)).toBe('09:05:07');
  expect(formatTimestampToLocalClock(0)).toBe('--:--:--');
});

test('a settlement period needs both of its days', () => {
  expect(formatSettlePeriod(`${MARCH_1}-${local(2024, 2, 31)}`)).toBe('2024-03-01 - 2024-03-31');
  expect(
    ['', null, 0, String(MARCH_1), `${MARCH_1}-`, '0-0'].map((period) =>
      formatSettlePeriod(period),
    ),
  ).toEqual(Array(6).fill('-'));
});

test('quote times show on the UTC clock', () => {
  const time = Date.UTC(2024, 2, 1, 22, 5, 7) / 1000;
  expect(formatTimestampToTimeString(time, 3)).toBe('01:05:07');
  expect(formatTimestampToTimeString(time, -23)).toBe('23:05:07');
  expect(formatTimestampToTimeString(0)).toBe('--:--:--');
  expect(formatTimestampToTimezone(time, 10800)).toBe('03-01 22:05:07 GMT+3');
  expect(formatTimestampToTimezone(time)).toBe('03-01 22:05:07 GMT+0');
  expect(formatTimestampToTimezone(time, -18000)).toBe('03-01 22:05:07 GMT-5');
});

test('shifted times follow the language', () => {
  expect(formatIsoTimeToLocalTime('2024-03-01 09:05:00', 3600)).toBe('Mar 1 10:05');
  expect(formatServerTimeToLocal('2024-03-01 09:05:00', 3600, 'zhCn')).toBe('3月1日 08:05');
  expect(formatServerTimeToLocal(MARCH_1 * 1000, 0, 'kr')).toBe('3월1일 00:00');
  expect([formatIsoTimeToLocalTime(''), formatIsoTimeToLocalTime('soon')]).toEqual(['', '']);
});
