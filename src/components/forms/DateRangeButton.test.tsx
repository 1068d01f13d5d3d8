import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { TestRoot } from '@/testing/TestRoot';

import { lastDays, periodOf } from './dateRange';
import { DateRangeButton } from './DateRangeButton';

// The day after the clocks went forward in many places.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 2, 31, 0, 30) }));
afterEach(() => jest.useRealTimers());

const second = (...date: [number, number, number, number, number, number]) =>
  new Date(...date).getTime() / 1000;

test('days are told whole, on the calendar of the phone', () => {
  expect(periodOf(lastDays(30))).toEqual({
    start_time: second(2025, 2, 1, 0, 0, 0),
    end_time: second(2025, 2, 31, 23, 59, 59),
  });
});

test('the button shows the range, and hears when it is cleared', () => {
  const report = jest.fn();
  const Filter = () => {
    const [range, setRange] = useState(lastDays(2));
    return (
      <DateRangeButton
        range={range}
        placeholder="Select date"
        joint="to"
        onChange={(next, period) => {
          setRange(next);
          report(period);
        }}
      />
    );
  };
  render(<Filter />, { wrapper: TestRoot });
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

  press('2025-03-29 to 2025-03-31');
  press('Yesterday');
  press('OK');
  expect(report).toHaveBeenLastCalledWith({
    start_time: second(2025, 2, 30, 0, 0, 0),
    end_time: second(2025, 2, 30, 23, 59, 59),
  });

  press('2025-03-30 to 2025-03-30');
  press('Cancel');
  expect(report).toHaveBeenLastCalledWith({ start_time: '', end_time: '' });
  screen.getByText('Select date');
});
