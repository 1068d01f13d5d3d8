/*
 * Shows a member what the investments of others bring them, as the one who shared a product or as
 * an inviter. The bond between a holding and the member decides which holdings they see. Amounts
 * are then added up from the settlements of those holdings, separately for each role. One handler
 * tells whether there is any bond, one lists the holdings, and one lists the settlements of a
 * single holding.
 */
import type * as api from '../../../src/core/api/pammSharesApi';
import type { Member } from '../../broker';
import type { Share } from '../../copying/fees';
import type { Holding, Settlement } from '../../pamm/records';
import { forMember, pageOf, Refusal, type Family } from '../../reply';
import { avatarOf, isWithin, periodOf, photoOf, seconds } from '../follow/context';

import { total } from './context';

/** What investments of others bring a member. */
export const createPammShareHandlers: Family = ({ pamm }) => {
  // Flattens the shares of the given settlements and adds up those of this member in this role.
  // The function sharesOf is passed on detached from its object, so it must not rely on this.
  const partOf = (settlements: Settlement[], member: Member, role: Share['role']): string =>
    total(
      settlements
        .flatMap(pamm().sharesOf)
        .filter((one) => one.member === member && one.role === role),
      ({ amount }) => amount,
    );

  /** 1 by sharing, 2 by invitation, 3 by both, otherwise 0. */
  const bondOf = ({ sharer, inviters }: Holding, member: Member): number =>
    (sharer === member ? 1 : 0) + (inviters.includes(member) ? 2 : 0);

  // Filtering makes a new array, so callers may reverse it without touching the stored
  // settlements.
  const settlementsOf = (holding: Holding): Settlement[] =>
    pamm().settlements.filter((one) => one.holding === holding);

  return {
    '/api/pamm/is_share_or_invite': forMember<typeof api.getPammIsShareOrInvite>(({ member }) =>
      pamm().holdings.some((holding) => bondOf(holding, member) > 0) ? 1 : 0,
    ),

    '/api/pamm/my_share_and_invite_sum': forMember<typeof api.getPammSharedInvestments>(
      ({ member, body, headers: { host } }) => {
        const found = pamm()
          .holdings.filter((holding) => {
            // The bond is read as bits. A bond of 3 passes for type 1 and for type 2, while 2 & 1
            // is 0 and drops the holding. Without a type, any bond above 0 will do.
            const bond = bondOf(holding, member);
            // Who shares and invites stands under both.
            return (
              (body.type ? bond & body.type : bond) && isWithin(periodOf(body), holding.createdAt)
            );
          })
          .sort((a, b) => b.createdAt - a.createdAt);
        return {
          list: pageOf(found, body.page, body.page_size).map((holding) => {
            // The holder is renamed to investor, because member is already the one who asks.
            const { id, product, member: investor, createdAt, sharer, inviters } = holding;
            // The settlements are not cut to the chosen period, which only selects holdings by
            // their creation.
            const settled = settlementsOf(holding);
            const { share1_value, inviteRates } = product.terms;
            // The place among the inviters picks the rate: the second inviter gets the second
            // rate. For someone who is no inviter, indexOf gives -1, which finds nothing, so the
            // rate is 0.
            return {
              id,
              copy_id: id,
              uuid: product.uuid,
              strategy_name: product.profile.name,
              profile_photo: photoOf(product, host),
              nickname: investor.nickname,
              avatar: avatarOf(investor, host),
              is_share_or_invite: bondOf(holding, member),
              copy_status: { 1: 1, 2: 0, 3: 2 }[pamm().holdingStatusOf(holding)],
              show_equity: pamm().valueOf(holding).toFixed(2),
              currency_symbol: product.account.currency,
              share_amount: partOf(settled, member, 'sharer'),
              invite_amount: partOf(settled, member, 'inviter'),
              share_rate: sharer === member ? share1_value : 0,
              invite_rate: inviteRates[inviters.indexOf(member)] ?? 0,
              copy_created_at: seconds(createdAt),
            };
          }),
        };
      },
    ),

    '/api/pamm/my_share_and_invite_list': forMember<typeof api.getPammShareSettlements>(
      ({ member, body }) => {
        const holding = pamm().holdings.find(({ id }) => id === Number(body.copy_id));
        // A holding without a bond to the member gets the same answer as an id that does not
        // exist.
        if (!holding || !bondOf(holding, member)) {
          throw new Refusal(404, 'There is no such investment');
        }
        // A settlement belongs to the time at which its period ends. Reversing puts the last
        // stored one first.
        const found = settlementsOf(holding)
          .filter(({ period }) => isWithin(periodOf(body), period[1]))
          .reverse();
        const feesOf = (settlements: Settlement[]) => ({
          member_share_fee: partOf(settlements, member, 'sharer'),
          member_invite_fee: partOf(settlements, member, 'inviter'),
        });
        // The summary covers all settlements found, not just those on the page.
        return {
          list: pageOf(found, body.page, body.page_size).map((settlement) => ({
            id: settlement.id,
            settle_period: settlement.period.map(seconds).join('-'),
            settle_time: seconds(settlement.period[1]),
            ...feesOf([settlement]),
            currency: holding.product.account.currency,
          })),
          summary: feesOf(found),
        };
      },
    ),
  };
};
