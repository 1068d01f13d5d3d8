/*
 * Holds the state behind the bio editor. The text is the member's draft or, without one, the
 * published bio; submit() sends it through the content review, and save() stores what passed and
 * leaves the screen. The review can end directly or by way of its dialog, and both ways meet in
 * save().
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useAIContentReview } from '@/components/hooks/useAIContentReview';
import { useCheckContentLimitOnPageLifecycle } from '@/components/hooks/useCheckContentLimitOnPageLifecycle';
import { useIsHere } from '@/components/hooks/useIsHere';
import { updateRemark } from '@/core/api/profileApi';
import { tellRefusal } from '@/core/http/client';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { saveMember } from '@/shared/security/saveMember';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { getPersonalDataReviewNotice } from './personalDataReviewNotice';
import { BIO_LENGTH, filterRemark } from './profileText';
import { useReminderFollowed } from './useReminderFollowed';

const scene = 'individual_resume';

/** A new bio, from the published one through the review of its text to the clerk who reads it. */
export function useBioEditor() {
  const { t } = useTranslation('personalData');
  const { goBack } = useAppNavigation();
  // A ref, so that leave() sees where the member is when a slow save ends, not where they were
  // when it began.
  const isHere = useIsHere();
  const member = useAppSelector(selectUserInfo);
  /** Until the member writes, the published bio is shown, also when a newer one comes. */
  const [written, setWritten] = useState<string>();
  // Only undefined falls back to the published bio. A field that the member has emptied is '' and
  // stays empty.
  const text = written ?? filterRemark(member?.remark ?? '');
  const notice = getPersonalDataReviewNotice(member);

  /** Leaves this screen, never one that has come before it. */
  const leave = () => {
    if (isHere.current) goBack();
  };
  useReminderFollowed(leave);

  // The result of the review goes along with the text. A refused save throws before leave(), so
  // the member keeps both the page and the draft.
  async function save(remark: string, check_content_result: number): Promise<void> {
    await saveMember(updateRemark({ remark, check_content_result }));
    leave();
  }

  // Entering the page clears the draft, so an old one does not hide what has been published or
  // submitted meanwhile.
  const { submitRateLimit, setSubmitRateLimit, applySubmitRateLimit } =
    useCheckContentLimitOnPageLifecycle({ scene, beforePageEnter: () => setWritten(undefined) });
  const { checking, dialogItems, aiDialogRef, submitWithContentReview, handleAIDialogSubmit } =
    useAIContentReview({
      scene,
      applySubmitRateLimit,
      // Here the text comes from the dialog, where it may differ from what was submitted, so it is
      // not read from `text`.
      onAllPassed: ({ remark = '' }, result) => save(remark, result),
      onValuesChange: ({ remark }) => setWritten(remark),
    });

  function submit(): void {
    const field = {
      title: t('bioLabel'),
      showTitle: true,
      maxLength: BIO_LENGTH,
      multiline: true,
    };
    // The callback saves the very text that was sent to the review. Nobody awaits this call, so a
    // failure has to be caught here to reach the member.
    void submitWithContentReview(
      [{ key: 'remark', value: text }],
      [{ ...field, key: 'remark', value: text, aiValue: text }],
      (result) => save(text, result),
    ).catch(tellRefusal);
  }

  return {
    text,
    write: setWritten,
    notice,
    isReadOnly: notice?.canEditBio === false,
    isBusy: checking,
    submit,
    limit: submitRateLimit,
    // The button stays disabled until the limit is null again, so the end of the countdown has to
    // clear it.
    endLimit: () => setSubmitRateLimit(null),
    dialog: { ref: aiDialogRef, items: dialogItems, onSubmit: handleAIDialogSubmit },
  };
}
