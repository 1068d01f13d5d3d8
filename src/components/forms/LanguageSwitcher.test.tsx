import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { clearCountryCache } from '@/core/countries/countryService';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { CATALOGUES } from '@/locales/catalogues';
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

  const say = jest.spyOn(Toast, 'error').mockReturnValue();
  jest.spyOn(CATALOGUES, 'ru').mockRejectedValue(new Error('Offline'));
  fireEvent.press(screen.getByRole('button', { name: /Español$/ }));
  fireEvent.press(screen.getByRole('radio', { name: /^Русский/ }));
  await waitFor(() => expect(say).toHaveBeenCalledWith(i18n.t('common:toast.networkError')));
  expect(screen.getByRole('button', { name: /Español$/ })).toBeOnTheScreen();
});
