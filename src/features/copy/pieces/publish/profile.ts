import type { FieldErrors } from '@/components/forms/useFieldErrors';

import {
  getPublishAuditDescription,
  getPublishAuditDisplayName,
  getPublishAuditPhoto,
  isPublishInformationUnderReview,
  type PublishAudit,
  type PublishedRecord,
} from './publishAudit';
import type { Profile } from './useReviewedForm';

type Field = keyof Profile;

/** What is said of the parts that are missing or blank. */
export const findMissingProfile = (
  profile: Profile,
  messages: Record<Field, string>,
): FieldErrors<Field> =>
  Object.fromEntries(Object.entries(messages).filter(([name]) => !profile[name as Field].trim()));

/** Whether a product has got this profile, or will once it is reviewed. */
export const hasGotProfile = (
  product: PublishedRecord,
  listing: PublishAudit | undefined,
  { name, desc, photo }: Profile,
): boolean =>
  isPublishInformationUnderReview(product) ||
  (listing?.status !== 'rejected' &&
    getPublishAuditDisplayName(product) === name &&
    getPublishAuditDescription(product) === desc &&
    getPublishAuditPhoto(product) === photo);
