import { getCountry } from '../api/publicApi';
import { toSearchText } from '../format/searchText';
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
  /** Selectors then offer the countries that the app ships, and ask no more. */
  hasFailed?: boolean;
  request?: Promise<void>;
}

let cache: Cache = { list: [] };

/** For a new language: whoever still waits for names in the old one gets the new ones. */
export function clearCountryCache(): void {
  cache = { list: [] };
}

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
    target.list = arrange(data);
  } catch (failure) {
    target.hasFailed = true;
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

const chooseDefault = (list: readonly CountryData[]): CountryData | undefined =>
  list.find(({ checked }) => checked === 1) ?? list.find(({ code }) => code === 'CN') ?? list[0];

export const getDefaultCountry = async (): Promise<CountryData | undefined> =>
  chooseDefault(await getCountryList());

const getListToSelectFrom = async () => (cache.hasFailed ? cache.list : getCountryList());

export async function getCountryListForSelector(): Promise<readonly Country[]> {
  const list = await getListToSelectFrom();
  return list.length > 0 ? list.map(convertCountryDataToCountry) : countryList;
}

export async function getDefaultCountryForSelector(): Promise<Country | undefined> {
  const chosen = chooseDefault(await getListToSelectFrom());
  if (chosen) return convertCountryDataToCountry(chosen);
  return findCountryByTel('86') ?? countryList[0];
}

/** Of a text in lower case. "đ" is a letter of its own, but no mark to those who leave marks out. */
const withoutMarks = (text: string): string =>
  text.normalize('NFD').replace(/\p{M}/gu, '').replaceAll('đ', 'd');

/** Finds "México" for "mexico" too. Who types marks means them: "Áo" is not in "Lào". */
const search = <C>(list: readonly C[], text: string, textsOf: (country: C) => unknown[]) => {
  const wanted = toSearchText(text).toLowerCase();
  return list.filter((country) => {
    const texts = textsOf(country).join('\n').toLowerCase();
    return texts.includes(wanted) || withoutMarks(texts).includes(wanted);
  });
};

export const searchCountries = async (text: string): Promise<readonly CountryData[]> =>
  search(await getCountryList(), text, (one) => [one.name, one.code, one.mark, one.phone_code]);

export const searchCountriesForSelector = async (text: string): Promise<readonly Country[]> =>
  search(await getCountryListForSelector(), text, (one) => [
    one.name,
    one.short,
    one.mark,
    one.tel,
  ]);
