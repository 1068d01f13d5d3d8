import { useEffect, useState } from 'react';

import { useFieldErrors } from '@/components/forms/useFieldErrors';
import type { KycStepForm } from '@/core/api/identityApi';
import type { Country } from '@/core/types';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import type { StepSources } from '../stepFields';

import { applyChanges, changesSince, now, recordChange, type Changes } from './changes';
import type { FormValues } from './formValues';
import { buildStepValues } from './initialValues';
import { presetShareholders } from './shareholderValues';
import { createUploads } from './uploads';
import { useCountries } from './useCountries';

export interface StepFormOptions {
  /** All steps as last loaded. */
  steps: KycStepForm[];
  /** The step in front. */
  index: number;
  /** `now()` when the load of `steps` began: what the member typed later stays. */
  requestedAt: number;
}

/** What the inputs share. It stays the same while the member types, and so do the other inputs. */
export interface FormAccess {
  step: KycStepForm | undefined;
  countries: readonly Country[];
  /** Changes some values, and takes the messages of their fields away. */
  set: (part: FormValues) => void;
  uploads: ReturnType<typeof createUploads>;
}

interface Draft {
  stepId: KycStepForm['id'] | undefined;
  requestedAt: number;
  changes: Changes;
  uploads: ReturnType<typeof createUploads>;
}

const NOBODY = {};

function useStepSources({ steps, index }: StepFormOptions): StepSources {
  const member = useAppSelector(selectUserInfo) ?? NOBODY;
  useEffect(() => void forceUpdateUserInfo(), []);
  return { steps, index, member, ...useCountries() };
}

/**
 * The values of a step are what the server has saved, filled from the member's record and the list
 * of countries, under what the member has changed. So nothing that comes late takes a change away.
 */
export function useStepValues(options: StepFormOptions) {
  const { steps, index, requestedAt } = options;
  const step = steps[index];
  const stepId = step?.id;
  const sources = useStepSources(options);
  const initial = buildStepValues(sources);
  const { errors, showAll, clear } = useFieldErrors<string>();

  const [draft, setDraft] = useState<Draft>(() => ({
    stepId,
    requestedAt,
    changes: {},
    uploads: createUploads(),
  }));
  if (draft.stepId !== stepId) {
    setDraft({ stepId, requestedAt, changes: {}, uploads: createUploads() });
    showAll({});
  } else if (draft.requestedAt !== requestedAt) {
    setDraft({ ...draft, requestedAt, changes: changesSince(draft.changes, requestedAt) });
    showAll({});
  }
  const { changes, uploads } = draft;

  function set(part: FormValues): void {
    const at = now();
    setDraft((draft) =>
      // An upload can end after its step has been left, also when the member is back by then.
      draft.uploads === uploads
        ? { ...draft, changes: recordChange(draft.changes, initial, part, at) }
        : draft,
    );
    clear(Object.keys(part));
  }
  const access: FormAccess = { step, countries: sources.countries, set, uploads };

  return {
    access,
    values: presetShareholders(applyChanges(initial, changes), sources),
    sources,
    errors,
    /** Shows these messages, and tells whether there are none. */
    showAll,
    isChanged: (key: string): boolean => key in changes,
  };
}
