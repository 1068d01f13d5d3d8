import type * as api from '../../../src/core/api/smartCopyPublisherApi';
import type * as signalsApi from '../../../src/core/api/smartCopySignalsApi';
import { ALL_TIME, createRecord } from '../../copying/figures';
import { statusOf } from '../../copying/records';
import { auditOf, EDIT_RATE } from '../../copying/reviews';
import { forMember, pageOf, type Family } from '../../reply';
import { CONDITION, MINIMUM_EQUITY } from '../../smartCopying/listing';
import { copyStatusOf, uuidOf, type SmartSignal } from '../../smartCopying/records';
import { isWithin, periodOf, photoIdOf, photoOf, seconds } from '../follow/context';

import { auditStatusOf, findOwnSignal, findSignal } from './context';
import { settlementRecord } from './copies';
import { createFigures, sum } from './figures';

/** What is over has its own list. */
const ARCHIVED = 2;

/** What publishers see of their signals and followers. */
export const createSmartPublisherHandlers: Family = (services) => {
  const { book, market, smartCopying } = services;
  const { earnedFrom, settlementsOf, resultOf, moneyOf } = createFigures(services);

  function recordOf(signal: SmartSignal, host?: string): api.PublishedSmartCopySignal {
    const { account, profile, terms, review } = signal;
    const perDollar = book.rates.rate('USD', account.currency);
    const deals = createRecord(book, account).dealsIn(ALL_TIME);
    const money = moneyOf(signal);
    return {
      uuid: uuidOf(signal),
      id: signal.id,
      signal_id: signal.id,
      strategy_id: account.loginid,
      strategy_name: profile.name,
      description: profile.desc,
      profile_photo: photoOf(signal, host),
      created_at: seconds(signal.createdAt),
      is_overt: profile.isOvert ? 1 : 0,
      signal_audit_status: auditStatusOf(signal),
      reject_content: statusOf(signal) === 2 ? review.reason : '',
      information_audit: auditOf(signal),
      mt_type: account.mt_type,
      account_type: account.open_account_type,
      real_loginid: account.loginid,
      mt_server_id: account.server_id,
      ext_id: account.ext_id,
      ...money,
      balance_equity: money.equity,
      min_in_amount_currency: CONDITION.min_in_amount * perDollar,
      min_strategy_equity_currency: CONDITION.min_strategy_equity * perDollar,
      total_trade_close_nums: deals.length,
      trade_last_time: seconds(deals.at(-1)?.closedAt ?? 0),
      maxmum_deposit_currency: terms.capacity,
      min_vaild_currency: MINIMUM_EQUITY * perDollar,
    };
  }

  function summaryOf(signals: SmartSignal[]): api.ReleaseSummary {
    const copies = signals.flatMap((signal) => smartCopying().copiesOf(signal));
    const inDollars = ({ account }: Pick<SmartSignal, 'account'>, amount: number): number =>
      book.rates.convert(amount, account.currency, 'USD');
    const equityOf = (one: Pick<SmartSignal, 'account'>): number =>
      inDollars(one, market.figuresOf(one.account).EQUITY);
    return {
      strategy_equity: sum(signals.map(equityOf)),
      copy_equity: sum(copies.map(equityOf)),
      total_copy_amount: sum(copies.map((copy) => inDollars(copy, resultOf(copy).invested))),
      total_copy_count: copies.length,
      total_performace_fee: earnedFrom(settlementsOf(copies), 'publisher'),
    };
  }

  const signalsOf = (member: SmartSignal['publisher'], isArchived: boolean): SmartSignal[] =>
    smartCopying()
      .signals.filter((one) => one.publisher === member && !!one.closedAt === isArchived)
      .sort((a, b) => b.createdAt - a.createdAt || b.id - a.id);

  return {
    '/api/follow1/my_pub_list': forMember<typeof api.getPublishedQelSignals>(
      ({ member, body, headers: { host } }) => {
        const found = signalsOf(member, body.status === ARCHIVED);
        return {
          list: pageOf(found, body.page, body.page_size).map((one) => recordOf(one, host)),
          total: found.length,
          condition: CONDITION,
          config: { qel_edit_rate: `${EDIT_RATE.days},${EDIT_RATE.times}` },
          summary: summaryOf(found),
        };
      },
    ),
    '/api/follow1/my_pub_status_count': forMember<typeof api.getPublishedQelCounts>(
      ({ member }) => ({
        count_status_1: signalsOf(member, false).length,
        count_status_2: signalsOf(member, true).length,
      }),
    ),

    /** Everybody may see that a signal is copied, but only its publisher by whom. */
    '/api/follow1/my_pub_member_sub_list': forMember<typeof signalsApi.getQelCopyMyFollowers>(
      ({ member, body }) => {
        const signal = findSignal(smartCopying(), body.uuid);
        const found = smartCopying()
          .copiesOf(signal)
          .filter(
            (copy) =>
              (!body.m_status || copyStatusOf(copy) === Number(body.m_status)) &&
              isWithin(periodOf(body), copy.createdAt),
          )
          .sort((a, b) => b.createdAt - a.createdAt);
        return {
          list: pageOf(found, body.page, body.page_size).map((copy) => {
            const { currency } = copy.account;
            const { invested, profit, earned } = resultOf(copy);
            return {
              id: copy.id,
              copy_id: copy.id,
              nickname: signal.publisher === member ? copy.member.nickname : '',
              currency_symbol: currency,
              total_investment: invested.toFixed(2),
              total_profit: profit.toFixed(2),
              total_earned_fee: earned.toFixed(2),
              total_performace_fee: earnedFrom(settlementsOf([copy]), 'publisher', { currency }),
              m_status: copyStatusOf(copy),
              created_at: seconds(copy.createdAt),
              closed_at: seconds(copy.closedAt ?? 0),
            };
          }),
        };
      },
    ),

    '/api/follow1/strategy_settle_list': forMember<typeof api.getQelSettlements>(
      ({ member, body }) => {
        const signal = findOwnSignal(smartCopying(), member, body.uuid);
        const { currency } = signal.account;
        const found = settlementsOf(smartCopying().copiesOf(signal))
          .filter(
            ({ copy, period }) =>
              (!body.m_status || copyStatusOf(copy) === Number(body.m_status)) &&
              isWithin(periodOf(body), period.end),
          )
          .sort((a, b) => b.period.end - a.period.end || b.id - a.id);
        const sharesOf = (settlements: typeof found) => ({
          performace_fee: earnedFrom(settlements, 'publisher', { currency }),
          share_fee: earnedFrom(settlements, 'sharer', { currency }),
          invite_fee: earnedFrom(settlements, 'inviter', { currency }),
        });
        return {
          list: pageOf(found, body.page, body.page_size).map((settlement) => ({
            ...settlementRecord(settlement),
            ...sharesOf([settlement]),
            copy_member_id: settlement.copy.member.id,
            copy_amount: settlement.invested.toFixed(2),
            m_status: copyStatusOf(settlement.copy),
          })),
          summary: {
            ...sharesOf(found),
            copy_earn: sum(found.map(({ profit, fee }) => profit - fee)),
          },
        };
      },
    ),

    '/api/follow1/my_pub_is_position': forMember<typeof api.getQelHasPositions>(
      ({ member, body }) => {
        const { account } = findOwnSignal(smartCopying(), member, body.uuid);
        return { is_position: market.positionsOf(account).length > 0 };
      },
    ),
    '/api/follow1/my_pub_close': forMember<typeof api.archiveQelSignal>(({ member, body }) =>
      smartCopying().archive(findOwnSignal(smartCopying(), member, body.uuid)),
    ),
    '/api/follow1/edit_my_pub': forMember<typeof api.editQelSignal>(({ member, body }) =>
      smartCopying().changeProfile(findOwnSignal(smartCopying(), member, body.uuid), {
        name: body.name,
        desc: body.description,
        photo: photoIdOf(body.profile_photo),
        isOvert: body.is_overt === 1,
      }),
    ),
  };
};
