import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView } from 'react-native';

import { Wheel } from './Wheel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const MONTHS = ['January', 'February', 'March', 'April'];

test('a wheel counts the item at which it rests, not those that it passes', () => {
  const report = jest.fn();
  const Months = () => {
    const [month, setMonth] = useState(0);
    const select = (index: number) => {
      report(index);
      setMonth(index);
    };
    return <Wheel aria-label="Month" items={MONTHS} selectedIndex={month} onSelect={select} />;
  };
  render(<Months />);
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: { contentOffset: { x: 0, y } },
    });
  const pass = (time: number) => act(() => void jest.advanceTimersByTime(time));

  scrollTo(48);
  pass(50);
  scrollTo(100);
  pass(100);
  scrollTo(900);
  pass(100);
  expect(report.mock.calls.flat()).toEqual([2, 3]);

  const wheel = screen.getByLabelText('Month');
  const swipe = (actionName: string) =>
    fireEvent(wheel, 'accessibilityAction', { nativeEvent: { actionName } });
  swipe('increment');
  swipe('decrement');
  expect(report.mock.calls.flat()).toEqual([2, 3, 2]);
  expect(wheel.props['aria-valuetext'] ?? wheel.props.accessibilityValue.text).toBe('March');
});
