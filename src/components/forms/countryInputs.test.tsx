import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState, type ReactElement } from 'react';

import { AppPortalProvider } from '@/components/sheets/portals';
import { getCountry } from '@/core/api/publicApi';
import { clearCountryCache } from '@/core/countries/countryService';
import { i18n } from '@/core/i18n';
import type { Country } from '@/core/types';
import { storage } from '@/platform/storage';
import { TestRoot } from '@/testing/TestRoot';

import { CountryPicker } from './CountryPicker';
import { LanguageSwitcher } from './LanguageSwitcher';
import { PhoneInput } from './PhoneInput';

jest.mock('@/core/api/publicApi');

const NAMES: Record<string, string[]> = {
  en: ['China', 'Japan', 'United States'],
  fr: ['Chine', 'Japon', 'États-Unis'],
};
const serve = (codes = ['CN', 'JP', 'US']) =>
  jest.mocked(getCountry).mockImplementation(async () => ({
    code: 200,
    message: '',
    data: codes.map((code, index) => ({
      id: index,
      code,
      name: NAMES[i18n.language]?.[index] ?? code,
      phone_code: ['86', '81', '1'][index],
    })),
  }));

const show = (element: ReactElement) => render(element, { wrapper: AppPortalProvider });
const trigger = (name: string | RegExp) => screen.findByRole('button', { name });

beforeEach(async () => {
  await i18n.changeLanguage('en');
  clearCountryCache();
  jest.mocked(getCountry).mockClear();
  serve();
});

test('both inputs start with the default country and keep the chosen one in a new language', async () => {
  const [onPhone, onCountry] = [jest.fn(), jest.fn()];
  show(
    <>
      <PhoneInput onCountryChange={onPhone} />
      <CountryPicker onCountryChange={onCountry} />
    </>,
  );
  await trigger('Select Country/Region: China');
  expect(onPhone.mock.calls).toEqual([
    [expect.objectContaining({ short: 'CN', tel: '86' }), false],
  ]);

  fireEvent.press(await trigger('Select Country/Region: China +86'));
  fireEvent.changeText(await screen.findByPlaceholderText('Search countries...'), 'jap');
  await waitFor(() => expect(screen.getAllByRole('radio').length).toBe(1));
  fireEvent.press(screen.getByRole('radio'));
  await trigger('Select Country/Region: Japan +81');
  expect(onPhone).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'Japan' }), true);

  await act(() => i18n.changeLanguage('fr'));
  await trigger(/: Japon \+81$/);
  await trigger(/: Chine$/);
  expect(onPhone).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'Japon' }), false);
  expect(onCountry).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'Chine' }), false);
  expect(getCountry).toHaveBeenCalledTimes(2);
});

test('a new language costs one request, also on a phone that stores it slowly', async () => {
  const store = storage.setItem;
  jest.spyOn(storage, 'setItem').mockImplementation(async (key, value) => {
    if (key === 'lang') await new Promise((resolve) => setTimeout(resolve, 300));
    await store(key, value);
  });
  render(
    <>
      <LanguageSwitcher />
      <CountryPicker />
    </>,
    { wrapper: TestRoot },
  );
  await trigger('Select Country/Region: China');
  fireEvent.press(screen.getByRole('button', { name: /English$/ }));
  fireEvent.press(screen.getByRole('radio', { name: 'Français' }));
  await trigger(/: Chine$/);
  await screen.findByRole('button', { name: /Français$/ });
  fireEvent.press(await trigger(/: Chine$/));
  fireEvent.changeText(await screen.findByPlaceholderText('Rechercher un pays...'), 'jap');
  await waitFor(() => expect(screen.getAllByRole('radio').length).toBe(1));
  expect(getCountry).toHaveBeenCalledTimes(2);
});

test('a country that the new list lacks gives way to the default', async () => {
  show(<PhoneInput />);
  fireEvent.press(await trigger('Select Country/Region: China +86'));
  fireEvent.press(await screen.findByRole('radio', { name: /United States/ }));
  serve(['CN']);
  await act(() => i18n.changeLanguage('fr'));
  await trigger(/: Chine \+86$/);
});

test('a field without a default waits for a choice', async () => {
  const onCountryChange = jest.fn();
  const field = (selected?: null) => (
    <CountryPicker
      enableDefaultSelection={false}
      selectedCountry={selected}
      onCountryChange={onCountryChange}
    />
  );
  show(field());
  await waitFor(async () =>
    expect(await trigger('Select Country/Region: Please select')).toBeEnabled(),
  );
  expect(onCountryChange).not.toHaveBeenCalled();

  fireEvent.press(await trigger('Select Country/Region: Please select'));
  fireEvent.changeText(await screen.findByPlaceholderText('Search countries...'), 'atlantis');
  await screen.findByText('No matching countries');
  fireEvent.changeText(screen.getByPlaceholderText('Search countries...'), '');
  fireEvent.press(await screen.findByRole('radio', { name: 'Japan' }));
  await trigger('Select Country/Region: Japan');

  screen.rerender(field(null));
  await trigger('Select Country/Region: Please select');
});

test('a list that could not be loaded is asked for again when the field is opened', async () => {
  jest.mocked(getCountry).mockRejectedValueOnce(new Error('offline'));
  show(<CountryPicker />);
  await waitFor(async () =>
    expect(await trigger('Select Country/Region: Please select')).toBeEnabled(),
  );
  fireEvent.press(await trigger('Select Country/Region: Please select'));
  await screen.findByRole('radio', { name: 'Japan' });
});

/** Keeps the number as one value, as the identity form does. */
function Phone() {
  const [phone, setPhone] = useState<{ country?: Country; digits: string }>({ digits: '' });
  return (
    <PhoneInput
      placeholder="Phone"
      value={phone.digits}
      onChangeText={(digits) => setPhone({ ...phone, digits })}
      selectedCountry={phone.country}
      onCountryChange={(country) => setPhone({ ...phone, country })}
    />
  );
}

test('only the digits of a phone number count, and what is refused leaves the caret in place', async () => {
  show(<Phone />);
  await trigger('Select Country/Region: China +86');
  const field = screen.getByPlaceholderText('Phone');
  fireEvent.changeText(field, '(165) 025-٣۳');
  await waitFor(() => expect(field.props.value).toBe('16502533'));
  fireEvent.changeText(field, '165-02533');
  await waitFor(() => expect(field.props.selection).toEqual({ start: 3, end: 3 }));
});

test('a dial code is known also when the countries could not be loaded', async () => {
  jest.mocked(getCountry).mockRejectedValue(new Error('offline'));
  show(<Phone />);
  fireEvent.changeText(screen.getByPlaceholderText('Phone'), '+81 90-1234-5678');
  await trigger('Select Country/Region: Japan +81');
  expect(screen.getByPlaceholderText('Phone')).toHaveProp('value', '9012345678');
});

test.each([
  ['pasted', '\u202A+81 90-1234-5678\u202C', 'Japan +81', '9012345678'],
  ['pasted', '+81 (0)90 1234 5678', 'Japan +81', '9012345678'],
  ['pasted', '+86 138 0013 8000', 'China +86', '13800138000'],
  ['pasted', '+999 12', 'China +86', '+99912'],
  ['typed', '+1 (650) 253-0000', 'United States +1', '6502530000'],
])('%s, "%s" brings its dial code', async (how, number, country, digits) => {
  show(<Phone />);
  await trigger('Select Country/Region: China +86');
  const field = screen.getByPlaceholderText('Phone');
  for (const text of how === 'typed' ? number : [number])
    fireEvent.changeText(field, field.props.value + text);
  await trigger(`Select Country/Region: ${country}`);
  expect(field.props.value).toBe(digits);
});
