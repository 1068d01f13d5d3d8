import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState, type ComponentProps } from 'react';

import type { Numeric } from '@/core/trading/types';

import '@/core/i18n';

import { SubtractPlus, type SubtractPlusRef } from './DecimalStepper';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const report = jest.fn();

/** Owns the value as the order forms do. */
function Lots({ value, ...rest }: ComponentProps<typeof SubtractPlus>) {
  const [lots, setLots] = useState<Numeric | undefined>(value);
  const change = (news: Numeric, direction?: string) => {
    report(...[news, direction].filter((part) => part !== undefined));
    setLots(news);
  };
  return <SubtractPlus aria-label="Lots" value={lots} onChange={change} {...rest} />;
}

function open(props: ComponentProps<typeof SubtractPlus>) {
  render(<Lots {...props} />);
  const field = screen.getByLabelText('Lots');
  /** The text of the field and what was reported, after each act. */
  return (act: string) => {
    report.mockClear();
    if (act === 'leave') fireEvent(field, 'blur');
    else if (act === '+' || act === '-')
      fireEvent.press(screen.getByLabelText(act === '+' ? 'Lots, Increase' : 'Lots, Decrease'));
    else fireEvent.changeText(field, act);
    return [field.props.value, ...report.mock.calls.flat()];
  };
}

test.each<[string, ComponentProps<typeof SubtractPlus>, [string, ...Numeric[]][]]>([
  [
    'typing',
    { value: 1.5, min: 0.01, max: 100 },
    [
      ['1.5', '1.5'],
      ['1.55', '1.55', 1.55],
      ['1.555', '1.55'],
      ['2,5', '2,5', 2.5],
      ['abc', '2,5'],
      ['', '', ''],
      ['leave', '0.01', 0.01],
    ],
  ],
  [
    'a number that is not allowed is never the one that counts',
    { value: 1, min: 0.01, max: 100 },
    [
      ['10000', '10000', ''],
      ['-', '0.99', 0.99, 'decrement'],
      ['10000', '10000', ''],
      ['leave', '100.00', 100],
      ['+', '100.00'],
    ],
  ],
  [
    'steps are exact and end at the limits',
    { value: 0.1, min: 0.1, max: 0.35, step: 0.2, digits: 2 },
    [
      ['-', '0.10'],
      ['+', '0.30', 0.3, 'increment'],
      ['+', '0.35', 0.35, 'increment'],
      ['-', '0.15', 0.15, 'decrement'],
      ['-', '0.10', 0.1, 'decrement'],
    ],
  ],
  [
    'a part never grows beyond the whole by rounding',
    { value: 0.01, max: 0.015 },
    [
      ['+', '0.01'],
      ['1', '1', ''],
      ['leave', '0.01', 0.01],
    ],
  ],
  [
    'more decimals than there may be, where they may be thousands yet',
    { value: 1, max: 9999 },
    [
      ['2.350', '2.350', 2.35],
      ['2.365', '2.365', 2.36],
      ['leave', '2.36'],
      ['2.365,5', '2.365,5', 2365.5],
      ['leave', '2365.50'],
      ['2.365.', '2.365.', 2.36],
      ['leave', '2.36'],
    ],
  ],
  [
    'a price in the thousands, as a report shows it',
    { value: 66_000 },
    [
      ['65,000', '65,000', 65_000],
      ['65,00', '65,00', 65],
      ['leave', '65.00'],
      ['65,000.5', '65,000.5', 65_000.5],
      ['leave', '65000.50'],
      ['1.2.3', '1.23', 1.23],
    ],
  ],
  [
    'a price with many decimals',
    { value: 1, digits: 3 },
    [
      ['1,085', '1,085', 1.085],
      ['leave', '1.085'],
      ['2,350.125', '2,350.125', 2350.125],
      ['leave', '2350.125'],
    ],
  ],
  [
    'the buttons may end before the keys do',
    { value: 998.99, max: 9999, stepMax: 999 },
    [
      ['+', '999.00', 999, 'increment'],
      ['+', '999.00'],
      ['1500', '1500', 1500],
      ['+', '999.00', 999, 'increment'],
      ['1500', '1500', 1500],
      ['-', '999.00', 999, 'decrement'],
    ],
  ],
  [
    'points',
    { value: '100', step: 1, digits: 0 },
    [
      ['105.5', '105.5', 105],
      ['+', '106', 106, 'increment'],
    ],
  ],
])('%s', (_, props, acts) => {
  const perform = open(props);
  expect(acts.map(([what]) => [what, ...perform(what)])).toEqual(acts);
});

test('follows its owner, whose texts show as they are', () => {
  const shown = (value: Numeric, digits: number) => {
    screen.rerender(<SubtractPlus aria-label="Price" value={value} digits={digits} />);
    return screen.getByLabelText('Price').props.value;
  };
  render(<SubtractPlus aria-label="Price" value="1.1" digits={5} />);
  expect(screen.getByLabelText('Price').props.value).toBe('1.10000');
  expect([shown(1.2, 5), shown('1.3', 5), shown(1.3, 2), shown('', 2)]).toEqual([
    '1.20000',
    '1.3',
    '1.30',
    '',
  ]);
});

test('a button that sends the number settles it first, but only while it is being typed', () => {
  const field = createRef<SubtractPlusRef>();
  const onChange = jest.fn();
  render(<SubtractPlus ref={field} aria-label="Times" value={0} min={0.01} onChange={onChange} />);
  const settle = () => {
    act(() => field.current?.settle());
    return [screen.getByLabelText('Times').props.value, onChange.mock.lastCall?.[0]];
  };
  expect(settle()).toEqual(['0.00', undefined]);
  fireEvent(screen.getByLabelText('Times'), 'focus');
  fireEvent.changeText(screen.getByLabelText('Times'), '0');
  expect(settle()).toEqual(['0.01', 0.01]);
});
