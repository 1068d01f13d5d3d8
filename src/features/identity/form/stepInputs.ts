import type { KycField, KycStepForm } from '@/core/api/identityApi';

import { fieldsOf, isAgreement, isShareholderList, shareholderTemplate } from '../stepFields';

import type { FormValues } from './formValues';
import { shareholderKey, shareholdersIn } from './shareholderValues';

interface StepInput {
  /** Of the value. */
  key: string;
  item: KycField;
  isShareholder: boolean;
}

/** Shareholders are asked for fewer kinds of fields than the legal person. */
export const shareholderFields = (steps: readonly KycStepForm[]): KycField[] =>
  shareholderTemplate(steps).filter(
    ({ type, field }) =>
      ['text', 'phone', 'select'].includes(type) ||
      (type === 'percent' && field === 'shareholding_ratio') ||
      (type === 'country' && field === 'country'),
  );

/** All that a step asks the member to enter. Its agreements are confirmed at once, apart from these. */
export function inputsOf(
  values: FormValues,
  steps: readonly KycStepForm[],
  index: number,
): StepInput[] {
  const fields = fieldsOf(steps[index]);
  const own = fields
    .filter((item) => !isAgreement(item) && !isShareholderList(item))
    .map((item) => ({ key: item.field, item, isShareholder: false }));
  const shareholders = fields.some(isShareholderList) ? shareholdersIn(values) : [];
  const theirs = shareholders.flatMap((_, position) =>
    shareholderFields(steps).map((item) => ({
      ...{ key: shareholderKey(position, item.field), item },
      isShareholder: true,
    })),
  );
  return [...own, ...theirs];
}
