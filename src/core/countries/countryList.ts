import type { Country } from '../types';

import rows from './countries.json';

/** The countries that the app ships, ordered by their English names. `name` is the Chinese one. */
export const countryList: readonly Country[] = rows.map(
  ([short = '', name = '', en = '', tel = '']) => ({ short, name, en, tel, flag: null, mark: en }),
);

/** Whom a dial code means that several countries share. */
const MAIN_COUNTRIES: Record<string, string | undefined> = {
  1: 'US',
  7: 'RU',
  44: 'GB',
  262: 'RE',
  358: 'FI',
};

const findBy = (field: 'short' | 'name' | 'en' | 'tel') => (text: string) =>
  countryList.find((country) => country[field].toLowerCase() === text.toLowerCase());

export const findCountryByShort = findBy('short');
export const findCountryByName = findBy('name');
export const findCountryByEn = findBy('en');
const findFirstByTel = findBy('tel');

/** Takes the dial code without "+". */
export const findCountryByTel = (tel: string) =>
  findCountryByShort(MAIN_COUNTRIES[tel] ?? '') ?? findFirstByTel(tel);

/** The longest dial code with which a number begins, "" without one. */
export const leadingDialCode = (
  digits: string,
  countries: readonly Country[] = countryList,
): string =>
  countries.reduce(
    (longest, { tel }) => (digits.startsWith(tel) && tel.length > longest.length ? tel : longest),
    '',
  );

/** The entries that hold the text in the field, or without one in a name or a code. */
export function getCountryList(query?: string, field?: keyof Country): readonly Country[] {
  if (!query) return countryList;
  const text = query.toLowerCase().trim();
  const fields = field ? [field] : (['short', 'name', 'en', 'tel'] as const);
  return countryList.filter((country) =>
    fields.some((key) => country[key]?.toLowerCase().includes(text)),
  );
}
