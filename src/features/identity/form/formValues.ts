import type { PhoneNumber } from './phoneNumber';

/** A confirmed agreement. */
interface Consent {
  document: string;
}

export type FormValue = string | number | string[] | PhoneNumber | Consent | undefined;

/** What stands in the form, by field. */
export type FormValues = Readonly<Record<string, FormValue>>;

export const isPhoneNumber = (value: FormValue): value is PhoneNumber =>
  typeof value === 'object' && 'digits' in value;

export const isConsent = (value: FormValue): value is Consent =>
  typeof value === 'object' && 'document' in value;

export const asText = (value: FormValue): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

export function isEmpty(value: FormValue): boolean {
  if (isPhoneNumber(value)) return !value.digits;
  if (Array.isArray(value)) return value.length === 0;
  return !isConsent(value) && !asText(value).trim();
}
