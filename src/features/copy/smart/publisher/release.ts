import { findRow } from '@/core/api/findRow';
import type { Id } from '@/core/api/shapes';
import {
  getPublishedQelSignals,
  type PublishedSmartCopySignal,
} from '@/core/api/smartCopyPublisherApi';
import { appEvents } from '@/core/events';

import { hasGotProfile } from '../../pieces/publish/profile';
import {
  getPublishSignalAudit,
  getShownAudits,
  isPublishInformationUnderReview,
  type PublishAudit,
} from '../../pieces/publish/publishAudit';
import type { Profile } from '../../pieces/publish/useReviewedForm';

type Release = PublishedSmartCopySignal;

const CANCELLED = -1;
const PUBLISHED = 1;

/** Which signals a list holds: those that are published or under review, and those that are over. */
export const RELEASES = { ongoing: 999, archived: 2 } as const;

/** What a review names a signal by. */
export const releaseId = ({ id, signal_id, uuid }: Release): Id | undefined =>
  id || signal_id || uuid || undefined;

export const currencyOf = ({ currency_symbol }: Release): string => currency_symbol ?? '';

/** What is missing is no 0. */
export const auditStatusOf = ({
  signal_audit_status: status,
}: Pick<Release, 'signal_audit_status'>): number | undefined =>
  status === undefined ? undefined : Number(status);

export const isCancelled = (release: Release): boolean => auditStatusOf(release) === CANCELLED;

/** Has the lists of the member's signals loaded anew. */
export const renewReleases = () => appEvents.emit('qelRelease:refresh');

/** A signal of the member as it is now. One that is over counts as cancelled, whatever its review was. */
export async function findRelease(
  isMeant: (release: Release) => boolean,
): Promise<Release | undefined> {
  const load = (status: (typeof RELEASES)[keyof typeof RELEASES]) =>
    findRow((page) => getPublishedQelSignals({ ...page, status }), releaseId, isMeant);
  const archived = await load(RELEASES.archived);
  return archived ? { ...archived, signal_audit_status: CANCELLED } : load(RELEASES.ongoing);
}

export interface SmartProfile extends Profile {
  isOvert: 0 | 1;
}

/** Whether a signal has got this profile, or will once it is reviewed. */
export const hasProfile = (release: Release, profile: SmartProfile): boolean =>
  hasGotProfile(release, listingAuditOf(release), profile) &&
  (isPublishInformationUnderReview(release) || Number(release.is_overt ?? 1) === profile.isOvert);

const listingAuditOf = (release: Release) => getPublishSignalAudit(release, 'qel');

/** The reviews that the card of a signal announces. */
export const auditsOf = (release: Release): PublishAudit[] =>
  getShownAudits(release, listingAuditOf(release), auditStatusOf(release) === PUBLISHED);

/** Whether a signal is live, so that its publisher can share, fund, change and end it. */
export const isLive = (release: Release): boolean =>
  !isCancelled(release) &&
  auditsOf(release).every(({ source, isUpdate }) => source === 'information' && isUpdate);

/** What the edit form begins with. */
export const toEditForm = (
  release: Release,
  qel_edit_rate: string | undefined,
  reject_reason?: string,
) => ({
  uuid: release.uuid,
  strategy_name: release.strategy_name ?? '',
  description: release.description ?? '',
  profile_photo: release.profile_photo ?? '',
  is_overt: Number(release.is_overt ?? 1),
  qel_edit_rate,
  reject_reason,
});
