import { findCountryByTel, leadingDialCode } from '@/core/countries/countryList';
import type { Country } from '@/core/types';

/** A phone number as its field holds it. */
export interface PhoneNumber {
  /** Whose dial code goes with the digits. */
  country?: Country;
  digits: string;
}

const digitsOf = (text: string): string => text.replace(/\D/g, '');

/** A code that the app's table lacks, such as +599, stays as it is. */
export const countryOfDialCode = (tel: string): Country =>
  findCountryByTel(tel) ?? { short: '', name: '', en: '', tel, flag: null };

/** Splits "+44 7911123456". A text without "+" is all number. */
export function parsePhoneFromSaved(text: string): { dialCode: string; number: string } {
  const [, code, rest] = /^\s*\+(\d+)\s+(.*)$/s.exec(text) ?? [];
  if (code !== undefined) return { dialCode: code, number: digitsOf(rest ?? '') };
  const digits = digitsOf(text);
  const dialCode = text.trim().startsWith('+') ? leadingDialCode(digits) : '';
  return { dialCode, number: digits.slice(dialCode.length) };
}

export function formatPhoneForSubmit(text: string, country?: Country): string {
  const digits = digitsOf(text);
  if (!digits || !country?.tel) return digits;
  return `+${country.tel.replace(/^\+/, '')} ${digits}`;
}
