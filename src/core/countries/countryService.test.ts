import { getCountry } from '../api/publicApi';
import type { ApiEnvelope } from '../http/envelope';
import type { CountryData } from '../types';

import { countryList } from './countryList';
import {
  clearCountryCache,
  convertCountryDataToCountry,
  getCountryList,
  getCountryListForSelector,
  getDefaultCountry,
  getDefaultCountryForSelector,
  searchCountries,
  searchCountriesForSelector,
} from './countryService';

jest.mock('../api/publicApi');
const request = jest.mocked(getCountry);

const country = (code: string, more: Partial<CountryData> = {}): CountryData => ({
  id: code,
  code,
  name: `Name of ${code}`,
  phone_code: '1',
  ...more,
});
const reply = (data: unknown) => ({ code: 200, message: '', data }) as ApiEnvelope<CountryData[]>;
const codes = (list: readonly CountryData[]) => list.map(({ code }) => code).join();

beforeEach(() => {
  clearCountryCache();
  request.mockReset();
});

test.each([
  ['the one that the server preselects', ['JP', 'CN', 'US!'], 'US,JP,CN', 'US'],
  ['the first of several preselected ones', ['CN', 'US!', 'JP!'], 'US,JP,CN', 'US'],
  ['else China', ['JP', 'CN', 'US'], 'JP,CN,US', 'CN'],
  ['else the first', ['JP', 'US', 'JP!'], 'JP,US', 'JP'],
])('the default is %s', async (_, sent, list, byDefault) => {
  const rows = sent.map((text) =>
    country(text.slice(0, 2), { checked: text.endsWith('!') ? 1 : 0 }),
  );
  request.mockResolvedValue(reply(rows));
  expect(codes(await getCountryList())).toBe(list);
  expect((await getDefaultCountry())?.code).toBe(byDefault);
  expect((await getDefaultCountryForSelector())?.short).toBe(byDefault);
});

test('the dial code stands in either of two fields', () => {
  const tel = (fields: Partial<CountryData>) =>
    convertCountryDataToCountry(country('HK', fields)).tel;
  expect(tel({ phone_code: '852', tel: '1' })).toBe('852');
  expect(tel({ phone_code: undefined, tel: '852' })).toBe('852');
  expect(tel({ phone_code: undefined })).toBe('');
});

test('callers share one request, and its answer serves later ones', async () => {
  request.mockResolvedValue(reply([country('CN')]));
  await Promise.all([getCountryList(), getCountryListForSelector(), getDefaultCountry()]);
  await getDefaultCountryForSelector();
  expect(request).toHaveBeenCalledTimes(1);
});

test('a reply to a request from before a clear reaches nobody', async () => {
  const answers: ((name: string) => void)[] = [];
  request.mockImplementation(
    () =>
      new Promise((resolve) => answers.push((name) => resolve(reply([country('DE', { name })])))),
  );
  const early = getCountryList();
  clearCountryCache();
  const late = getCountryList();

  // The old run ends while the new one is under way, and must not end its sharing.
  answers[0]?.('Germany');
  await new Promise((resolve) => setTimeout(resolve));
  const later = getCountryList();
  answers[1]?.('Deutschland');

  for (const list of await Promise.all([early, late, later])) {
    expect(list[0]?.name).toBe('Deutschland');
  }
  expect(request).toHaveBeenCalledTimes(2);
});

test('after a failure the app’s own countries serve the selectors, and the others ask again', async () => {
  request.mockRejectedValue(new Error('offline'));
  await expect(getCountryListForSelector()).rejects.toThrow('offline');
  expect(await getCountryListForSelector()).toBe(countryList);
  expect((await getDefaultCountryForSelector())?.tel).toBe('86');

  request.mockResolvedValue(reply([country('JP')]));
  expect(codes(await getCountryList())).toBe('JP');
});

test('an empty reply is no list to keep', async () => {
  request.mockResolvedValue(reply([]));
  expect(await getCountryList()).toEqual([]);
  expect(await getDefaultCountry()).toBeUndefined();
  expect(await getCountryListForSelector()).toBe(countryList);
  expect((await getDefaultCountryForSelector())?.short).toBe('CN');
  expect(request).toHaveBeenCalledTimes(4);
});

test.each([
  ['  ', 'CN,US,GB,AT,LA,DE,SE', 'CN,US,GB,AT,LA,DE,SE'],
  ['uni', 'US,GB', 'US,GB'],
  [' uni', '', ''],
  ['Uni ', 'US,GB', 'US,GB'],
  ['us', 'US', 'US'],
  ['86', 'CN', 'CN'],
  ['४४', 'GB', 'GB'],
  ['+86', '', ''],
  ['lao', 'LA', 'LA'],
  ['Áo', 'AT', 'AT'],
  ['المانيا', 'DE', 'DE'],
  ['thuy dien', 'SE', 'SE'],
])('a search for "%s"', async (text, byCode, byShort) => {
  request.mockResolvedValue(
    reply([
      country('CN', { name: 'China', phone_code: '86' }),
      country('US', { name: 'United States' }),
      country('GB', { name: 'Great Britain', mark: 'United Kingdom', phone_code: '44' }),
      country('AT', { name: 'Áo' }),
      country('LA', { name: 'Lào' }),
      country('DE', { name: 'ألمانيا' }),
      country('SE', { name: 'Thụy Điển' }),
    ]),
  );
  expect(codes(await searchCountries(text))).toBe(byCode);
  expect((await searchCountriesForSelector(text)).map(({ short }) => short).join()).toBe(byShort);
});
