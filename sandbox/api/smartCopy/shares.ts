import type * as api from '../../../src/core/api/smartCopySharesApi';
import type { Member } from '../../broker';
import { forMember, pageOf, type Family, type Services } from '../../reply';
import { copyStatusOf, uuidOf, type SmartCopy } from '../../smartCopying/records';
import { avatarOf, isWithin, periodOf, photoOf, seconds } from '../follow/context';

import { findSignal } from './context';
import { createFigures } from './figures';

/** 1 by sharing, 2 by invitation, 3 by both, 0 when a copy brings the member nothing. */
const bondOf = ({ sharer, inviters }: SmartCopy, member: Member): number =>
  (sharer === member ? 1 : 0) + (inviters.includes(member) ? 2 : 0);

/** The copies that bring a member something, as the list and its export choose them. */
export function sharedCopies(
  { smartCopying }: Pick<Services, 'smartCopying'>,
  member: Member,
  { type, m_status, copy_created_start, copy_created_end }: api.SharedCopiesFilter,
): SmartCopy[] {
  const period = periodOf({ start_time: copy_created_start, end_time: copy_created_end });
  return smartCopying()
    .copies.filter(
      (copy) =>
        // Who shares and invites stands under both.
        (bondOf(copy, member) & (type || 3)) > 0 &&
        (!m_status || copyStatusOf(copy) === Number(m_status)) &&
        isWithin(period, copy.createdAt),
    )
    .sort((a, b) => b.createdAt - a.createdAt);
}

/** What copies of others earn a member. */
export const createSmartShareHandlers: Family = (services) => {
  const { market, smartCopying } = services;
  const { earnedFrom, settlementsOf, resultOf } = createFigures(services);

  const ratesOf = ({ signal: { terms }, sharer, inviters }: SmartCopy, member: Member) => ({
    share: sharer === member ? terms.share1_value : 0,
    invite: terms.inviteRates[inviters.indexOf(member)] ?? 0,
  });

  function recordOf(copy: SmartCopy, member: Member, host?: string): api.ShareInviteRecord {
    const { id, signal, account, createdAt } = copy;
    const settled = settlementsOf([copy]);
    const { currency } = account;
    const rates = ratesOf(copy, member);
    const equity = copy.closedAt ? resultOf(copy).invested : market.figuresOf(account).EQUITY;
    return {
      id,
      copy_id: id,
      uuid: uuidOf(signal),
      strategy_name: signal.profile.name,
      profile_photo: photoOf(signal, host),
      is_share_or_invite: bondOf(copy, member),
      m_status: copyStatusOf(copy),
      currency_symbol: currency,
      show_equity: equity.toFixed(2),
      share_amount: earnedFrom(settled, 'sharer', { member, currency }),
      invite_amount: earnedFrom(settled, 'inviter', { member, currency }),
      share_level: copy.sharer === member ? 1 : 0,
      invite_level: copy.inviters.indexOf(member) + 1,
      share_rate: rates.share,
      invite_rate: rates.invite,
      avatar: avatarOf(copy.member, host),
      nickname: copy.member.nickname,
      copy_member_id: copy.member.id,
      copy_created_at: seconds(createdAt),
    };
  }

  return {
    '/api/follow1/my_share_and_invite_sum': forMember<typeof api.getSharedQelCopies>(
      ({ member, body, headers: { host } }) => {
        const found = sharedCopies(services, member, body);
        const all = sharedCopies(services, member, {});
        const countOf = (copies: SmartCopy[]) => new Set(copies.map((copy) => copy.member)).size;
        return {
          list: pageOf(found, body.page, body.page_size).map((copy) =>
            recordOf(copy, member, host),
          ),
          total: found.length,
          develop_member_count: countOf(all),
          current_subscribe_member_count: countOf(all.filter(({ closedAt }) => !closedAt)),
        };
      },
    ),

    '/api/follow1/my_share_and_invite_list': forMember<typeof api.getQelShareSettlements>(
      ({ member, body }) => {
        const signal = findSignal(smartCopying(), body.uuid);
        const [copy] = sharedCopies(services, member, {}).filter(
          (one) => one.signal === signal && one.id === Number(body.copy_id),
        );
        if (!copy) return { list: [] };
        const { currency } = copy.account;
        const settled = settlementsOf([copy])
          .filter(({ period }) => isWithin(periodOf(body), period.end))
          .reverse();
        const feesOf = (settlements: typeof settled) => ({
          member_share_fee: earnedFrom(settlements, 'sharer', { member, currency }),
          member_invite_fee: earnedFrom(settlements, 'inviter', { member, currency }),
        });
        const rates = ratesOf(copy, member);
        return {
          list: pageOf(settled, body.page, body.page_size).map((settlement) => ({
            id: settlement.id,
            settle_period: `${seconds(settlement.period.start)}-${seconds(settlement.period.end - 1)}`,
            settle_time: seconds(settlement.period.end),
            ...feesOf([settlement]),
          })),
          summary: {
            member_share_rate: rates.share,
            member_invite_rate: rates.invite,
            ...feesOf(settled),
          },
        };
      },
    ),
  };
};
