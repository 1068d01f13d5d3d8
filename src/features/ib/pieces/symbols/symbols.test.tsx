import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import { SymbolField } from './SymbolField';
import { useSymbolCategories } from './useSymbolCategories';

runSandbox('perFile');
beforeAll(() => signIn('partner'));

const chosen = jest.fn();

function Filter() {
  const symbols = useSymbolCategories(1);
  const [value, setValue] = useState<readonly string[]>(['GONE']);
  const choose = (value: readonly string[]) => {
    chosen(value);
    setValue(value);
  };
  return <SymbolField symbols={symbols} value={value} onChange={choose} />;
}

const CATEGORIES = '/api/symbol/category_symbol_list';

const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));

test('symbols are picked one by one and by category, whatever the search shows', async () => {
  sandbox.faults.set(CATEGORIES, { drop: true, times: 1 });
  render(<Filter />, { wrapper: TestRoot });
  await press('Trading Symbol: GONE');
  await press('Retry');
  fireEvent.press(await screen.findByRole('tab', { name: 'Metals' }));
  tick('XPTUSD');
  fireEvent.changeText(screen.getByRole('searchbox'), ' xag ');
  await waitFor(() => expect(screen.queryByRole('checkbox', { name: 'XPTUSD' })).toBeNull());
  tick('All');
  await press('Confirm');
  expect(chosen).toHaveBeenLastCalledWith(['GONE', 'XPTUSD', 'XAUUSD', 'XAGUSD', 'XAUEUR']);

  // What is left without a confirmation is forgotten; the category stays.
  await press(/^Trading Symbol/);
  tick('XPTUSD');
  fireEvent(screen.getByLabelText('Symbol Filter'), 'accessibilityEscape');
  await press(/^Trading Symbol/);
  expect(screen.getByRole('checkbox', { name: 'XPTUSD' })).toBeChecked();
  expect(chosen).toHaveBeenCalledTimes(1);
});

test('categories with one number are told apart by their names', async () => {
  const list = [
    { server_id: 1, category: 'Forex', symbols: ['EURUSD'] },
    { server_id: 1, category: 'Metals', symbols: ['XAUUSD'] },
  ];
  sandbox.faults.set(CATEGORIES, { reply: { code: 200, data: { list } } });
  render(<Filter />, { wrapper: TestRoot });
  await press('Trading Symbol: GONE');
  fireEvent.press(await screen.findByRole('tab', { name: 'Metals' }));
  screen.getByRole('checkbox', { name: 'XAUUSD' });
  expect(screen.queryByRole('checkbox', { name: 'EURUSD' })).toBeNull();
});
