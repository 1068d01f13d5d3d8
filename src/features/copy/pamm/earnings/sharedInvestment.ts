/*
 * Words a shared investment once for both the list and the details screen, so that the two can't
 * drift apart.
 */
import type { TFunction } from 'i18next';

import type { PammShareInviteRecord } from '@/core/api/pammSharesApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import type { RelationTexts, SharedCopy } from '../../pieces/earnings/SharedCopyHead';

type Translate = TFunction<'pamm'>;

/**
 * The keys are the values that is_share_or_invite can take; readInvestment passes that value on as
 * the relation.
 */
export const relationTexts = (t: Translate): RelationTexts => ({
  1: t('recommend.types.share'),
  2: t('recommend.types.recommend'),
  3: t('recommend.types.shareAndRecommend'),
});

function statusOf(t: Translate, status?: Numeric): SharedCopy['status'] {
  // Number(null) would be 0 and read as a pending redemption, so a missing status becomes NaN,
  // which fails every comparison below and yields no status.
  const code = Number(status ?? NaN);
  if (code === -1) return { text: t('recommend.statuses.pendingSettlement'), tone: 'info' };
  if (code === 0) return { text: t('recommend.statuses.pendingRedemption'), tone: 'info' };
  if (code === 1) return { text: t('recommend.statuses.subscribing'), tone: 'success' };
  // Codes from 2 up all count as stopped; one such as -2 gets no status.
  return code >= 2 ? { text: t('recommend.statuses.stopped'), tone: 'muted' } : undefined;
}

/** What the list and the page of an investment say alike. */
export const readInvestment = (t: Translate, investment: PammShareInviteRecord) => {
  // With the symbol USD the labels end in "(USD)", without one in "(-)".
  const unit = `(${investment.currency_symbol || '-'})`;
  const texts = {
    share: t('recommend.labels.shareCommission') + unit,
    invite: t('recommend.labels.recommendCommission') + unit,
  };
  return {
    copyId: investment.copy_id,
    name: investment.strategy_name,
    picture: investment.profile_photo,
    relation: investment.is_share_or_invite,
    status: statusOf(t, investment.copy_status),
    follower: { nickname: investment.nickname, avatar: investment.avatar },
    amount: {
      label: t('recommend.labels.copyAmount') + unit,
      value: formatCurrency(investment.show_equity),
    },
    texts,
    // A function, because the callers have different amounts: the list those of the record, the
    // details screen those of the summary.
    earned: (share?: Numeric, invite?: Numeric) => [
      { label: texts.share, value: formatCurrency(share) },
      { label: texts.invite, value: formatCurrency(invite) },
    ],
  };
};
