import { useRef } from 'react';

import type { FieldErrors } from '@/components/forms/useFieldErrors';
import { useForm } from '@/components/forms/useForm';
import { useAIContentReview } from '@/components/hooks/useAIContentReview';
import { useCheckContentLimitOnPageLifecycle } from '@/components/hooks/useCheckContentLimitOnPageLifecycle';
import type { ReviewScene } from '@/core/api/contentReviewApi';
import type { Id } from '@/core/api/shapes';
import { Toast } from '@/core/toast';
import type { RecordChange } from '@/shared/changes/useRecordChange';
import { useSubmission } from '@/shared/changes/useSubmission';

import { buildFollowTradeContentReviewPayload, type ContentKeys } from '../contentReview';

/** What a product shows of itself. */
export interface Profile {
  name: string;
  desc: string;
  photo: string;
}

interface ReviewedFormOptions<Values extends Profile, Reply> {
  /** The product that changes. A new one has none yet. */
  subject?: Id;
  initial: Values;
  check: (values: Values) => FieldErrors<Extract<keyof Values, string>>;
  scene: ReviewScene;
  keys: ContentKeys;
  /** What the review calls the two texts. */
  titles: Record<'name' | 'desc', string>;
  /** `result` says how the review went. Without a `doneText` the screen stays once it is made. */
  change: (values: Values, result: 1 | 2) => RecordChange<Reply>;
  /** Leads on from there, instead of one screen back. */
  leave?: () => void;
}

/** One product at a time is published. */
const NEW = 'new';

/** A form whose name and introduction are reviewed before it is sent. Once it is, the screen goes back. */
export function useReviewedForm<Values extends Profile, Reply = unknown>({
  subject,
  initial,
  check,
  scene,
  keys,
  titles,
  change,
  leave,
}: ReviewedFormOptions<Values, Reply>) {
  const submission = useSubmission(`profile/${scene}`, { subject, goBack: leave });
  const isChanging = submission.isChanging(subject ?? NEW);
  /** What is under review; the fields may have changed since. */
  const submitted = useRef(initial);

  const save = (result: 1 | 2) =>
    submission.send(subject ?? NEW, change(submitted.current, result));

  const { submitRateLimit, setSubmitRateLimit, applySubmitRateLimit } =
    useCheckContentLimitOnPageLifecycle({ scene });

  const review = useAIContentReview({
    scene,
    applySubmitRateLimit,
    onAllPassed: (_, result) => save(result),
    onValuesChange(texts) {
      const rewritten = {
        ...(keys.name in texts && { name: texts[keys.name] }),
        ...(keys.description in texts && { desc: texts[keys.description] }),
      } as Partial<Values>;
      submitted.current = { ...submitted.current, ...rewritten };
      form.set(rewritten);
    },
  });

  const form = useForm<Values>({
    initial,
    isResting: isChanging,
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
      return review.submitWithContentReview(checkValues, items, save);
    },
  });

  const isSending = review.checking || submission.isBusy;
  return {
    form,
    /** These very values are on their way, to the review or beyond it. */
    isSending,
    isBusy: isSending || isChanging,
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
