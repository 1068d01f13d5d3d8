import type { ComponentProps } from 'react';

import { Card } from '@/components/widgets/Card';

import { InformationAuditRejectNotice } from './InformationAuditRejectNotice';
import { ProfileFields, type ProfileTexts } from './ProfileFields';
import { ReviewedFormPage } from './ReviewedFormPage';
import type { Profile, ReviewedForm } from './useReviewedForm';

interface EditProductProps extends Pick<
  ComponentProps<typeof ProfileFields>,
  'loadPhotos' | 'children'
> {
  /** `hint` says what follows the submission. */
  texts: ProfileTexts & Record<'title' | 'hint' | 'submit', string>;
  /** Why the last change was rejected. */
  rejectReason?: string;
  review: ReviewedForm<Profile>;
}

/** Changes what a product shows of itself. */
export const EditProduct = ({ texts, rejectReason, review, ...fields }: EditProductProps) => (
  <ReviewedFormPage
    title={texts.title}
    banner={<InformationAuditRejectNotice reason={rejectReason} hint={texts.hint} />}
    submitText={texts.submit}
    onSubmit={review.form.submit}
    review={review}
  >
    <Card className="pb-0">
      <ProfileFields form={review.form} texts={texts} {...fields} />
    </Card>
  </ReviewedFormPage>
);
