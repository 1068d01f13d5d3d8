/*
 * Turns the review status of a bio into the notice to show and the right to edit. It holds no
 * state, so the data page and the editor judge the same member alike.
 */
import type { UserInfo } from '@/core/types';

interface PersonalDataReviewNotice {
  type: 'warning' | 'error';
  titleKey: 'bioReviewPendingTitle' | 'bioReviewRejectedTitle';
  infoKey: 'bioReviewPendingInfo' | 'bioReviewRejectedInfo';
  /**
   * Set only for a rejected bio, whose text names the reason.
   */
  infoOptions?: { reason: string };
  /**
   * False only while a review is pending; after a rejection the member may try again.
   */
  canEditBio: boolean;
}

/** What the member has to know about the bio that they submitted last. */
export function getPersonalDataReviewNotice(
  member: UserInfo | null | undefined,
): PersonalDataReviewNotice | undefined {
  // Number() makes '3' and 3 the same case. No member gives NaN, which ends in the default.
  switch (Number(member?.individual_resume_audit_status)) {
    case 1:
      return {
        type: 'warning',
        titleKey: 'bioReviewPendingTitle',
        infoKey: 'bioReviewPendingInfo',
        canEditBio: false,
      };
    case 3:
      return {
        type: 'error',
        titleKey: 'bioReviewRejectedTitle',
        infoKey: 'bioReviewRejectedInfo',
        infoOptions: { reason: member?.individual_resume_refuse_reason ?? '' },
        canEditBio: true,
      };
    default:
      return undefined;
  }
}
