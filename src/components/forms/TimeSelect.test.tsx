import { fireEvent, render, screen } from '@testing-library/react-native';

import { TestRoot } from '@/testing/TestRoot';

import {
  closestDay,
  dayAt,
  describeRange,
  generateDays,
  generateMonths,
  matchingQuickKey,
  QUICK_KEYS,
  quickRange,
  type Day,
} from './timeRange';
import { TimeSelect } from './TimeSelect';

const day = (text: string): Day => {
  const [year = 0, month = 0, day = 0] = text.split('-').map(Number);
  return { year, month, day };
};
const textOf = ({ year, month, day }: Day) => `${year}-${month}-${day}`;
const at = (text: string) => new Date(`${text}T13:00`).getTime();

test.each([
  ['an ordinary day', '2024-6-15', ['2024-6-9', '2024-5-16', '2023-12-16', '2023-6-16']],
  [
    'a month back that is too short',
    '2023-3-31',
    ['2023-3-25', '2023-3-4', '2022-10-2', '2022-4-1'],
  ],
  ['29 February', '2024-2-29', ['2024-2-23', '2024-1-30', '2023-8-30', '2023-3-2']],
  ['the first of January', '2024-1-1', ['2023-12-26', '2023-12-2', '2023-7-2', '2023-1-2']],
])('quick choices on %s', (_, today, starts) => {
  const ranges = QUICK_KEYS.map((key) => quickRange(day(today), key));
  expect(ranges.map(({ start }) => textOf(start)).slice(3)).toEqual(starts);
  expect(ranges.map((range) => matchingQuickKey(day(today), range))).toEqual(QUICK_KEYS);
});

test.each<[string, string, unknown, string]>([
  ['a moment', '2024-6-15', at('2024-03-05'), '2024-3-5'],
  ['one that is no number', '2024-6-15', NaN, '2024-6-15'],
  ['one to come', '2024-6-15', at('2025-01-01'), '2024-6-15'],
  ['one before the first year', '2024-6-15', at('1970-01-01'), '2020-1-1'],
])('%s is shown as a day that can be chosen', (_, today, time, expected) => {
  expect(textOf(dayAt(day(today), time))).toBe(expected);
});

test.each([
  ['a month that is shorter', '2024-6-15', '2024-2-31', '2024-2-29'],
  ['the current month', '2024-6-15', '2024-6-31', '2024-6-15'],
  ['the current year', '2024-1-20', '2024-5-31', '2024-1-20'],
])('turning to %s moves the day as little as it can', (_, today, wanted, expected) => {
  expect(textOf(closestDay(day(today), day(wanted)))).toBe(expected);
});

test('the days to choose from end today', () => {
  const today = day('2024-6-15');
  expect([generateMonths(today, 2024), generateMonths(today, 2023)]).toMatchObject({
    0: { length: 6 },
    1: { length: 12 },
  });
  expect(generateDays(today, 2024, 6)).toHaveLength(15);
  expect(generateDays(today, 2024, 2)).toHaveLength(29);
});

test('a range without a name is told by its days, to their last moment', () => {
  const range = { start: day('2024-3-5'), end: day('2024-4-1') };
  expect(describeRange(day('2024-6-15'), range)).toMatchObject({
    startDate: '05.03.2024',
    endDate: '01.04.2024',
    selectedQuickKey: '',
    isAll: false,
    selectedQuickLabel: '2024-3-5 – 2024-4-1',
    startDateStamp: new Date(2024, 2, 5).getTime(),
    endDateStamp: new Date(2024, 3, 2).getTime() - 1,
  });
});

test('the sheet opens with the range in force, hands over what is chosen and can be cleared', () => {
  jest.useFakeTimers({ now: at('2024-06-15') });
  const onchange = jest.fn();
  const sheet = (startTime?: number, endTime?: number) => (
    <TimeSelect
      isOpen
      onClose={jest.fn()}
      onchange={onchange}
      startTime={startTime}
      endTime={endTime}
    />
  );
  const { rerender } = render(sheet(), { wrapper: TestRoot });
  const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
  const confirm = () => {
    press('Confirm');
    return onchange.mock.lastCall?.[0];
  };
  expect(confirm()).toMatchObject({ isAll: true, startDate: '01.01.2020', endDate: '15.06.2024' });

  rerender(sheet(at('2024-05-31'), at('2024-06-15')));
  const turn = (name: string, actionName: string) =>
    fireEvent(screen.getByRole('adjustable', { name }), 'accessibilityAction', {
      nativeEvent: { actionName },
    });
  turn('Month', 'increment');
  expect(confirm()).toMatchObject({ selectedQuickKey: 'today', startDate: '15.06.2024' });

  press(/End Date/);
  turn('Day', 'decrement');
  expect(confirm()).toMatchObject({ startDate: '15.06.2024', endDate: '14.06.2024' });
  press('Clear');
  expect(confirm()).toMatchObject({ isAll: true });
  jest.useRealTimers();
});
