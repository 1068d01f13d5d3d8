import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { clearCountryCache } from '@/core/countries/countryService';
import { storage } from '@/platform/storage';
import { TestRoot } from '@/testing/TestRoot';

import { LanguageSwitcher } from './LanguageSwitcher';

jest.mock('@/core/countries/countryService');

const searchFor = (text: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('Search'), text);
  return screen.queryAllByRole('radio').map((row) => row.findByType(Text).props.children);
};

test('a language is found by its own name, and choosing it changes the app', async () => {
  render(<LanguageSwitcher />, { wrapper: TestRoot });
  fireEvent.press(screen.getByRole('button', { name: /English$/ }));
  expect(screen.getByRole('radio', { checked: true, name: 'English' })).toBeOnTheScreen();
  expect(searchFor('zh')).toEqual([]);
  expect(screen.getByText('No matching results')).toBeOnTheScreen();
  expect(searchFor('ESP')).toEqual(['Español']);

  fireEvent.press(screen.getByRole('radio'));
  await screen.findByRole('button', { name: /Español$/ });
  expect(await storage.getItem('lang')).toBe('es');
  await waitFor(() => expect(clearCountryCache).toHaveBeenCalledTimes(1));
});
