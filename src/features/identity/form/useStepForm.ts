import { useEffect, useState } from 'react';

import { useFieldErrors, type FieldError } from '@/components/forms/useFieldErrors';
import type { KycField, KycStepForm, KycSubmission } from '@/core/api/identityApi';
import { useLatest } from '@/core/hooks/useLatest';
import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import type { Country } from '@/core/types';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { applyChanges, changesSince, now, recordChange, type Changes } from './changes';
import { checkStep } from './fieldChecks';
import { asText, isConsent, type FormValue, type FormValues } from './formValues';
import { addShareholder, removeStockholder, shareholdersIn } from './shareholders';
import { documentOf, fieldsOf, isAgreement, isRequired, shareholderTemplate } from './stepFields';
import { inputsOf, shareholderFields } from './stepInputs';
import { buildStepValues, completeValues, type FormSources } from './stepValues';
import { buildSubmission, exceedsOwnership } from './submission';
import { settlePercent } from './typedValues';
import { createUploads } from './uploads';
import { useCountries } from './useCountries';

interface StepFormOptions {
  /** All steps as last loaded. */
  steps: KycStepForm[];
  /** The step in front. */
  index: number;
  /** `performance.now()` when the load of `steps` began: what the member typed later stays. */
  requestedAt: number;
}

export interface StepForm {
  step: KycStepForm | undefined;
  values: FormValues;
  /** By the key of the value. */
  errors: Partial<Record<string, FieldError>>;
  countries: readonly Country[];
  /** Changes some values, and takes the messages of their fields away. */
  set: (part: FormValues) => void;
  uploads: ReturnType<typeof createUploads>;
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

interface Draft {
  stepId: KycStepForm['id'] | undefined;
  requestedAt: number;
  changes: Changes;
  uploads: ReturnType<typeof createUploads>;
}

const NOBODY = {};

/**
 * The values of a step are what the server has saved, filled from the member's record and the list
 * of countries, under what the member has changed. So nothing that comes late takes a change away.
 */
export function useStepForm({ steps, index, requestedAt }: StepFormOptions): StepForm {
  const step = steps[index];
  const stepId = step?.id;
  const member = useAppSelector(selectUserInfo) ?? NOBODY;
  useEffect(() => void forceUpdateUserInfo(), []);
  const { countries, defaultCountry } = useCountries();
  const { errors, showAll, clear } = useFieldErrors<string>();

  const [draft, setDraft] = useState<Draft>(() => ({
    ...{ stepId, requestedAt, changes: {} },
    uploads: createUploads(),
  }));
  if (draft.stepId !== stepId) {
    setDraft({ stepId, requestedAt, changes: {}, uploads: createUploads() });
    showAll({});
  } else if (draft.requestedAt !== requestedAt) {
    setDraft({ ...draft, requestedAt, changes: changesSince(draft.changes, requestedAt) });
    showAll({});
  }

  const sources: FormSources = { steps, index, countries, defaultCountry, member };
  const initial = buildStepValues(sources);
  const values = completeValues(applyChanges(initial, draft.changes), sources);
  const template = shareholderTemplate(steps);
  const agreements = fieldsOf(step).filter(isAgreement);
  const stepIdRef = useLatest(stepId);

  function set(part: FormValues): void {
    const at = now();
    setDraft((draft) =>
      // An upload can end after its step has been left.
      draft.stepId === stepId
        ? { ...draft, changes: recordChange(draft.changes, initial, part, at) }
        : draft,
    );
    clear(Object.keys(part));
  }

  /** The percentages that were typed in, as they are once their fields are left. */
  function settledShares(): FormValues {
    const typed = inputsOf(values, steps, index).filter(
      ({ key, item }) => item.type === 'percent' && draft.changes[key],
    );
    return Object.fromEntries(typed.map(({ key }) => [key, settlePercent(asText(values[key]))]));
  }

  async function prepare(): Promise<KycSubmission | undefined> {
    if (!step) return undefined;
    const shares = settledShares();
    set(shares);
    const files = await draft.uploads.finish();
    // The member has been told of a file that failed, and may want to choose it again.
    if (!files || stepIdRef.current !== stepId) return undefined;
    const pressed = { ...values, ...shares, ...files };
    if (!showAll(checkStep(pressed, steps, index))) return undefined;
    const submission = buildSubmission(pressed, step);
    if (!exceedsOwnership(submission)) return submission;
    Toast.error(i18n.t('kyc:archive.totalRatioError'));
    return undefined;
  }

  return {
    step,
    values,
    errors,
    countries,
    set,
    uploads: draft.uploads,
    shareholders: {
      fields: shareholderFields(steps),
      count: shareholdersIn(values).length,
      add: () => set(addShareholder(values, template)),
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
