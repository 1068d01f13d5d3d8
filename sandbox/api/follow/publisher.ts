import type { FollowApi } from '../../../src/core/api/followApi';
import type { PublishedSignalRecord } from '../../../src/core/api/followPublisherApi';
import type { Member } from '../../broker';
import type { Share } from '../../copying/fees';
import { copyStatusOf, statusOf, type Copy, type Fee, type Signal } from '../../copying/records';
import { auditOf, EDIT_RATE } from '../../copying/reviews';
import { forMember, pageOf, Refusal } from '../../reply';

import {
  checkShares,
  findAccount,
  isWithin,
  periodOf,
  photoIdOf,
  photoOf,
  seconds,
  type FollowHandlers,
} from './context';

const sum = (amounts: number[]): string =>
  amounts.reduce((total, amount) => total + amount, 0).toFixed(2);

const amountsOf = (fees: Fee[]): number[] => fees.map(({ amount }) => amount);

/** What publishers see of their signals, their followers and what these pay. */
export const createPublisherHandlers: FollowHandlers = (services, family) => {
  const { copying } = services;

  const signalsOf = (member: Member): Signal[] =>
    copying()
      .signals.filter(({ publisher, family: own }) => publisher === member && own === family)
      .sort((a, b) => b.createdAt - a.createdAt || b.id - a.id);

  const copiesOf = (signal: Signal): Copy[] =>
    copying().copies.filter((copy) => copy.signal === signal);

  const partsOf = (fees: Fee[], role: Share['role'], member?: Member): string =>
    sum(
      fees.flatMap((fee) =>
        copying()
          .sharesOf(fee)
          .filter((share) => share.role === role && (!member || share.member === member))
          .map(({ amount }) => amount),
      ),
    );

  /** Where fees have gone: a refunded one brings nobody anything. */
  function splitOf(fees: Fee[]) {
    const kept = fees.filter(({ refundedAt }) => !refundedAt);
    const settled = kept.filter(({ settledAt }) => settledAt);
    return {
      all: sum(amountsOf(fees)),
      distributed: sum(amountsOf(settled)),
      frozen: sum(amountsOf(kept.filter(({ settledAt }) => !settledAt))),
      refunded: sum(amountsOf(fees.filter(({ refundedAt }) => refundedAt))),
      real_get_fee: partsOf(settled, 'publisher'),
      share_fee: partsOf(settled, 'sharer'),
      invite_fee: partsOf(settled, 'inviter'),
    };
  }

  function statisticsOf(fees: Fee[]) {
    const split = splitOf(fees);
    return {
      get_subscribe_fee: split.all,
      freeze_sub: split.frozen,
      real_get: split.real_get_fee,
      return_subscribe_fee: split.refunded,
      share_fee: split.share_fee,
      invite_fee: split.invite_fee,
    };
  }

  function signalRecord(signal: Signal, host?: string): PublishedSignalRecord {
    const { profile, terms, review } = signal;
    const { inviteRates, ...prices } = terms;
    const copies = copiesOf(signal);
    const fees = copies.flatMap((copy) => copying().feesOf(copy));
    const split = splitOf(fees);
    const status = statusOf(signal);
    return {
      signal_id: signal.id,
      account: signal.account.loginid,
      sign_name: profile.name,
      apply_image: photoOf(signal, host),
      desc: profile.desc,
      status,
      reject_content: status === 2 ? review.reason : '',
      information_audit: auditOf(signal),
      is_overt: signal.isOvert ? 1 : 0,
      ...prices,
      share1_amount: split.share_fee,
      share2_amount: '0.00',
      invite_config: inviteRates.map((value, index) => ({
        level: index + 1,
        value,
        amount: sum(
          copies.flatMap((copy) => {
            const inviter = copy.inviters[index];
            if (!inviter) return [];
            const settled = copying()
              .feesOf(copy)
              .filter(({ settledAt }) => settledAt);
            return [Number(partsOf(settled, 'inviter', inviter))];
          }),
        ),
      })),
      all_sub_fee: split.all,
      copy_count: copies.length,
      copy_count_ing: copies.filter((copy) => copyStatusOf(copy) === 1).length,
      real_get_fee: split.real_get_fee,
      get_sub_fee: split.distributed,
      freeze_sub_fee: split.frozen,
      return_sub_fee: split.refunded,
      create_time: seconds(signal.createdAt),
      close_time: seconds(signal.closedAt ?? 0),
    };
  }

  /** What both lists about followers say of a copy. */
  const copyRecord = (copy: Copy) => ({
    copy_id: copy.id,
    signal_id: copy.signal.id,
    signal_name: copy.signal.profile.name,
    fee_type: copy.signal.terms.fee_type,
    copy_status: copyStatusOf(copy),
    copy_create_time: seconds(copy.createdAt),
    copy_expired_time: seconds(copying().expiryOf(copy)),
  });

  const isPaidBy = ({ terms }: Signal, wanted?: number): boolean =>
    wanted === undefined || terms.fee_type === wanted;

  const matches = ({ profile }: Signal, keyword = ''): boolean =>
    profile.name.toLowerCase().includes(keyword.toLowerCase());

  return {
    [`/api/${family}/my_pub_list`]: forMember<FollowApi['getPublishedSignals']>(
      ({ member, body, headers: { host } }) => {
        const found = signalsOf(member).filter(
          (signal) =>
            isPaidBy(signal, body.fee_type) &&
            (['', undefined].includes(body.status as '') ||
              statusOf(signal) === Number(body.status)) &&
            isWithin(periodOf(body), signal.createdAt),
        );
        return {
          list: pageOf(found, body.page, body.page_size).map((one) => signalRecord(one, host)),
          total: found.length,
          config: { follow_edit_rate: `${EDIT_RATE.days},${EDIT_RATE.times}` },
        };
      },
    ),

    [`/api/${family}/my_pub_member_list`]: forMember<FollowApi['getFollowers']>(
      ({ member, body, headers: { host } }) => {
        const found = signalsOf(member)
          .filter((one) => isPaidBy(one, body.fee_type) && matches(one, body.keyword))
          .flatMap(copiesOf)
          .filter(({ createdAt }) => isWithin(periodOf(body), createdAt))
          .sort((a, b) => b.createdAt - a.createdAt);
        return {
          list: pageOf(found, body.page, body.page_size).map((copy) => {
            const { all, distributed, frozen, refunded, ...earned } = splitOf(
              copying().feesOf(copy),
            );
            return {
              ...copyRecord(copy),
              ...earned,
              apply_image: photoOf(copy.signal, host),
              sub_fee: all,
              get_sub_fee: distributed,
              freeze_sub_fee: frozen,
              return_subscribe_fee: refunded,
              ...(family === 'follow2' && {
                status: copyStatusOf(copy) === 1 ? 1 : 0,
                all_sub_fee: all,
                total_performace_fee: (Number(all) - Number(frozen)).toFixed(2),
              }),
              close_time: seconds(copy.closedAt ?? 0),
            };
          }),
          total: found.length,
        };
      },
    ),

    [`/api/${family}/my_fee_and_profit`]: forMember<FollowApi['getPublisherEarnings']>(
      ({ member, body, headers: { host } }) => {
        const found = signalsOf(member)
          .filter((one) => isPaidBy(one, body.fee_type) && matches(one, body.keyword))
          .flatMap(copiesOf)
          .flatMap((copy) => copying().feesOf(copy))
          .filter(({ paidAt }) => isWithin(periodOf(body), paidAt))
          .sort((a, b) => b.paidAt - a.paidAt);
        return {
          list: pageOf(found, body.page, body.page_size).map((fee) => {
            const { all, distributed, frozen, refunded, ...earned } = splitOf([fee]);
            const { signal } = fee.copy;
            return {
              ...copyRecord(fee.copy),
              ...earned,
              id: fee.id,
              signal_profile_photo: photoOf(signal, host),
              signal_status: statusOf(signal) === 9 ? 1 : 0,
              sub_fee: all,
              get_subscribe_fee: distributed,
              freeze_subscribe_fee: frozen,
              return_subscribe_fee: refunded,
              copy_create_time: seconds(fee.period[0]),
              copy_expired_time: seconds(fee.period[1]),
              [family === 'follow' ? 'settle_time' : 'calculate_time']: seconds(fee.settledAt ?? 0),
            };
          }),
          total: found.length,
          ...(family === 'follow2' && { statics: statisticsOf(found) }),
        };
      },
    ),

    [`/api/${family}/my_pub_sum`]: forMember<FollowApi['getPublisherTotals']>(({ member }) => {
      const ofFamily = copying().fees.filter(
        ({ copy, kind }) => copy.signal.family === family && kind === 'subscription',
      );
      const settled = ofFamily.filter(({ settledAt }) => settledAt);
      const frozen = ofFamily.filter(({ settledAt, refundedAt }) => !settledAt && !refundedAt);
      const parts = {
        get_sub_fee: partsOf(settled, 'publisher', member),
        freeze_sub_fee: partsOf(frozen, 'publisher', member),
        share_fee: partsOf(settled, 'sharer', member),
        invite_fee: partsOf(settled, 'inviter', member),
      };
      return { 1: { total_sub: sum(Object.values(parts).map(Number)), ...parts } };
    }),

    [`/api/${family}/publish`]: forMember<FollowApi['publishSignal']>(({ member, body }) => {
      const account = findAccount(services, family, member, body);
      const isTaken = copying().signals.some(
        (signal) => signal.account === account && [0, 9].includes(statusOf(signal)),
      );
      if (!account.real || account.isArchived || account.is_follow || isTaken) {
        throw new Refusal(422, 'This account cannot be published');
      }
      const inviteRates = body.invite_config.map(({ value }) => Number(value));
      checkShares([body.share1_value, body.share2_value, ...inviteRates]);
      copying().publish({
        family,
        publisher: member,
        account,
        profile: { name: body.name, desc: body.desc, photo: photoIdOf(body.photo) },
        terms: {
          fee_type: 1,
          fee: Number(body.fee),
          season_fee: Number(body.season_fee),
          half_year_fee: Number(body.half_year_fee),
          year_fee: Number(body.year_fee),
          profit_fee: 0,
          share1_value: Number(body.share1_value ?? 0),
          share2_value: Number(body.share2_value ?? 0),
          inviteRates,
        },
        isOvert: body.is_overt === 1,
        isRecommended: false,
        symbols: [],
        createdAt: Date.now(),
      });
    }),
  };
};
