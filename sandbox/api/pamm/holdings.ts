import { Decimal } from 'decimal.js';

import type * as api from '../../../src/core/api/pammHoldingsApi';
import type { ProfitShareRecord } from '../../../src/core/api/profitShareRecord';
import { EDIT_RATE, type Pamm } from '../../pamm';
import { isInvestment, type Application, type Holding, type Settlement } from '../../pamm/records';
import { forMember, pageOf, type Family } from '../../reply';
import { isWithin, periodOf, photoOf, seconds } from '../follow/context';

import { CHECKS, contains, total } from './context';

export const CONFIG: api.PammListConfig = {
  period_type: 'week',
  pamm_edit_rate: `${EDIT_RATE.days},${EDIT_RATE.times}`,
};

/** What holdings have earned, and paid of that. */
export function resultOf(pamm: Pamm, holding: Holding) {
  const settled = pamm.settlements.filter((one) => one.holding === holding);
  const balance = pamm.valueOf(holding);
  const management = total(settled, (one) => one.management);
  const performance = total(settled, (one) => one.performance);
  const earned = Decimal.sum(balance, holding.withdrawn).minus(holding.invested);
  return {
    balance: balance.toFixed(2),
    total_investment: holding.invested.toFixed(2),
    total_withdrawal: holding.withdrawn.toFixed(2),
    total_profit: earned.plus(management).plus(performance).toFixed(2),
    total_earned_fee: earned.toFixed(2),
    total_management_fee: management,
    total_performace_fee: performance,
  };
}

/** Money leaves an account for a product, or the other way round. */
export function applicationRecord(pamm: Pamm, application: Application): api.PammApplicationBase {
  const { type, product, account, state, holding, converted } = application;
  // What a full redemption brings is known once it is settled.
  const isUnsettled = state === 'waiting' && type === 15 && holding;
  const amount = isUnsettled ? pamm.valueOf(holding) : application.amount;
  const inProduct = [amount.toFixed(2), product.account.currency] as const;
  const outside = [converted.toFixed(2), account.currency] as const;
  const [from, to] = isInvestment(application) ? [outside, inProduct] : [inProduct, outside];
  return {
    apply_type: type,
    check_status: CHECKS[state],
    pamm_name: product.profile.name,
    from_money: from[0],
    from_money_currency: from[1],
    to_money: to[0],
    to_money_currency: to[1],
    created_at: seconds(application.createdAt),
    check_time: seconds(application.decidedAt ?? 0),
  };
}

export function settlementRecord(settlement: Settlement, host?: string): ProfitShareRecord {
  const { id, holding, period, value, highWater, profit, performance, management } = settlement;
  const { product } = holding;
  return {
    id,
    settle_period: period.map(seconds).join('-'),
    calculate_time: seconds(period[1]),
    settle_time: seconds(period[1]),
    currency: product.account.currency,
    strategy_uuid: product.uuid,
    strategy_name: product.profile.name,
    strategy_profile_photo: photoOf(product, host),
    total_investment: settlement.invested.toFixed(2),
    total_withdrawal: settlement.withdrawn.toFixed(2),
    copy_equity: highWater.toFixed(2),
    copy_settle_equity: value.toFixed(2),
    copy_max_profit: new Decimal(value).minus(highWater).toFixed(2),
    copy_profit: profit.toFixed(2),
    copy_earn: new Decimal(profit).minus(performance).minus(management).toFixed(2),
    performace_fee: performance.toFixed(2),
    management_fee: management.toFixed(2),
  };
}

/** What investors have, have asked for and have paid. */
export const createPammHoldingHandlers: Family = ({ book, pamm }) => {
  const inDollars = (holding: Holding, amount: Decimal.Value): number =>
    book.rates.convert(amount, holding.product.account.currency, 'USD');

  function holdingRecord(holding: Holding, host?: string): api.PammHolding {
    const { id, product, createdAt } = holding;
    return {
      id,
      uuid: product.uuid,
      strategy_name: product.profile.name,
      profile_photo: photoOf(product, host),
      nickname: product.publisher.nickname,
      currency_symbol: product.account.currency,
      m_status: pamm().holdingStatusOf(holding),
      ...resultOf(pamm(), holding),
      performace_fee: product.terms.performace_fee,
      management_fee: product.terms.management_fee,
      minimum_deposit: product.terms.minimum_deposit.toFixed(2),
      available_amount: pamm().roomIn(product).toFixed(2),
      created_at: seconds(createdAt),
    };
  }

  return {
    '/api/pamm/my_sub_list': forMember<typeof api.getPammRecord>(
      ({ member, body, headers: { host } }) => {
        const found = pamm()
          .holdingsOf(member)
          .filter(
            (holding) =>
              pamm().holdingStatusOf(holding) === body.m_status &&
              isWithin(periodOf(body), holding.createdAt),
          )
          .sort((a, b) => b.createdAt - a.createdAt);
        const page = pageOf(found, body.page, body.page_size);
        return { list: page.map((holding) => holdingRecord(holding, host)), config: CONFIG };
      },
    ),

    '/api/pamm/my_sub_sum': forMember<typeof api.getMySubSum>(({ member }) => {
      const results = pamm()
        .holdingsOf(member)
        .map((holding) => ({ holding, ...resultOf(pamm(), holding) }));
      return {
        total_profit: total(results, (one) => inDollars(one.holding, one.total_profit)),
        total_investment: total(results, (one) => inDollars(one.holding, one.total_investment)),
        balance: total(results, (one) => inDollars(one.holding, one.balance)),
      };
    }),

    '/api/pamm/my_apply_history': forMember<typeof api.getMyPammRecord>(
      ({ member, body, headers: { host } }) => {
        const found = pamm()
          .applications.filter(
            (one) =>
              one.member === member &&
              (!body.status || CHECKS[one.state] === body.status) &&
              (!body.type || one.type === body.type) &&
              isWithin(periodOf(body), one.createdAt),
          )
          .sort((a, b) => b.createdAt - a.createdAt || b.id - a.id);
        return {
          list: pageOf(found, body.page, body.page_size).map((application) => ({
            ...applicationRecord(pamm(), application),
            id: application.id,
            apply_id: application.id,
            uuid: application.product.uuid,
            profile_photo: photoOf(application.product, host),
            reject_msg: application.remark ?? '',
          })),
        };
      },
    ),

    '/api/pamm/my_sub_share_list': forMember<typeof api.getPammProfitSharing>(
      ({ member, body, headers: { host } }) => {
        const found = pamm()
          .settlements.filter(
            ({ holding, period }) =>
              holding.member === member &&
              contains([holding.product.profile.name], body.keywords) &&
              isWithin(periodOf(body), period[1]),
          )
          .sort((a, b) => b.period[1] - a.period[1] || b.id - a.id);
        const sumOf = (amountOf: (one: Settlement) => number) =>
          total(found, (one) => inDollars(one.holding, amountOf(one)));
        return {
          list: pageOf(found, body.page, body.page_size).map((one) => settlementRecord(one, host)),
          summary: {
            copy_profit: sumOf(({ profit }) => profit),
            copy_earn: sumOf((one) => one.profit - one.performance - one.management),
            management_fee: sumOf(({ management }) => management),
            performace_fee: sumOf(({ performance }) => performance),
          },
        };
      },
    ),
  };
};
