import { useRef } from 'react';

import type { FieldErrors } from '@/components/forms/useFieldErrors';
import { useForm } from '@/components/forms/useForm';
import { useAIContentReview } from '@/components/hooks/useAIContentReview';
import { useCheckContentLimitOnPageLifecycle } from '@/components/hooks/useCheckContentLimitOnPageLifecycle';
import type { ReviewScene } from '@/core/api/contentReviewApi';
import { Toast } from '@/core/toast';
import { useSubmission } from '@/shared/changes/useSubmission';

import { buildFollowTradeContentReviewPayload, type ContentKeys } from '../contentReview';

/** What a product shows of itself. */
export interface Profile {
  name: string;
  desc: string;
  photo: string;
}

interface ReviewedFormOptions<Values extends Profile> {
  initial: Values;
  check: (values: Values) => FieldErrors<Extract<keyof Values, string>>;
  scene: ReviewScene;
  keys: ContentKeys;
  /** What the review calls the two texts. */
  titles: Record<'name' | 'desc', string>;
  /** `result` says how the review went. */
  send: (values: Values, result: 1 | 2) => Promise<unknown>;
  /** Without a text the screen stays, and says itself that it is done. */
  doneText?: (values: Values) => string;
  /** For whoever has left such a screen by then. */
  missedText?: string;
  /** Leads on from there, instead of one screen back. */
  leave?: () => void;
  /** Where the member can see whether it was done, when no answer has come. */
  place: string;
}

/** A form whose name and introduction are reviewed before it is sent. Once it is, the screen goes back. */
export function useReviewedForm<Values extends Profile>({
  initial,
  check,
  scene,
  keys,
  titles,
  send,
  doneText,
  missedText,
  leave,
  place,
}: ReviewedFormOptions<Values>) {
  const submission = useSubmission(`reviewedForm/${scene}`, { goBack: leave });
  /** What was under review; the fields may have changed since. */
  const submitted = useRef(initial);

  const save = (values: Values, result: 1 | 2) =>
    submission.send(place, {
      send: () => send(values, result),
      doneText: doneText?.(values),
      missedText,
      place,
    });

  const { submitRateLimit, setSubmitRateLimit, applySubmitRateLimit } =
    useCheckContentLimitOnPageLifecycle({ scene });

  const toProfile = (texts: Record<string, string>): Partial<Profile> => ({
    ...(keys.name in texts && { name: texts[keys.name] }),
    ...(keys.description in texts && { desc: texts[keys.description] }),
  });
  const review = useAIContentReview({
    scene,
    applySubmitRateLimit,
    onAllPassed: (texts, result) => save({ ...submitted.current, ...toProfile(texts) }, result),
    onValuesChange: (texts) => form.set(toProfile(texts) as Partial<Values>),
  });

  const form = useForm<Values>({
    initial,
    check(values) {
      const faults = check(values);
      // The field can be out of sight.
      const [message] = Object.values<string | undefined>(faults);
      if (message) Toast.error(message);
      return faults;
    },
    submit(values) {
      submitted.current = values;
      const { checkValues, items } = buildFollowTradeContentReviewPayload({
        keys,
        nameValue: values.name,
        nameTitle: titles.name,
        descriptionValue: values.desc,
        descriptionTitle: titles.desc,
      });
      return review.submitWithContentReview(checkValues, items, (result) => save(values, result));
    },
  });

  return {
    form,
    isBusy: review.checking || submission.isBusy || submission.isChanging(place),
    limit: submitRateLimit,
    endLimit: () => setSubmitRateLimit(null),
    dialog: {
      ref: review.aiDialogRef,
      items: review.dialogItems,
      onSubmit: review.handleAIDialogSubmit,
    },
  };
}

export type ReviewedForm<Values extends Profile = Profile> = ReturnType<
  typeof useReviewedForm<Values>
>;
