import type { FieldError } from '@/components/forms/useFieldErrors';
import type { KycField, KycSubmission } from '@/core/api/identityApi';
import { useLatest } from '@/core/hooks/useLatest';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';

import {
  documentOf,
  fieldsOf,
  isAgreement,
  isRequired,
  shareholderFields,
  shareholderTemplate,
  type StepSources,
} from '../stepFields';

import { checkStep, inputsOf } from './fieldChecks';
import { asText, isConsent, type FormValue, type FormValues } from './formValues';
import { settlePercent } from './inputs/inputFilters';
import { addShareholder, removeStockholder, shareholdersIn } from './shareholderValues';
import { buildSubmission, exceedsOwnership } from './submission';
import { useStepValues, type FormAccess, type StepFormOptions } from './useStepValues';

export interface StepFormState {
  access: FormAccess;
  sources: StepSources;
  values: FormValues;
  /** By the key of the value. */
  errors: Partial<Record<string, FieldError>>;
  shareholders: {
    /** What each of them is asked for. */
    fields: KycField[];
    count: number;
    add: () => void;
    remove: (index: number) => void;
  };
  /** Every required agreement is confirmed. */
  isAgreed: boolean;
  /** Confirms all agreements of the step, or none. */
  agree: (isConfirmed: boolean) => void;
  /** The value of the field "kyc_type", "" without one. */
  reviewMethod: string;
  /** The body of the submission as it stood at the press; nothing when the form shows what is wrong. */
  prepare: () => Promise<KycSubmission | undefined>;
}

/** What stands in one input. */
export const inputAt = ({ values, errors }: StepFormState, name: string) => ({
  name,
  value: values[name],
  error: errors[name],
});

/** The form of the identity step in front, until it is ready to be sent. */
export function useStepForm(options: StepFormOptions): StepFormState {
  const { steps, index } = options;
  const { access, values, sources, errors, showAll, isChanged } = useStepValues(options);
  const { step, set, uploads } = access;
  // Each visit to a step has uploads of its own.
  const visitRef = useLatest(uploads);
  const agreements = fieldsOf(step).filter(isAgreement);

  /** The percentages that were typed in, as they are once their fields are left. */
  function settledShares(): FormValues {
    const typed = inputsOf(values, steps, index).filter(
      ({ key, item }) => item.type === 'percent' && isChanged(key),
    );
    return Object.fromEntries(typed.map(({ key }) => [key, settlePercent(asText(values[key]))]));
  }

  async function prepare(): Promise<KycSubmission | undefined> {
    if (!step) return undefined;
    const shares = settledShares();
    set(shares);
    const files = await uploads.finish();
    // The member has been told of a file that failed, and may want to choose it again.
    if (!files || visitRef.current !== uploads) return undefined;
    const pressed = { ...values, ...shares, ...files };
    if (!showAll(checkStep(pressed, steps, index))) return undefined;
    const submission = buildSubmission(pressed, step);
    if (!exceedsOwnership(submission)) return submission;
    Toast.error(i18n.t('kyc:archive.totalRatioError'));
    return undefined;
  }

  return {
    access,
    sources,
    values,
    errors,
    shareholders: {
      fields: shareholderFields(steps),
      count: shareholdersIn(values).length,
      add: () => set(addShareholder(values, shareholderTemplate(steps))),
      remove: (index) => set(removeStockholder(values, index)),
    },
    isAgreed: agreements.every((item) => !isRequired(item) || isConsent(values[item.field])),
    agree: (isConfirmed) =>
      set(
        Object.fromEntries(
          agreements.map((item): [string, FormValue] => [
            item.field,
            isConfirmed ? { document: documentOf(item) } : '',
          ]),
        ),
      ),
    reviewMethod: asText(values.kyc_type),
    prepare,
  };
}
