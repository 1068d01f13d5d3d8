import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import '@/core/i18n';

import { InputNumber } from './InputNumber';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function Amount({ onValueChange }: { onValueChange: (value: number) => void }) {
  const [amount, setAmount] = useState(12.5);
  return (
    <InputNumber
      value={amount}
      min={10}
      decimalPlaces={2}
      placeholder="Amount"
      onValueChange={(value) => {
        setAmount(value);
        onValueChange(value);
      }}
    />
  );
}

test('what is shown is what counts', () => {
  const report = jest.fn();
  render(<Amount onValueChange={report} />);
  const field = screen.getByPlaceholderText('Amount');
  const type = (text: string) => {
    fireEvent.changeText(field, text);
    return [field.props.value, report.mock.lastCall?.[0]];
  };

  expect(type('12.')).toEqual(['12.', 12]);
  expect(type('12.0')).toEqual(['12.0', 12]);
  expect(type('12.05')).toEqual(['12.05', 12.05]);
  expect(type('')).toEqual(['', 0]);

  fireEvent.press(screen.getByLabelText('Amount, Increase'));
  expect(field.props.value).toBe('1');

  // Refused, and gone when the member leaves the field.
  expect(type('5')).toEqual(['5', 1]);
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('1');
});

test('the first digit takes the place of a lone 0; other zeros stay while the member types', () => {
  const Count = () => {
    const [count, setCount] = useState(0);
    return <InputNumber value={count} onValueChange={setCount} placeholder="Count" />;
  };
  render(<Count />);
  const field = screen.getByPlaceholderText('Count');
  const type = (text: string) => {
    fireEvent.changeText(field, text);
    return field.props.value;
  };
  expect(type('05')).toBe('5');
  type('1005');
  expect(type('005')).toBe('005');
  expect(type('2005')).toBe('2005');
  type('005');
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('5');
});

test('a caller with handlers of its own for the buttons hears of each press within the limits', () => {
  const [onIncrease, onValueChange] = [jest.fn(), jest.fn()];
  render(<InputNumber value={9} max={10} onIncrease={onIncrease} onValueChange={onValueChange} />);
  fireEvent.press(screen.getByLabelText(/Increase/));
  screen.rerender(
    <InputNumber value={10} max={10} onIncrease={onIncrease} onValueChange={onValueChange} />,
  );
  fireEvent.press(screen.getByLabelText(/Increase/));
  expect([onIncrease.mock.calls.length, onValueChange.mock.calls.length]).toEqual([1, 0]);
});
