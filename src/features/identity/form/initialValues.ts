import type { KycField } from '@/core/api/identityApi';
import type { UserInfo } from '@/core/types';

import { asksOfMember } from '../fieldMeaning';
import {
  fieldsOf,
  holdsSeveralFiles,
  isShareholderList,
  savedContent,
  savedFiles,
  takesSeveralFiles,
  type StepSources,
} from '../stepFields';

import { initialCountry } from './countryFields';
import type { FormValue, FormValues } from './formValues';
import { readChoices } from './inputs/choices';
import { countryOfDialCode, parsePhoneFromSaved } from './phoneNumber';
import { savedShareholders } from './shareholderValues';

/** These numbers are split into a dial code and digits; any other phone is one text. */
const PHONES_WITH_DIAL_CODE = ['company_phone', 'company_phone_2', 'phone'];

/** A number without a dial code cannot be told from one of another country: it is entered anew. */
function savedPhone(saved: string, { d_code }: Partial<UserInfo>): FormValue {
  const { dialCode, number } = parsePhoneFromSaved(saved);
  const home = (d_code ?? '').replace(/^\+/, '') || '86';
  return { country: countryOfDialCode(dialCode || home), digits: dialCode && number };
}

/** With what a field begins: what was saved, or what the member's record says. */
function initialValue(item: KycField, saved: unknown, sources: StepSources): FormValue {
  const { field, type } = item;
  const { member } = sources;
  const text = typeof saved === 'number' ? saved : typeof saved === 'string' ? saved : '';

  if (type === 'phone') {
    return PHONES_WITH_DIAL_CODE.includes(field) ? savedPhone(String(text), member) : text;
  }
  if (asksOfMember(field, 'firstName')) return text || (member.first_name ?? '');
  if (asksOfMember(field, 'lastName')) return text || (member.last_name ?? '');
  if (type === 'country') return initialCountry(item, sources);
  if (asksOfMember(field, 'companyName')) return saved == null ? (member.company_name ?? '') : text;
  if (type === 'image' || type === 'file' || takesSeveralFiles(item)) {
    const files = savedFiles(item, saved);
    return holdsSeveralFiles(item, saved) ? files : (files[0] ?? '');
  }
  if (type === 'agrement') return text ? { document: String(text) } : '';
  if (type === 'checkbox') return readChoices(saved, item);
  return text;
}

/** The values of the step in front before the member changes any. */
export function buildStepValues(sources: StepSources): FormValues {
  const step = sources.steps[sources.index];
  const content = savedContent(step);
  const fields = fieldsOf(step).filter((item) => !isShareholderList(item));
  return {
    ...Object.fromEntries(
      fields.map((item) => [item.field, initialValue(item, content[item.field], sources)]),
    ),
    ...savedShareholders(sources),
  };
}
