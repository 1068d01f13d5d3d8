import type { KycField } from '@/core/api/identityApi';
import type { Country, UserInfo } from '@/core/types';

import {
  fieldsOf,
  isShareholderList,
  parseImagePathsFromKycValue,
  savedContent,
  shareholderTemplate,
} from '../stepFields';

import { initialCountry, type CountrySources } from './countryFields';
import type { FormValue, FormValues } from './formValues';
import { readChoices } from './inputs/choices';
import { countryOfDialCode, parsePhoneFromSaved } from './phoneNumber';
import { presetShareholders, savedShareholders } from './shareholderValues';

export interface FormSources extends Omit<CountrySources, 'userCountry'> {
  /** Of the pickers that begin with a choice. */
  defaultCountry?: Country;
  member: Partial<UserInfo>;
}

const PHONES_WITH_DIAL_CODE = ['company_phone', 'company_phone_2', 'phone'];

/** Whether the number is split into a dial code and digits; any other phone is one text. */
export const hasDialCode = (field: string): boolean => PHONES_WITH_DIAL_CODE.includes(field);

/** Whether a field holds a list of files, and not a single one. */
export const takesSeveralFiles = ({ field, type }: KycField): boolean =>
  field.includes('company_img') || (field.includes('proof_ddress') && type !== 'image');

/** A number without a dial code cannot be told from one of another country: it is entered anew. */
function savedPhone(saved: string, { d_code }: Partial<UserInfo>): FormValue {
  const { dialCode, number } = parsePhoneFromSaved(saved);
  const home = (d_code ?? '').replace(/^\+/, '') || '86';
  return { country: countryOfDialCode(dialCode || home), digits: dialCode && number };
}

/** With what a field begins: what was saved, or what the member's record says. */
function initialValue(item: KycField, saved: unknown, sources: FormSources): FormValue {
  const { field, type } = item;
  const { member } = sources;
  const has = (...words: string[]) => words.some((word) => field.includes(word));
  const text = typeof saved === 'number' ? saved : typeof saved === 'string' ? saved : '';

  if (type === 'phone') return hasDialCode(field) ? savedPhone(String(text), member) : text;
  if (has('firstname', 'first_name')) return text || (member.first_name ?? '');
  if (has('lastname', 'last_name')) return text || (member.last_name ?? '');
  if (type === 'country') {
    return initialCountry(item, { ...sources, userCountry: member.country });
  }
  if (has('company_name')) return saved == null ? (member.company_name ?? '') : text;
  if (takesSeveralFiles(item)) return parseImagePathsFromKycValue(saved);
  // One address, which may hold a comma.
  if (text && has('front_img', 'back_img')) return text;
  if (type === 'image' || type === 'file') return parseImagePathsFromKycValue(saved)[0] ?? '';
  if (type === 'agrement') return text ? { document: String(text) } : '';
  if (type === 'checkbox') return readChoices(saved, item);
  return text;
}

/** The values of the step in front before the member changes any. */
export function buildStepValues(sources: FormSources): FormValues {
  const { steps, index, countries } = sources;
  const content = savedContent(steps[index]);
  const fields = fieldsOf(steps[index]).filter((item) => !isShareholderList(item));
  return {
    ...Object.fromEntries(
      fields.map((item) => [item.field, initialValue(item, content[item.field], sources)]),
    ),
    ...savedShareholders(content.shareholder, shareholderTemplate(steps), countries),
  };
}

/** Fills what a shareholder's pickers show without a choice. */
export const completeValues = (values: FormValues, sources: FormSources): FormValues =>
  presetShareholders(values, shareholderTemplate(sources.steps), sources.defaultCountry);
