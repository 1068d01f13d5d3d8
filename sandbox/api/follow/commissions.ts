import type { FollowApi } from '../../../src/core/api/followApi';
import type { CopyCommissionRecord } from '../../../src/core/api/followCopiesApi';
import type { Member } from '../../broker';
import { paidFor, type Share } from '../../copying/fees';
import { copyStatusOf, type Copy, type Fee } from '../../copying/records';
import { forMember, pageOf } from '../../reply';

import {
  avatarOf,
  findSignal,
  isWithin,
  periodOf,
  photoOf,
  seconds,
  versionOf,
  type FollowHandlers,
} from './context';
import { copiesIn, feesOn } from './copies';

const sum = (amounts: number[]): string =>
  amounts.reduce((total, amount) => total + amount, 0).toFixed(2);

/** What a member has paid, as one row each; what came back has a row of its own. */
function rowsOf(fee: Fee, host?: string): CopyCommissionRecord[] {
  const { copy, account, amount, kind, paidAt, refundedAt } = fee;
  const row = {
    signal_name: copy.signal.profile.name,
    signal_profile_photo: photoOf(copy.signal, host),
    copy_server_ver: versionOf(account),
    copy_loginid: account.loginid,
  };
  const paid: CopyCommissionRecord = {
    ...row,
    id: fee.id,
    uuid: String(fee.id),
    calculate_time: seconds(paidAt),
    ...(kind === 'profit'
      ? { fee_type: 2, performace_fee: amount.toFixed(2) }
      : { fee_type: 1, get_subscribe_fee: amount.toFixed(2) }),
  };
  if (!refundedAt) return [paid];
  const back = { fee_type: 3, return_subscribe_fee: amount.toFixed(2) };
  const calculate_time = seconds(refundedAt);
  return [{ ...row, ...back, id: fee.id, uuid: `${fee.id}-back`, calculate_time }, paid];
}

/** The fees that members pay for copies, and those that copies of others bring them. */
export const createCommissionHandlers: FollowHandlers = (services, family) => {
  const { copying } = services;

  const earningOn = (fee: Fee, member: Member, role: Share['role']): number =>
    copying()
      .sharesOf(fee)
      .filter((share) => share.member === member && share.role === role)
      .reduce((total, { amount }) => total + amount, 0);

  /** What a copy has brought the member so far. */
  const earningsOn = (copy: Copy, member: Member, role: Share['role']): string =>
    sum(
      copying()
        .feesOf(copy)
        .filter(({ settledAt }) => settledAt)
        .map((fee) => earningOn(fee, member, role)),
    );

  return {
    [`/api/${family}/my_sub_share_list`]: forMember<FollowApi['getCopyCommissions']>(
      ({ member, body, headers: { host } }) => {
        const wanted = (body.keyword ?? '').toLowerCase();
        const copies = copiesIn(services, member, family).filter(({ signal }) =>
          signal.profile.name.toLowerCase().includes(wanted),
        );
        const fees = feesOn(services, copies, body);
        const rows = fees
          .flatMap((fee) => rowsOf(fee, host))
          .sort((a, b) => Number(b.calculate_time) - Number(a.calculate_time));
        const subscriptions = fees.filter(({ kind }) => kind === 'subscription');
        const amountsOf = (list: Fee[]) => list.map(({ amount }) => amount);
        return {
          list: pageOf(rows, body.page, body.page_size),
          summary: {
            sub_fee: paidFor('subscription', fees).toFixed(2),
            return_sub_fee: sum(amountsOf(subscriptions.filter(({ refundedAt }) => refundedAt))),
            get_sub_fee: sum(amountsOf(subscriptions)),
          },
        };
      },
    ),

    [`/api/${family}/my_share_and_invite_sum`]: forMember<FollowApi['getSharedCopies']>(
      ({ member, body, headers: { host } }) => {
        const period = periodOf(body);
        const found = copying()
          .copies.map((copy) => {
            const isShared = copy.sharer === member;
            const isInvited = copy.inviters.includes(member);
            return { copy, kind: (isShared ? 1 : 0) + (isInvited ? 2 : 0) };
          })
          .filter(
            ({ copy, kind }) =>
              copy.signal.family === family &&
              kind > 0 &&
              // Who shares and invites stands under both.
              (!body.type || (kind & body.type) > 0) &&
              isWithin(period, copy.createdAt),
          )
          .sort((a, b) => b.copy.createdAt - a.copy.createdAt);
        return {
          list: pageOf(found, body.page, body.page_size).map(({ copy, kind }) => {
            const { signal } = copy;
            const orders = copying().orders.filter((one) => one.copy === copy && one.ticket);
            const level = copy.inviters.indexOf(member);
            return {
              id: copy.id,
              copy_id: copy.id,
              signal_id: signal.id,
              signal_name: signal.profile.name,
              apply_image: photoOf(signal, host),
              is_share_or_invite: kind,
              copy_status: copyStatusOf(copy),
              volume: sum(orders.map(({ lots }) => lots)),
              share_amount: earningsOn(copy, member, 'sharer'),
              invite_amount: earningsOn(copy, member, 'inviter'),
              share_rate: copy.sharer === member ? signal.terms.share1_value : 0,
              invite_rate: signal.terms.inviteRates[level] ?? 0,
              copy_member_avatar: avatarOf(copy.member, host),
              copy_member_nickname: copy.member.nickname,
              copy_created_at: seconds(copy.createdAt),
            };
          }),
        };
      },
    ),

    [`/api/${family}/my_share_and_invite_list`]: forMember<FollowApi['getShareSettlements']>(
      ({ member, body }) => {
        const signal = findSignal(copying(), body.signal_id);
        const period = periodOf(body);
        const settled = copying()
          .fees.filter(
            ({ copy, settledAt }) =>
              copy.signal === signal &&
              copy.id === Number(body.copy_id) &&
              [copy.sharer, ...copy.inviters].includes(member) &&
              settledAt &&
              isWithin(period, settledAt),
          )
          .sort((a, b) => b.settledAt! - a.settledAt!);
        const amounts = (role: Share['role']) => settled.map((fee) => earningOn(fee, member, role));
        return {
          list: pageOf(settled, body.page, body.page_size).map((fee) => ({
            id: fee.id,
            settle_period: fee.period.map(seconds).join('-'),
            settle_time: seconds(fee.settledAt!),
            share_fee: earningOn(fee, member, 'sharer').toFixed(2),
            invite_fee: earningOn(fee, member, 'inviter').toFixed(2),
          })),
          summary: { share_fee: sum(amounts('sharer')), invite_fee: sum(amounts('inviter')) },
        };
      },
    ),
  };
};
