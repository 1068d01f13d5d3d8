import { dateOptions, formatDay, nearestDay, startDay, type DateKind } from './dateChoice';

const today = { year: 2025, month: 3, day: 15 };

test.each<[DateKind, string, string]>([
  ['birthday', '', '2007-03-15'],
  ['company', '', '2025-03-15'],
  ['idcard', '', '2025-03-15'],
  ['birthday', '1990-02-28', '1990-02-28'],
  ['birthday', '2007-04-31', '2007-04-30'],
  ['birthday', '1890-12-31', '1890-12-31'],
  ['idcard', '2040-02-29', '2040-02-29'],
  ['company', 'yesterday', '2025-03-15'],
])('the wheels of a %s date begin "%s" at %s', (kind, value, expected) => {
  const day = startDay(kind, value, today);
  expect(formatDay(day)).toBe(expected);
  const { years, months, days } = dateOptions(kind, day, today);
  expect([years, months, days].map((list) => list.length > 0)).toEqual([true, true, true]);
  expect(years).toContain(day.year);
  expect(months).toContain(day.month);
  expect(days).toContain(day.day);
});

test('turning a wheel never leads to a day that the month lacks, nor to a birth in the future', () => {
  expect(nearestDay('idcard', { year: 2025, month: 2, day: 31 }, today).day).toBe(28);
  expect(nearestDay('birthday', { year: 2025, month: 12, day: 31 }, today)).toEqual(today);
});
