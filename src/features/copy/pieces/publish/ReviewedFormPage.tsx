import type { ReactNode } from 'react';

import { AIOptimizeReviewDialog } from '@/components/forms/AIOptimizeReviewDialog';
import { FormPage } from '@/components/page/FormPage';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { SubmitRateLimitHint } from '@/components/widgets/SubmitRateLimitHint';

import type { ReviewedForm } from './useReviewedForm';

interface ReviewedFormPageProps {
  title: string;
  banner: ReactNode;
  submitText: string;
  onSubmit: () => void;
  review: Pick<ReviewedForm, 'isBusy' | 'isSending' | 'limit' | 'endLimit' | 'dialog'>;
  children: ReactNode;
}

/** The screen of a `useReviewedForm`. */
export const ReviewedFormPage = ({
  title,
  banner,
  submitText,
  onSubmit,
  review: { isBusy, isSending, limit, endLimit, dialog },
  children,
}: ReviewedFormPageProps) => (
  <FormPage
    title={title}
    banner={banner}
    isSending={isSending}
    footer={
      <>
        {limit && <SubmitRateLimitHint {...limit} onCountdownEnd={endLimit} className="mb-3" />}
        <DebounceButton
          text={submitText}
          loading={isBusy}
          disabled={limit !== null}
          onPress={onSubmit}
        />
      </>
    }
  >
    {children}
    <AIOptimizeReviewDialog {...dialog} />
  </FormPage>
);
