import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ComponentProps } from 'react';

import { AppPortalProvider } from '@/components/sheets/portals';
import '@/core/i18n';

import { MultiSelect, type MultiSelectRef } from './MultiSelect';
import type { PickerOption } from './picker/options';

const OPTIONS = ['A', 'B', 'C', 'D', 'E'].map((label) => ({ label, value: label }));
const ref = createRef<MultiSelectRef<PickerOption>>();

type Props = ComponentProps<typeof MultiSelect>;
const picker = (props: Props) => (
  <MultiSelect ref={ref} title="Groups" options={OPTIONS} {...props} />
);
function open(props: Props) {
  render(picker(props), { wrapper: AppPortalProvider });
  act(() => ref.current?.open());
}

test('the chosen options stand in the head of the sheet, where they can be removed', () => {
  const onChange = jest.fn();
  open({ defaultValue: ['E', 'D', 'C', 'B', 'A'], onChange });
  expect(screen.getAllByRole('button', { name: /^Remove / })).toHaveLength(3);
  expect(screen.getByText('+2')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: 'Remove B' }));
  expect(onChange).toHaveBeenCalledWith(OPTIONS.filter(({ label }) => label !== 'B'));
  expect(screen.getByText('+1')).toBeOnTheScreen();
});

test('a choice outlives the search that hides it, and only what is loaded is confirmed', () => {
  const onConfirm = jest.fn();
  open({ defaultValue: ['A'], showConfirmButton: true, onConfirm });
  screen.rerender(picker({ options: OPTIONS.slice(1), showConfirmButton: true, onConfirm }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'B' }));
  fireEvent.press(screen.getByRole('button', { name: 'Confirm' }));
  expect(onConfirm).toHaveBeenCalledWith([OPTIONS[1]]);
  expect(ref.current?.getValue()).toEqual(['A', 'B']);
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('the caller is asked to search when the member is done typing, or has emptied the field', () => {
  const onSearchChange = jest.fn();
  open({ onSearchChange });
  const field = screen.getByPlaceholderText('搜索');
  fireEvent.changeText(field, 'vip');
  expect(onSearchChange).not.toHaveBeenCalled();
  fireEvent(field, 'blur');
  fireEvent.changeText(field, '');
  fireEvent(field, 'blur');
  expect(onSearchChange.mock.calls).toEqual([['vip'], ['']]);
});

test.each([
  [{ hasMore: true }, 1, undefined],
  [{ hasMore: true, loadingMore: true }, 0, 'Loading...'],
  [{ hasMore: false }, 0, 'No more data'],
])('the end of a list with %j asks for %d pages and says %s', (paging, pages, text) => {
  const onLoadMore = jest.fn();
  open({ onLoadMore, ...paging });
  fireEvent(screen.getByText('A'), 'endReached');
  expect(onLoadMore).toHaveBeenCalledTimes(pages);
  const texts = ['Loading...', 'No more data'].filter((one) => screen.queryByText(one));
  expect(texts).toEqual(text ? [text] : []);
});

test.each([{ options: OPTIONS }, { options: [] }])(
  'a page that has failed can be asked for again',
  ({ options }) => {
    const onRetry = jest.fn();
    open({ options, hasMore: true, onRetry });
    expect(screen.queryByText('No Data')).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
    expect(onRetry).toHaveBeenCalledTimes(1);
  },
);

test('opening an empty list loads it', () => {
  const onRefresh = jest.fn();
  open({ options: [], onRefresh });
  expect(onRefresh).toHaveBeenCalledTimes(1);
  expect(screen.getByText('No Data')).toBeOnTheScreen();
});
