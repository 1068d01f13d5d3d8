import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ComponentProps } from 'react';

import { AppPortalProvider } from '@/components/sheets/portals';
import '@/core/i18n';

import { GroupedMultiSelect, type GroupedMultiSelectRef } from './GroupedMultiSelect';

const OPTIONS = [
  { label: 'Standard', value: 's1', keyName: 'Live 1' },
  { label: 'Raw', value: 'r1', keyName: 'Live 1' },
  { label: 'Standard', value: 's2', keyName: 'Live 2' },
  { label: 'Cent', value: 'c2', keyName: 'Live 2', disabled: true },
];
const SERVERS = ['Live 1', 'Live 2'];

const ref = createRef<GroupedMultiSelectRef>();
const picker = () => ref.current!;
const draw = (props: ComponentProps<typeof GroupedMultiSelect>) =>
  render(<GroupedMultiSelect ref={ref} options={OPTIONS} exchangeNameList={SERVERS} {...props} />, {
    wrapper: AppPortalProvider,
  });
const option = (name: string) => screen.getByRole('checkbox', { name });
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const valuesOf = (calls: jest.Mock) =>
  calls.mock.calls.map(([options]) => options.map(({ value }: { value: string }) => value));

test('without a button each change is told at once, and disabled options stay as they are', () => {
  const onChange = jest.fn();
  draw({ defaultValue: ['c2'], onChange });
  act(() => picker().toggle());
  expect(screen.queryByRole('button', { name: /^Confirm/ })).toBeNull();
  fireEvent.press(option('Raw'));
  fireEvent.press(screen.getByRole('tab', { name: 'Live 2' }));
  fireEvent.press(option('Standard'));
  fireEvent.press(option('Cent'));
  expect(screen.queryByRole('button', { name: 'Remove Cent' })).toBeNull();
  press('Remove Raw');
  expect(valuesOf(onChange)).toEqual([
    ['r1', 'c2'],
    ['r1', 's2', 'c2'],
    ['s2', 'c2'],
  ]);
  expect(picker().getSelectedOptions()).toEqual([OPTIONS[2], OPTIONS[3]]);

  act(() => picker().toggle());
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(picker().getValue()).toEqual(['c2', 's2']);
  act(() => picker().clear());
  expect([picker().getValue(), onChange.mock.lastCall]).toEqual([[], [[]]]);
});

test('with a button changes count once they are accepted, and are lost with the sheet', async () => {
  const onConfirm = jest.fn(async (): Promise<boolean> => false);
  const onChange = jest.fn();
  draw({ value: ['s1'], showConfirmButton: true, onConfirm, onChange });
  act(() => picker().open({ member: { name: 'Tara' }, values: ['r1'] }));
  screen.getByText('Tara');
  fireEvent.press(option('Standard'));
  press('Confirm(2)');
  await act(async () => {});
  expect(picker().getValue()).toEqual(['r1', 's1']);

  act(() => picker().close());
  expect(picker().getValue()).toEqual(['s1']);
  act(() => picker().open({ options: [{ label: 'Own', value: 'o' }] }));
  onConfirm.mockResolvedValue(true);
  fireEvent.press(option('Own'));
  press('Confirm(1)');
  await act(async () => {});
  expect(screen.queryByRole('checkbox')).toBeNull();
  expect(valuesOf(onConfirm)).toEqual([['s1', 'r1'], ['o']]);
  expect(onChange).not.toHaveBeenCalled();
});
