import type { KycStepForm } from '@/core/api/identityApi';

import { documentOf, fieldsOf, isAgreement } from '../stepFields';

import { isConsent, type FormValues } from './formValues';
import { isShareholderKey } from './shareholderValues';

const hasShareholders = (values: FormValues): boolean => Object.keys(values).some(isShareholderKey);

const shareholdersOf = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([key]) => isShareholderKey(key)));

/** The values with the member's changes in place of those that were there at first. */
export function applyChanges(initial: FormValues, changes: FormValues): FormValues {
  if (!hasShareholders(changes)) return { ...initial, ...changes };
  const own = Object.entries(initial).filter(([key]) => !isShareholderKey(key));
  return { ...Object.fromEntries(own), ...changes };
}

/**
 * Adds a change. The shareholders count as one value, since those of another list would get each
 * other's names.
 */
export const recordChange = (
  changes: FormValues,
  initial: FormValues,
  part: FormValues,
): FormValues => ({
  ...changes,
  ...(hasShareholders(part) && shareholdersOf(applyChanges(initial, changes))),
  ...part,
});

/** Whoever has agreed to a document has not agreed to the one that took its place. */
export function withoutOldConsents(changes: FormValues, step: KycStepForm | undefined): FormValues {
  const offered = new Map(
    fieldsOf(step)
      .filter(isAgreement)
      .map((item) => [item.field, documentOf(item)]),
  );
  return Object.fromEntries(
    Object.entries(changes).filter(
      ([field, value]) => !isConsent(value) || value.document === offered.get(field),
    ),
  );
}
