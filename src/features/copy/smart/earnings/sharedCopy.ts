import type { ShareInviteRecord, SharedQelCopies } from '@/core/api/smartCopySharesApi';
import type { Numeric } from '@/core/trading/types';

/** By the way in which the member earns on a copy: 1 by sharing, 2 by invitation, 3 by both. */
function ofRelation<Value>(relation: Numeric | undefined, share: Value, invite: Value): Value[] {
  const both = { 2: [invite], 3: [share, invite] };
  return both[Number(relation) as 2] ?? [share];
}

/** The member's levels, as in "L2/L1". */
export const getShareInviteLevelText = (copy: ShareInviteRecord): string =>
  ofRelation(copy.is_share_or_invite, copy.share_level, copy.invite_level)
    .map((level) => `L${level || 0}`)
    .join('/');

const isMissing = (rate?: Numeric): boolean => rate === undefined || rate === null || rate === '';

/** The member's shares in the fee, as in "10%/5%". */
export const getProfitSharingRatio = (copy: ShareInviteRecord): string =>
  ofRelation(copy.is_share_or_invite, copy.share_rate, copy.invite_rate)
    .map((rate) => (isMissing(rate) ? '--' : `${rate}%`))
    .join('/');

/** Who copies, by the first that tells followers apart. */
const getFollowerKey = (copy: ShareInviteRecord): string =>
  String(
    copy.copy_member_id ||
      copy.member_id ||
      copy.copy_member_nickname ||
      copy.nickname ||
      copy.copy_id ||
      copy.id,
  );

const countFollowers = (copies: readonly ShareInviteRecord[]): number =>
  new Set(copies.map(getFollowerKey)).size;

/** How many followers the member has brought, and how many of them copy now. Where the server does not say, those in the list count. */
export const countBrought = (
  reply: Pick<SharedQelCopies, 'develop_member_count' | 'current_subscribe_member_count'>,
  copies: readonly ShareInviteRecord[],
) => ({
  all: Number(reply.develop_member_count) || countFollowers(copies),
  current:
    Number(reply.current_subscribe_member_count) ||
    countFollowers(copies.filter(({ m_status }) => Number(m_status) === 1)),
});
