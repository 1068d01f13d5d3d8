import type { FieldError, FieldErrors } from '@/components/forms/useFieldErrors';
import type { KycField, KycSubmission } from '@/core/api/identityApi';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';

import {
  asksToAgree,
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
import { useFilesArrived } from './useFilesArrived';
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
  /** Every required agreement is confirmed, if the step asks for it. */
  isAgreed: boolean;
  /** Confirms all agreements of the step, or none. */
  agree: (isConfirmed: boolean) => void;
  /** The value of the field "kyc_type", "" without one. */
  reviewMethod: string;
  /** The body of the submission as it stood at the press; nothing when the form shows what is wrong. */
  prepare: () => Promise<KycSubmission | undefined>;
  /** A submission waits for files. Until it is ready nothing can be changed. */
  isWaiting: boolean;
  /** Forgets what was entered, once the server has it. */
  discard: () => void;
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
  const { access, draft, values, newest, sources, errors, showAll, isChanged } =
    useStepValues(options);
  const { step, set } = access;
  const { isWaiting, filesArrived } = useFilesArrived(draft);
  const agreements = fieldsOf(step).filter(isAgreement);

  /** The percentages that were typed in, as they are once their fields are left. */
  function settledShares(): FormValues {
    const typed = inputsOf(values, steps, index).filter(
      ({ key, item }) => item.type === 'percent' && isChanged(key),
    );
    return Object.fromEntries(typed.map(({ key }) => [key, settlePercent(asText(values[key]))]));
  }

  /** Files that failed are neither left out nor waited for: the member decides. */
  function missingFiles(): FieldErrors<string> {
    const failed = inputsOf(values, steps, index).filter(
      ({ key }) => draft.slotOf(key).get().failed,
    );
    return Object.fromEntries(failed.map(({ key }) => [key, i18n.t('uploadFailed')]));
  }

  async function prepare(): Promise<KycSubmission | undefined> {
    if (!step) return undefined;
    set(settledShares());
    if (!(await filesArrived())) return undefined;
    const pressed = newest();
    if (!showAll({ ...checkStep(pressed, steps, index), ...missingFiles() })) return undefined;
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
    isAgreed:
      !asksToAgree(step) ||
      agreements.every((item) => !isRequired(item) || isConsent(values[item.field])),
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
    isWaiting,
    prepare,
    discard: draft.discard,
  };
}
