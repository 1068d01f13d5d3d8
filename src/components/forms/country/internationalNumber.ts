import { findCountryByTel, leadingDialCode } from '@/core/countries/countryList';
import { toLatinDigits } from '@/core/format/latinDigits';
import type { Country } from '@/core/types';

/** The digits, behind a "+" when the text has one before them. "+44 (0)7700" means +447700. */
export function filterPhone(typed: string): string {
  const isInternational = /^[^\d+]*\+/.test(toLatinDigits(typed));
  const text = toLatinDigits(isInternational ? typed.replace('(0)', '') : typed);
  return (isInternational ? '+' : '') + text.replace(/\D/g, '');
}

/**
 * Splits a number that begins with "+". Nothing while its next digits can lead to another country, or
 * when none has such a dial code.
 */
export function splitInternational(
  number: string,
  countries: readonly Country[],
  current: Country | undefined,
): { country: Country; digits: string } | undefined {
  const digits = number.slice(1);
  if (countries.some(({ tel }) => tel.length > digits.length && tel.startsWith(digits))) return;

  const isCurrent = !!current?.tel && digits.startsWith(current.tel);
  const tel = isCurrent ? current.tel : leadingDialCode(digits, countries);
  const sharing = countries.filter((country) => tel && country.tel === tel);
  const main = sharing.find(({ short }) => short === findCountryByTel(tel)?.short);
  const country = isCurrent ? current : (main ?? sharing[0]);
  return country && { country, digits: digits.slice(tel.length) };
}
