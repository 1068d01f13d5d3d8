import { useEffect, useState } from 'react';

import type { UploadSlot } from '@/components/forms/FileUploader/uploadSlot';
import { useFieldErrors } from '@/components/forms/useFieldErrors';
import type { KycStepForm } from '@/core/api/identityApi';
import { useObservable } from '@/core/observable';
import type { Country } from '@/core/types';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import type { StepSources } from '../stepFields';

import { applyChanges, recordChange, withoutOldConsents } from './changes';
import { draftOf } from './drafts';
import type { FormValues } from './formValues';
import { buildStepValues } from './initialValues';
import { presetShareholders } from './shareholderValues';
import { useCountries } from './useCountries';

export interface StepFormOptions {
  /** All steps as last loaded. */
  steps: KycStepForm[];
  /** The step in front. */
  index: number;
}

/** What the inputs share. It stays the same while the member types, and so do the other inputs. */
export interface FormAccess {
  step: KycStepForm | undefined;
  countries: readonly Country[];
  /** Changes some values, and takes the messages of their fields away. */
  set: (part: FormValues) => void;
  /** How far a field is with its file. */
  slotOf: (name: string) => UploadSlot;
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
  const step = options.steps[options.index];
  const sources = useStepSources(options);
  const initial = buildStepValues(sources);
  const { errors, showAll, clear } = useFieldErrors<string>();

  const draft = draftOf(step?.id);
  const changes = useObservable(draft.changes);
  const [shown, setShown] = useState(draft);
  if (shown !== draft) {
    setShown(draft);
    showAll({});
  }

  function set(part: FormValues): void {
    draft.changes.set(recordChange(draft.changes.get(), initial, part));
    clear(Object.keys(part));
  }
  const access: FormAccess = { step, countries: sources.countries, set, slotOf: draft.slotOf };

  const fill = (changes: FormValues): FormValues =>
    presetShareholders(applyChanges(initial, withoutOldConsents(changes, step)), sources);

  return {
    access,
    draft,
    values: fill(changes),
    /** The values as they stand by now, for code that has waited. */
    newest: () => fill(draft.changes.get()),
    sources,
    errors,
    /** Shows these messages, and tells whether there are none. */
    showAll,
    isChanged: (key: string): boolean => key in changes,
  };
}
