/*
 * Pins down the text of a settlement cycle, the window of the net value and the filling of
 * drawdown days. The clock is frozen, so dates that count back from today come out the same on
 * every run.
 */
import dayjs from 'dayjs';

import { i18n } from '@/core/i18n';

import { lastDrawdowns, netValueWindow } from './dailyFigures';
import { settlementCycle } from './settlementCycle';

// Months count from 0 here, so 4 is May and now is 31 May 2026, 15:30 local time.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 31, 15, 30) }));
afterEach(() => jest.useRealTimers());

const unix = (text: string) => dayjs(text).unix();

// The weekday '9' is out of range and falls back to Monday; an unknown cycle such as 'quarter'
// comes back as it is.
test.each([
  ['weeks', ['5', '22:00:00'], 'Weekly Friday 22:00:00'],
  ['weeks', ['9', '10:00:00'], 'Weekly Monday 10:00:00'],
  ['weeks', undefined, 'Weekly'],
  ['month_end', ['7', '10:00:00'], 'Monthly (Last Week) Sunday 10:00:00'],
  ['months', ['15', '23:59:59'], 'Monthly 15 (day) 23:59:59'],
  ['days', '08:00:00', 'Daily 08:00:00'],
  ['days', undefined, 'Daily 00:00:00'],
  ['quarter', ['1'], 'quarter'],
  [undefined, ['1'], '-'],
])('a cycle of %s with %j is "%s"', (period_type, period_value, text) => {
  expect(settlementCycle({ period_type, period_value }, i18n.getFixedT('en', 'pamm'))).toBe(text);
});

// Seven days up to 31 May begin on the 24th, so the window begins on the 23rd; a product from the
// 28th begins on the 27th instead.
test.each([
  ['an old product', unix('2020-01-01'), '2026-05-23'],
  ['one without a date', undefined, '2026-05-23'],
  ['a new product', unix('2026-05-28 18:00'), '2026-05-27'],
])('the net value of %s begins a day before', (_, createdAt, start) => {
  expect(netValueWindow(7, createdAt)).toEqual({
    start_time: unix(start),
    end_time: unix('2026-05-31 15:30'),
  });
});

test('drawdowns end with the newest day, and begin with days without any', () => {
  const day = (date: string, max_drawdown: number) => ({ dateh: unix(date), max_drawdown });
  const show = (known: Parameters<typeof lastDrawdowns>[0]) =>
    lastDrawdowns(known, 3).map(({ name, value }) => `${name} ${value}`);
  // Four days are known but three are asked for, so the 28th must drop out.
  const [first, ...rest] = [28, 29, 30, 31].map((date) => day(`2026-05-${date}`, date));
  expect(show([first!, ...rest])).toEqual(['05-29 29', '05-30 30', '05-31 31']);
  expect(show([day('2026-05-31', 4)])).toEqual(['05-29 0', '05-30 0', '05-31 4']);
  expect(show([])).toEqual(['05-29 0', '05-30 0', '05-31 0']);
});
