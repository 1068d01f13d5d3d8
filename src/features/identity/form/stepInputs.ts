import type { KycField, KycStepForm } from '@/core/api/identityApi';

import { fieldsOf, isAgreement, isShareholderList, shareholderFields } from '../stepFields';

import type { FormValues } from './formValues';
import { shareholderKey, shareholdersIn } from './shareholderValues';

interface StepInput {
  /** Of the value. */
  key: string;
  item: KycField;
  isShareholder: boolean;
}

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
      key: shareholderKey(position, item.field),
      item,
      isShareholder: true,
    })),
  );
  return [...own, ...theirs];
}
