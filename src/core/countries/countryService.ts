import { getCountry } from '../api/publicApi';
import type { Country, CountryData } from '../types';

import { countryList, findCountryByTel } from './countryList';

export const convertCountryDataToCountry = (country: CountryData): Country => ({
  short: country.code,
  name: country.name,
  en: country.name,
  tel: country.phone_code || country.tel || '',
  flag: country.flag ?? null,
  code: country.code,
  mark: country.mark || country.name,
});

export const convertCountryToCountryData = (country: Country): CountryData => ({
  id: country.short,
  name: country.name,
  code: country.short,
  flag: country.flag,
  phone_code: country.tel,
  tel: country.tel,
  mark: country.mark || country.name,
});

/** The server's countries in one language. */
interface Cache {
  list: readonly CountryData[];
  selectorList: readonly Country[];
  default?: CountryData;
  selectorDefault?: Country;
  request?: Promise<void>;
}

const emptyCache = (): Cache => ({ list: [], selectorList: [] });

let cache = emptyCache();

/** For a new language: whoever still waits for names in the old one gets the new ones. */
export function clearCountryCache(): void {
  cache = emptyCache();
}

const builtInDefault = () => findCountryByTel('86') ?? countryList[0];

/** Each country once, those that the server preselects first. */
function arrange(reply: readonly CountryData[]): CountryData[] {
  const byCode = new Map<string, CountryData>();
  for (const country of reply) {
    if (!byCode.has(country.code)) byCode.set(country.code, country);
  }
  const list = [...byCode.values()];
  const isChecked = ({ checked }: CountryData) => checked === 1;
  return [...list.filter(isChecked), ...list.filter((country) => !isChecked(country))];
}

async function fill(target: Cache): Promise<void> {
  try {
    const { data } = await getCountry();
    if (!Array.isArray(data)) return;
    const list = arrange(data);
    const chosen =
      list.find(({ checked }) => checked === 1) ??
      list.find(({ code }) => code === 'CN') ??
      list[0];
    target.list = list;
    target.selectorList = list.map(convertCountryDataToCountry);
    target.default = chosen;
    target.selectorDefault = chosen && convertCountryDataToCountry(chosen);
  } catch (failure) {
    target.selectorList = countryList;
    target.selectorDefault = builtInDefault();
    throw failure;
  } finally {
    target.request = undefined;
  }
}

/** All callers share one request. It fills the cache that it was sent for, and no later one. */
async function load(): Promise<void> {
  const own = cache;
  own.request ??= fill(own);
  try {
    await own.request;
  } catch (failure) {
    if (own === cache) throw failure;
  }
  if (own !== cache) await load();
}

/** The server's list. Like all that follow, it rejects when the server has to be asked and fails. */
export async function getCountryList(): Promise<readonly CountryData[]> {
  if (cache.list.length === 0) await load();
  return cache.list;
}

/** After a failure the next call gives the countries that the app ships. */
export async function getCountryListForSelector(): Promise<readonly Country[]> {
  if (cache.selectorList.length === 0) await load();
  return cache.selectorList.length > 0 ? cache.selectorList : countryList;
}

export async function getDefaultCountry(): Promise<CountryData | undefined> {
  if (!cache.default) await load();
  return cache.default;
}

export async function getDefaultCountryForSelector(): Promise<Country | undefined> {
  if (!cache.selectorDefault) await load();
  return cache.selectorDefault ?? builtInDefault();
}

/** Blanks alone count as no text; beside other characters they count. */
const search = <C>(list: readonly C[], text: string, textsOf: (country: C) => unknown[]) =>
  text.trim()
    ? list.filter((country) =>
        textsOf(country).join('\n').toLowerCase().includes(text.toLowerCase()),
      )
    : list;

export const searchCountries = async (text: string): Promise<readonly CountryData[]> =>
  search(await getCountryList(), text, (one) => [one.name, one.code, one.mark, one.phone_code]);

export const searchCountriesForSelector = async (text: string): Promise<readonly Country[]> =>
  search(await getCountryListForSelector(), text, (one) => [
    one.name,
    one.short,
    one.mark,
    one.tel,
  ]);
