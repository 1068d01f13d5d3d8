import { Decimal } from 'decimal.js';

import { readDecimal } from '@/components/forms/decimalText';
import type { KycStepForm, KycSubmission } from '@/core/api/identityApi';
import { isRecord } from '@/core/records';

import {
  fieldsOf,
  isShareholderList,
  savedContent,
  savedFiles,
  takesSeveralFiles,
} from '../stepFields';

import { asText, isConsent, isPhoneNumber, type FormValue, type FormValues } from './formValues';
import { formatPhoneForSubmit } from './phoneNumber';
import { isShareholderKey, shareholdersIn } from './shareholderValues';

const pick = (values: FormValues, isWanted: (key: string) => boolean): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([key]) => isWanted(key)));

/** The values that belong to a step. */
function filterValuesForTab(values: FormValues, step: KycStepForm): FormValues {
  const fields = fieldsOf(step);
  const names = new Set(fields.map(({ field }) => field));
  const hasShareholders = fields.some(isShareholderList);
  return pick(values, (key) => (isShareholderKey(key) ? hasShareholders : names.has(key)));
}

function shape(value: FormValue): unknown {
  if (isPhoneNumber(value)) return formatPhoneForSubmit(value.digits, value.country);
  return isConsent(value) ? value.document : value;
}

const shapeAll = (values: FormValues, isSent: (value: unknown) => boolean) =>
  Object.fromEntries(
    Object.entries(values)
      .map(([key, value]) => [key, shape(value)] as const)
      .filter(([, value]) => isSent(value)),
  );

/** Puts the values into the server's form: phones as text, shareholders as a list. */
function transformValues(values: FormValues): Record<string, unknown> {
  const own = pick(values, (key) => !isShareholderKey(key) && key !== 'shareholder');
  const shareholder = shareholdersIn(values)
    .map((one) => shapeAll(one, (value) => value !== undefined && value !== null && value !== ''))
    .filter((one) => Object.keys(one).length > 0);
  return {
    ...shapeAll(own, (value) => value !== undefined),
    ...(shareholder.length > 0 && { shareholder }),
  };
}

/**
 * The files of the fields that ask for one. Some hold several all the same, or a list of one: they go back
 * in the form in which they were saved.
 */
function filesAsSaved(values: FormValues, step: KycStepForm): FormValues {
  const content = savedContent(step);
  const fields = fieldsOf(step).filter(
    (item) => /^(image|file)$/.test(item.type) && !takesSeveralFiles(item),
  );
  return Object.fromEntries(
    fields.map((item): [string, FormValue] => {
      const value = values[item.field];
      const saved = content[item.field];
      if (value === undefined) return [item.field, value];
      const files = Array.isArray(value) ? value : [asText(value)].filter(Boolean);
      const isList = isRecord(saved) && savedFiles(item, saved).length > 0;
      return [item.field, isList ? files : files.join(',')];
    }),
  );
}

export const buildSubmission = (values: FormValues, step: KycStepForm): KycSubmission => ({
  ...transformValues({ ...filterValuesForTab(values, step), ...filesAsSaved(values, step) }),
  id: step.id,
  stash: 0,
});

/** Whether the legal representative and the shareholders hold more than the whole company. */
export function exceedsOwnership({ shareholding_ratio, shareholder = [] }: KycSubmission): boolean {
  const shares = [shareholding_ratio, ...shareholder.map((one) => one.shareholding_ratio)];
  return shares
    .map((share) => readDecimal(share as string) ?? 0)
    .reduce((total: Decimal, share) => total.plus(share), new Decimal(0))
    .greaterThan(100);
}
