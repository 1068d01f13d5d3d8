/*
 * Checks the date helpers and the range sheet against a clock stopped at `NOW`. The helpers are
 * called directly; the sheet is rendered with `show`, worked through `press`, and judged by what
 * its mock callbacks receive. Most sheet tests end with OK because that is what hands the range
 * over. Buttons are found by their English names, so the tests depend on the texts and locale in
 * force under `TestRoot`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import type { ComponentProps } from 'react';

import { TestRoot } from '@/testing/TestRoot';

import { DatePicker } from './DatePicker';
import { monthWeeks } from './monthWeeks';
import {
  dayText,
  getDatePickerQuickRange,
  getMatchingQuickOption,
  isDatePickerQuickOptionDisabled,
} from './quickRanges';

// A Wednesday.
const NOW = new Date(2025, 4, 14, 15, 30);

// Quick options are counted from the current day, so the expected days hold only while the clock
// stands still.
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

describe('quick options', () => {
  test.each([
    [1, '2025-05-14', '2025-05-14', '2025-05-14'],
    [2, '2025-05-13', '2025-05-13', '2025-05-13'],
    [3, '2025-05-12', '2025-05-18', '2025-05-14'],
    [4, '2025-05-05', '2025-05-11', '2025-05-11'],
    [5, '2025-05-01', '2025-05-31', '2025-05-14'],
    [6, '2025-04-01', '2025-04-30', '2025-04-30'],
    [7, '2025-01-01', '2025-12-31', '2025-05-14'],
    [8, '2024-01-01', '2024-12-31', '2024-12-31'],
  ])('option %d runs from %s to %s, or to %s when nothing later counts', (option, ...days) => {
    const whole = getDatePickerQuickRange(option, dayjs());
    // `NOW` as the last day cuts periods that run past it: option 3 ends on 05-14 instead of
    // 05-18, while option 4 is over by 05-11 and stays whole.
    const ended = getDatePickerQuickRange(option, dayjs(), NOW);
    expect(
      [whole?.startDate, whole?.endDate, ended?.endDate].map((day) => day && dayText(day)),
    ).toEqual(days);
  });

  // Only the first day of an option is held against the bounds. With a minimum of 2025-05-12,
  // option 3 begins on that very day and stays open, while option 4 begins on 05-05 and is
  // refused. An empty or unreadable minimum sets no limit.
  test.each([
    ['2025-05-12', undefined, [4, 5, 6, 7, 8]],
    ['2025-05-14', undefined, [2, 3, 4, 5, 6, 7, 8]],
    [undefined, new Date(2025, 4, 13), [1]],
    ['', undefined, []],
    ['soon', undefined, []],
  ])('with days from %s to %s, the options %j cannot be chosen', (min, max, expected) => {
    const disabled = [0, 1, 2, 3, 4, 5, 6, 7, 8].filter((option) =>
      isDatePickerQuickOptionDisabled(option, min, max),
    );
    expect(disabled).toEqual(expected);
  });

  test('of two options with the same days the first counts', () => {
    // Today, this week and this month all begin on this day, and the maximum of today ends them
    // there too, so options 1, 3 and 5 have equal days.
    jest.setSystemTime(new Date(2025, 8, 1)); // Monday the first
    expect(getMatchingQuickOption('2025-09-01', '2025-09-01', new Date())).toBe(1);
  });
});

test('a month stands in six weeks from Monday', () => {
  // 1 June 2025 is a Sunday, so six blanks precede it. With 30 days that makes 36 places, one more
  // than five weeks hold.
  const weeks = monthWeeks(dayjs('2025-06-15'));
  expect(weeks).toHaveLength(6);
  expect(weeks[0]).toEqual(['', '', '', '', '', '', '2025-06-01']);
  expect(weeks[5]).toEqual(['2025-06-30', '', '', '', '', '', '']);
});

describe('the sheet', () => {
  const onClose = jest.fn();
  const onDateRangeConfirm = jest.fn();
  const onTabChange = jest.fn();
  // The mocks are shared by the tests below; without this, counts such as
  // `toHaveBeenCalledTimes(1)` would include earlier calls.
  beforeEach(() => jest.clearAllMocks());

  type Props = Partial<ComponentProps<typeof DatePicker>>;
  // Separate from `show` so that a test can render the same sheet again with other props.
  const sheet = (props: Props) => (
    <DatePicker
      datePickerOpen
      onClose={onClose}
      onDateRangeConfirm={onDateRangeConfirm}
      onTabChange={onTabChange}
      {...props}
    />
  );
  const show = (props: Props) => render(sheet(props), { wrapper: TestRoot });
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  // A lone start day counts as no range and gives "All". Days that match no option have index -1
  // and so no name, which is why the fallback label appears. Matching ignores which options are
  // shown, so a hidden one still gives its name.
  test.each([
    ['nothing', {}, ['', '', 'All']],
    ['one day alone', { initialStartDate: '2025-05-13' }, ['', '', 'All']],
    [
      'yesterday',
      { initialStartDate: '2025-05-13', initialEndDate: '2025-05-13' },
      ['2025-05-13', '2025-05-13', 'Yesterday'],
    ],
    [
      'days of no option',
      { initialStartDate: '2025-05-02', initialEndDate: '2025-05-04' },
      ['2025-05-02', '2025-05-04', '全部'],
    ],
    [
      'the days of an option that is not shown',
      {
        initialStartDate: '2025-04-01',
        initialEndDate: '2025-04-30',
        visibleQuickOptionIndexes: [0, 1],
      },
      ['2025-04-01', '2025-04-30', 'Last Month'],
    ],
  ])('opened with %s, hands the same back', (_, props, range) => {
    show(props);
    press('OK');
    // Comparing the whole list of calls also fails on a second, unexpected call.
    expect(onDateRangeConfirm.mock.calls).toEqual([range]);
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('a quick option fills in its days', () => {
    show({});
    press('Last Month');
    expect(onTabChange).toHaveBeenLastCalledWith('Last Month');
    // `getByText` throws when nothing matches, so this line checks that the calendar moved to the
    // month of the new range.
    screen.getByText('April 2025');
    press('OK');
    expect(onDateRangeConfirm).toHaveBeenCalledWith('2025-04-01', '2025-04-30', 'Last Month');
  });

  test('one day of the calendar runs to today, a second one ends the range', () => {
    show({});
    press('Friday, May 9, 2025');
    expect(onTabChange).toHaveBeenLastCalledWith('');
    screen.getByText('2025-05-09');
    screen.getByText('2025-05-14');
    // The calendar was given an empty end after the first press, so this one completes the range
    // and replaces today as its last day.
    press('Sunday, May 11, 2025');
    press('OK');
    expect(onDateRangeConfirm).toHaveBeenCalledWith('2025-05-09', '2025-05-11', '全部');
  });

  test('a single day ahead never makes a range that ends before it begins', () => {
    show({});
    press('June 2025');
    // This day lies after `NOW`, so it stands in as its own end; running to today would end the
    // range on 2025-05-14.
    press('Monday, June 2, 2025');
    press('OK');
    expect(onDateRangeConfirm).toHaveBeenCalledWith('2025-06-02', '2025-06-02', '全部');
  });

  test('days outside the bounds cannot be picked', () => {
    // Both bounds are selectable themselves, so 5 and 15 May are the nearest days outside. Their
    // buttons are found, but a press on a disabled one does nothing.
    show({ minDate: '2025-05-06', maxDate: NOW });
    press('Monday, May 5, 2025');
    press('Thursday, May 15, 2025');
    expect(onTabChange).not.toHaveBeenCalled();
  });

  test('a refused range keeps the sheet open', () => {
    const onValidationError = jest.fn();
    // Nothing is picked, so `start` is empty and the validator returns its message, which counts
    // as a refusal.
    show({ validateDateRange: (start) => start || 'Pick a day', onValidationError });
    press('OK');
    expect(onValidationError).toHaveBeenCalledWith('Pick a day');
    expect([onDateRangeConfirm, onClose].flatMap((mock) => mock.mock.calls)).toEqual([]);
  });

  // Clearing reports three empty strings, unlike OK on "All", which passes that name as the label.
  test.each([
    [true, [['', '', '']]],
    [false, []],
  ])('cancelled with clearOnClose %s, reports %j', (clearOnClose, calls) => {
    show({ clearOnClose });
    press('Cancel');
    expect(onClose).toHaveBeenCalledTimes(1);
    expect(onDateRangeConfirm.mock.calls).toEqual(calls);
  });

  test.each([
    [true, ['', '', 'All']],
    [false, ['2025-05-14', '2025-05-14', 'Today']],
  ])('opened again with enableInitialDateEcho %s, gives %j', (enableInitialDateEcho, range) => {
    show({ enableInitialDateEcho });
    press('Today');
    // Closing and reopening must happen on the same mounted sheet, since a fresh render would lose
    // the pressed option in either case.
    screen.rerender(sheet({ enableInitialDateEcho, datePickerOpen: false }));
    screen.rerender(sheet({ enableInitialDateEcho }));
    press('OK');
    expect(onDateRangeConfirm).toHaveBeenCalledWith(...range);
  });
});
