import type { CopyShareInviteRecord } from '@/core/api/followSharesApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import type { RelationTexts, SharedCopy } from '../../pieces/earnings/SharedCopyHead';
import type { TwinText } from '../texts';

export const relationTexts = (t: TwinText['earnings']): RelationTexts => ({
  1: t('share'),
  2: t('recommend'),
  3: t('shareRecommend'),
});

/** What the member has earned, always in dollars. */
export const earnedFigures = (t: TwinText['earnings'], share?: Numeric, invite?: Numeric) => [
  { label: `${t('shareAmount')}(USD)`, value: formatCurrency(share) },
  { label: `${t('recommendAmount')}(USD)`, value: formatCurrency(invite) },
];

/** On the cards of the list. */
export function cardStatus(t: TwinText['earnings'], status?: Numeric): SharedCopy['status'] {
  const code = Number(status ?? NaN);
  if (code === 0) return { text: t('status.paused'), tone: 'error' };
  if (code === 1) return { text: t('status.subscribing'), tone: 'success' };
  return code === -1 || code >= 2 ? { text: t('status.stopped'), tone: 'muted' } : undefined;
}

/** Above the settlements the same codes tell how far the last one has come. */
export function settlementStatus(t: TwinText['earnings'], status?: Numeric): SharedCopy['status'] {
  const code = Number(status ?? NaN);
  if (code === -1) return { text: t('status.toSettle'), tone: 'info' };
  if (code === 0) return { text: t('status.toRedeem'), tone: 'info' };
  if (code === 1) return { text: t('status.subscribing'), tone: 'success' };
  return code >= 2 ? { text: t('status.stopped'), tone: 'muted' } : undefined;
}

export const readSharedCopy = (
  copy: CopyShareInviteRecord,
  status: SharedCopy['status'],
): SharedCopy => ({
  copyId: copy.copy_id,
  name: copy.signal_name,
  picture: copy.apply_image,
  relation: copy.is_share_or_invite,
  status,
  follower: { nickname: copy.copy_member_nickname, avatar: copy.copy_member_avatar },
});
