import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { CheckboxItem } from './CheckboxItem';
import { SubtractPlus } from './DecimalStepper';
import { TextBox } from './Field';
import { InputNumber } from './InputNumber';
import { MySwitch } from './MySwitch';
import { RadioInlineGroup } from './RadioInlineGroup';
import { Textarea } from './Textarea';

test('a switch asks for the opposite and waits for its owner', () => {
  const onValueChange = jest.fn();
  render(<MySwitch value label="Stop loss" onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('switch', { name: 'Stop loss' }));
  expect(onValueChange.mock.calls).toEqual([[false]]);
  expect(screen.getByRole('switch', { checked: true })).toBeOnTheScreen();

  screen.rerender(<MySwitch value disabled onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onValueChange).toHaveBeenCalledTimes(1);
});

test('a chip puts its value at the end of the list, or takes it out, also in quick taps', () => {
  const onChange = jest.fn();
  const options = ['EURUSD', 'XAUUSD'].map((symbol) => ({ lable: symbol, value: symbol }));
  render(<CheckboxItem options={options} value={['XAUUSD']} onChange={onChange} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'EURUSD', checked: false }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'XAUUSD', checked: true }));
  expect(onChange.mock.calls).toEqual([[['XAUUSD', 'EURUSD']], [['EURUSD']]]);
});

test('a radio mark reports its value, also when it is chosen already', () => {
  const onChange = jest.fn();
  const options = [
    { label: 'Buy', value: 0 },
    { label: 'Sell', value: 1 },
  ];
  render(<RadioInlineGroup options={options} value={0} onChange={onChange} />);
  fireEvent.press(screen.getByRole('radio', { name: 'Buy', checked: true }));
  fireEvent.press(screen.getByRole('radio', { name: 'Sell', checked: false }));
  expect(onChange.mock.calls).toEqual([[0], [1]]);
});

test('return starts a new line in a text area, whatever its caller asks for', () => {
  render(<Textarea placeholder="Remark" blurOnSubmit submitBehavior="blurAndSubmit" />);
  expect(screen.getByPlaceholderText('Remark').props).toMatchObject({
    multiline: true,
    submitBehavior: 'newline',
  });
});

test.each<[string, ComponentType<{ 'aria-label': string }>, number | undefined]>([
  ['a price stays whole beside its buttons', SubtractPlus, 1.4],
  ['so does a number', InputNumber, 1.4],
  ['a line fits into its box', TextBox, 2],
  ['several lines follow the phone', Textarea, undefined],
])('on phones with the largest texts %s', (_, Field, largest) => {
  render(<Field aria-label="Field" />);
  expect(screen.getByLabelText('Field').props.maxFontSizeMultiplier).toBe(largest);
});
