/*
 * Turns the raw record of a shared copy into the labels, amounts and status that the list and the
 * page of a copy both draw. The caller passes its translator, and later the two earned figures,
 * since earned is left as a function.
 */
import type { TFunction } from 'i18next';

import type { ShareInviteRecord } from '@/core/api/smartCopySharesApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import type { RelationTexts, SharedCopy } from '../../pieces/earnings/SharedCopyHead';

type Translate = TFunction<'qelRecommend'>;

export const relationTexts = (t: Translate): RelationTexts => ({
  1: t('share'),
  2: t('recommend'),
  3: t('shareRecommend'),
});

function statusOf(t: Translate, status?: Numeric): SharedCopy['status'] {
  // A missing status becomes NaN, which fails each comparison below and ends as undefined.
  // Number(null) would be 0 and pass for "toRedeem".
  const code = Number(status ?? NaN);
  if (code === -1) return { text: t('status.toSettle'), tone: 'info' };
  if (code === 0) return { text: t('status.toRedeem'), tone: 'info' };
  if (code === 1) return { text: t('status.subscribing'), tone: 'success' };
  if (code === 2) return { text: t('status.stopping'), tone: 'warning' };
  // Codes above 3 count as stopped too, while one such as -2 gives no status.
  return code >= 3 ? { text: t('status.stopped'), tone: 'muted' } : undefined;
}

/** What the list and the page of a copy say alike. */
export const readSharedCopy = (t: Translate, copy: ShareInviteRecord) => {
  const unit = `(${copy.currency_symbol ?? '-'})`;
  return {
    copyId: copy.copy_id,
    name: copy.strategy_name,
    picture: copy.profile_photo,
    relation: copy.is_share_or_invite,
    status: statusOf(t, copy.m_status),
    follower: { nickname: copy.nickname, avatar: copy.avatar },
    amount: { label: t('copyAmount') + unit, value: formatCurrency(copy.show_equity) },
    earned: (share?: Numeric, invite?: Numeric) => [
      { label: t('shareAmount') + unit, value: formatCurrency(share) },
      { label: t('recommendAmount') + unit, value: formatCurrency(invite) },
    ],
  };
};
