import { findRow } from '@/core/api/findRow';
import type { FollowApi } from '@/core/api/followApi';
import type { PublishedSignalRecord } from '@/core/api/followPublisherApi';
import type { Id } from '@/core/api/shapes';

import { hasGotProfile } from '../../pieces/publish/profile';
import {
  getPublishReleaseStatusAudit,
  getShownAudits,
  type PublishAudit,
} from '../../pieces/publish/publishAudit';
import type { Profile } from '../../pieces/publish/useReviewedForm';

/** What every request about a published signal names it by. */
export const releaseId = ({ signal_id, uuid }: PublishedSignalRecord): Id | undefined =>
  signal_id || uuid || undefined;

/** A signal of the member as it is now. */
export const findRelease = (api: FollowApi, id: Id): Promise<PublishedSignalRecord | undefined> =>
  findRow(
    api.getPublishedSignals,
    releaseId,
    (release) => String(releaseId(release)) === String(id),
  );

export const isCancelled = ({ status }: PublishedSignalRecord): boolean => Number(status) === -1;

/** Whether a signal has got this profile, or will once it is reviewed. */
export const hasProfile = (release: PublishedSignalRecord, profile: Profile): boolean =>
  hasGotProfile(release, getPublishReleaseStatusAudit(release), profile);

const introductionOf = ({ description, desc, signal_desc }: PublishedSignalRecord): string =>
  description || desc || signal_desc || '';

/** The reviews that the card of a signal announces. */
export const auditsOf = (release: PublishedSignalRecord): PublishAudit[] =>
  getShownAudits(
    release,
    releaseId(release) ? getPublishReleaseStatusAudit(release) : undefined,
    Number(release.status) === 9,
  );

/** What the edit form begins with. */
export const toEditForm = (
  release: PublishedSignalRecord,
  follow_edit_rate: string | undefined,
  reject_reason = '',
) => ({
  signal_id: releaseId(release)!,
  sign_name: release.sign_name ?? '',
  apply_image: release.apply_image ?? '',
  desc: introductionOf(release),
  follow_edit_rate,
  reject_reason,
});
