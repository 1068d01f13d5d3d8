import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { Text } from 'react-native';

import { AppPortalProvider } from '@/components/sheets/portals';
import '@/core/i18n';

import { Select, type SelectRef } from './Select';

const OPTIONS = [
  { label: 'All', value: '' },
  { label: 'Pending', value: 0 },
  { label: 'MT5', value: 2, server: 'live' },
  { label: 'Closed', value: 3, disabled: true },
];

const show = (element: ReactElement) => render(element, { wrapper: AppPortalProvider });
const openPicker = () => fireEvent.press(screen.getByRole('button', { name: /^Status: / }));
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const labels = (role: 'radio' | 'checkbox') =>
  screen.queryAllByRole(role).map((row) => row.findByType(Text).props.children);

test.each([
  ['0, which an option has', 0, OPTIONS, 'Pending'],
  ['the option itself', { label: 'MT5', value: 2 }, OPTIONS, 'MT5'],
  ['the empty text, which an option has', '', OPTIONS, 'All'],
  ['a number as text', '2', OPTIONS, 'Please select'],
  ['0, which no option has', 0, OPTIONS.slice(2), 'Please select'],
  ['nothing', null, OPTIONS.slice(2), 'Please select'],
])('the trigger for a value of %s', (_, value, options, text) => {
  show(<Select options={options} value={value} placeholder="" />);
  expect(screen.getByRole('button', { name: text })).toBeOnTheScreen();
});

test('an own choice is reported with all its fields and given up for a new default', () => {
  const onChange = jest.fn();
  const select = (defaultValue: number) => (
    <Select title="Status" options={OPTIONS} defaultValue={defaultValue} onChange={onChange} />
  );
  show(select(0));
  openPicker();
  expect(screen.getByRole('radio', { name: 'Pending', checked: true })).toBeOnTheScreen();

  choose('Closed');
  expect(onChange).not.toHaveBeenCalled();
  choose('MT5');
  expect(onChange).toHaveBeenCalledWith(OPTIONS[2]);
  expect(labels('radio')).toEqual([]);

  screen.rerender(select(0));
  expect(screen.getByRole('button', { name: 'Status: MT5' })).toBeOnTheScreen();
  screen.rerender(select(3));
  expect(screen.getByRole('button', { name: 'Status: Closed' })).toBeOnTheScreen();
});

test('a choice that the caller holds changes with the caller alone', () => {
  const ref = createRef<SelectRef>();
  const onChange = jest.fn();
  show(<Select ref={ref} title="Status" options={OPTIONS} value={2} onChange={onChange} />);
  openPicker();
  choose('Pending');
  act(() => ref.current?.clear());
  expect(onChange.mock.calls).toEqual([[OPTIONS[1]], [{}]]);
  expect(ref.current?.getValue()).toBe(2);
});

test('a caller that takes its value back leaves no choice', () => {
  const select = (value?: number) => (
    <Select title="Status" options={OPTIONS.slice(1)} value={value} />
  );
  show(select());
  openPicker();
  choose('MT5');
  screen.rerender(select(2));
  screen.rerender(select());
  expect(screen.getByRole('button', { name: 'Status: Please select' })).toBeOnTheScreen();
});

test('several options are chosen in one visit and reported in their own order', () => {
  const ref = createRef<SelectRef>();
  const onChange = jest.fn();
  const options = ['One', 'Two', 'Three', 'Four'].map((label) => ({ label, value: label }));
  show(<Select multiple ref={ref} title="Status" options={options} onChange={onChange} />);
  const choosing = (...names: string[]) => {
    act(() => ref.current?.open());
    for (const name of names) fireEvent.press(screen.getByRole('checkbox', { name }));
    act(() => ref.current?.close());
    return screen.getByRole('button').props.accessibilityLabel;
  };

  expect(choosing('Three', 'Four', 'One', 'Four', 'Two')).toBe('Status: One, Two, Three');
  expect(onChange).toHaveBeenLastCalledWith(options.slice(0, 3));
  expect(ref.current?.getValue()).toEqual(['Three', 'One', 'Two']);
  expect(choosing('Four')).toBe('Status: 4 Selected');
});

test('the search ignores case and keeps the blanks before a word', () => {
  const onSearchChange = jest.fn();
  const options = ['USD Account', 'usdt', 'US५००'].map((label) => ({ label, value: label }));
  show(<Select title="Status" showSearch options={options} onSearchChange={onSearchChange} />);
  openPicker();
  const search = (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('Search'), text);
    return labels('radio');
  };
  expect(search('Usd')).toEqual(['USD Account', 'usdt']);
  expect(search(' usd')).toEqual([]);
  expect(search('')).toHaveLength(3);
  expect(onSearchChange.mock.calls).toEqual([['Usd'], [' usd'], ['']]);
  // As phones' keyboards write it, and as the label does.
  expect(search('us500 ')).toEqual(['US५००']);
  expect(search('us५००')).toEqual(['US५००']);
});
