import { Decimal } from 'decimal.js';

import type * as api from '../../../src/core/api/pammManagerApi';
import type { Account } from '../../book/records';
import type { Member } from '../../broker';
import type { Share } from '../../copying/fees';
import { ALL_TIME, createRecord, type Period } from '../../copying/figures';
import { auditOf } from '../../copying/reviews';
import { startOfServerDay } from '../../market/clock';
import { isInvestment, type Application, type Product, type Settlement } from '../../pamm/records';
import { forMember, pageOf, Refusal, type Family } from '../../reply';
import { isWithin, periodOf, photoOf, seconds } from '../follow/context';

import { CHECKS, contains, findOwnProduct, searchStatusOf, total } from './context';
import { applicationRecord, CONFIG, resultOf, settlementRecord } from './holdings';

/** Hours until an application is decided without the manager. */
const PATIENCE = { auto_apply: 24, auto_redeem: 72 };

/** What managers see of their products, their investors and what these ask for. */
export const createPammManagerHandlers: Family = ({ book, market, pamm }) => {
  const partOf = (settlement: Settlement, role: Share['role']): Decimal =>
    Decimal.sum(
      0,
      ...pamm()
        .sharesOf(settlement)
        .filter((share) => share.role === role)
        .map(({ amount }) => amount),
    );

  /** What investors have paid, and what went on from there to others. */
  const feesOf = (
    settlements: Settlement[],
    inCurrency = (_: Settlement, fee: Decimal.Value) => fee,
  ) => {
    const sum = (feeOf: (one: Settlement) => Decimal.Value) =>
      total(settlements, (one) => inCurrency(one, feeOf(one)));
    return {
      total_performace_fee: sum(({ performance }) => performance),
      total_management_fee: sum(({ management }) => management),
      total_share_fee: sum((one) => partOf(one, 'sharer')),
      total_invite_fee: sum((one) => partOf(one, 'inviter')),
    };
  };

  /** With what open positions stand at. */
  const profitOf = (account: Account, period: Period): Decimal =>
    Decimal.sum(createRecord(book, account).profitIn(period), market.profitOf(account));

  const settlementsOf = (products: Product[]): Settlement[] =>
    pamm().settlements.filter(({ holding }) => products.includes(holding.product));

  function productRecord(product: Product, host?: string): api.PublishedPammRecord {
    const { id, uuid, profile, terms, account, review } = product;
    const status = searchStatusOf(product);
    const { BALANCE, EQUITY } = market.figuresOf(account);
    return {
      id,
      uuid,
      strategy_name: profile.name,
      description: profile.desc,
      profile_photo: photoOf(product, host),
      signal_search_status: status,
      reject_content: status === -2 ? review.reason : '',
      information_audit: auditOf(product),
      currency_symbol: account.currency,
      real_loginid: account.loginid,
      strategy_balance: BALANCE.toFixed(2),
      total_equity: EQUITY.toFixed(2),
      strategy_position_profit: market.profitOf(account).toFixed(2),
      total_profit: profitOf(account, ALL_TIME).toFixed(2),
      is_overt: product.isOvert ? 1 : 0,
      created_at: seconds(product.createdAt),
      performace_fee: terms.performace_fee,
      management_fee: terms.management_fee,
      share1_value: terms.share1_value,
      share2_value: terms.share2_value,
      invite_config: terms.inviteRates.map((value, index) => ({ level: index + 1, value })),
      ...feesOf(settlementsOf([product])),
    };
  }

  function findWaiting(member: Member, id: unknown): Application {
    const found = pamm().applications.find(
      (one) => one.id === Number(id) && one.product.publisher === member,
    );
    if (found?.state !== 'waiting') throw new Refusal(422, 'This has been decided already');
    return found;
  }

  return {
    '/api/pamm/my_pub_list': forMember<typeof api.getMyPubList>(
      ({ member, body, headers: { host } }) => {
        const products = pamm().productsOf(member);
        const found = products
          .filter(
            (product) =>
              (!body.signal_search_status ||
                searchStatusOf(product) === body.signal_search_status) &&
              isWithin(periodOf(body), product.createdAt),
          )
          .sort((a, b) => b.createdAt - a.createdAt || b.id - a.id);
        return {
          list: pageOf(found, body.page, body.page_size).map((one) => productRecord(one, host)),
          config: CONFIG,
          summary: feesOf(settlementsOf(products), ({ holding }, fee) =>
            book.rates.convert(fee, holding.product.account.currency, 'USD'),
          ),
        };
      },
    ),

    '/api/pamm/my_pub_trade_sum': forMember<typeof api.getMyPubTradeSum>(({ member }) => {
      const accounts = pamm()
        .productsOf(member)
        .map(({ account }) => account);
      const today = { start: startOfServerDay(Date.now()), end: Infinity };
      const sum = (amountOf: (account: (typeof accounts)[number]) => Decimal.Value) =>
        total(accounts, (account) =>
          book.rates.convert(amountOf(account), account.currency, 'USD'),
        );
      return {
        balance_amount: sum(book.balanceOf),
        today_PL: sum((account) => profitOf(account, today)),
        total_PL: sum((account) => profitOf(account, ALL_TIME)),
      };
    }),

    '/api/pamm/close': forMember<typeof api.getPammClose>(({ member, body }) => {
      const product = findOwnProduct(pamm(), member, body.uuid);
      if (!pamm().isOpen(product)) throw new Refusal(422, 'This product is not running');
      pamm().close(product);
    }),

    '/api/pamm/my_pub_member_verify_list': forMember<typeof api.getPammAuditList>(
      ({ member, body, headers: { host } }) => {
        const found = pamm()
          .applications.filter(
            (one) =>
              one.product.publisher === member &&
              (!body.check_status || CHECKS[one.state] === body.check_status) &&
              isWithin(periodOf(body), one.createdAt),
          )
          .sort((a, b) => b.createdAt - a.createdAt || b.id - a.id);
        return {
          list: pageOf(found, body.page, body.page_size).map((application) => ({
            ...applicationRecord(pamm(), application),
            id: application.id,
            strategy_uuid: application.product.uuid,
            strategy_profile_photo: photoOf(application.product, host),
            nickname: application.member.nickname,
            apply_member_id: application.member.id,
          })),
        };
      },
    ),

    '/api/pamm/check_apply_pamm': forMember<
      typeof api.checkApplyPamm,
      { apply_id: number | string; check_status: 10 | 20; check_remark?: string }
    >(({ member, body }) => {
      const application = findWaiting(member, body.apply_id);
      const { account } = application.product;
      const isPaidOut = body.check_status === CHECKS.done && !isInvestment(application);
      if (isPaidOut && application.amount > market.freeMoneyOf(account)) {
        throw new Refusal(422, 'Please close some positions first');
      }
      const verdict = body.check_status === CHECKS.done ? 'done' : 'refused';
      pamm().decide(application, verdict, body.check_remark);
    }),

    '/api/v2/pamm/auto_config': forMember<typeof api.getPammAutoConfig>(() => PATIENCE),

    '/api/pamm/my_pub_member_sub_list': forMember<typeof api.getPammSubList>(({ member, body }) => {
      const product = findOwnProduct(pamm(), member, body.uuid);
      const found = pamm()
        .holdings.filter(
          (holding) =>
            holding.product === product &&
            contains([holding.member.nickname], body.keyword) &&
            isWithin(periodOf(body), holding.createdAt),
        )
        .sort((a, b) => b.createdAt - a.createdAt);
      return {
        list: pageOf(found, body.page, body.page_size).map((holding) => ({
          id: holding.id,
          member_id: holding.member.id,
          nickname: holding.member.nickname,
          ...resultOf(pamm(), holding),
          share1_member_name: holding.sharer?.nickname,
          m_status: pamm().holdingStatusOf(holding),
          created_at: seconds(holding.createdAt),
          last_copy_time: seconds(holding.lastBoughtAt),
        })),
      };
    }),

    '/api/pamm/my_pub_member_fee_list': forMember<typeof api.getPammProfitSharingRecord>(
      ({ member, body, headers: { host } }) => {
        const products = body.uuid
          ? [findOwnProduct(pamm(), member, body.uuid)]
          : pamm().productsOf(member);
        // Beside one product the search is for its investors.
        const textsOf = ({ holding }: Settlement) => [
          holding.member.nickname,
          body.uuid ? '' : holding.product.profile.name,
        ];
        const found = settlementsOf(products)
          .filter(
            (one) =>
              contains(textsOf(one), body.keywords) && isWithin(periodOf(body), one.period[1]),
          )
          .sort((a, b) => b.period[1] - a.period[1] || b.id - a.id);
        return {
          list: pageOf(found, body.page, body.page_size).map((settlement) => ({
            ...settlementRecord(settlement, host),
            copy_member_id: settlement.holding.member.id,
            copy_member_nickname: settlement.holding.member.nickname,
            share_member_nickname: settlement.holding.sharer?.nickname,
            share_fee: partOf(settlement, 'sharer').toFixed(2),
            invite_fee: partOf(settlement, 'inviter').toFixed(2),
          })),
        };
      },
    ),
  };
};
