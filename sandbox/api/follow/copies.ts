import type { FollowApi } from '../../../src/core/api/followApi';
import type { CopySubscriptionRecord } from '../../../src/core/api/followCopiesApi';
import type { Deal } from '../../book/records';
import type { Member } from '../../broker';
import { paidFor } from '../../copying/fees';
import { ALL_TIME, createRecord, inDollars, sumOf } from '../../copying/figures';
import { copyStatusOf, type Copy, type Fee } from '../../copying/records';
import { nameOn } from '../../copying/symbols';
import { momentOf } from '../../market/clock';
import { forMember, pageOf, type Services } from '../../reply';

import { hundredths, photoOf, seconds, versionOf, type FollowHandlers } from './context';

/** What copies come to for their member, before and after the subscriptions. */
export function totalsOf({ book }: Pick<Services, 'book'>, deals: Deal[], fees: Fee[]) {
  const earned = inDollars(book, deals) - paidFor('profit', fees);
  const paid = paidFor('subscription', fees);
  return {
    proft_really_sub_fee: earned.toFixed(2),
    subfee: paid.toFixed(2),
    proft_really: (earned - paid).toFixed(2),
    volume: sumOf(deals, ({ lots }) => lots).toNumber(),
  };
}

/** The copies of a member in one family that a filter is after. */
export function copiesIn(
  { copying }: Services,
  member: Member,
  family: string,
  filter: { signal_id?: unknown } = {},
): Copy[] {
  return copying()
    .copiesOf(member)
    .filter(
      ({ signal }) =>
        signal.family === family && (!filter.signal_id || signal.id === Number(filter.signal_id)),
    );
}

/** Two servers can give one login. */
export const isOn = (
  { loginid, server_name }: Copy['account'],
  filter: { loginid?: unknown; server?: unknown },
): boolean =>
  (!filter.loginid || loginid === Number(filter.loginid)) &&
  (!filter.server || server_name === filter.server);

/** What was paid for copies, from the accounts that a filter is after. */
export const feesOn = (
  { copying }: Pick<Services, 'copying'>,
  copies: Copy[],
  filter: Parameters<typeof isOn>[1] = {},
): Fee[] =>
  copies.flatMap((copy) => copying().feesOf(copy)).filter(({ account }) => isOn(account, filter));

/** What a member copies, and what has come of it. */
export const createCopyHandlers: FollowHandlers = (services, family) => {
  const { book, copying } = services;

  function recordOf(copy: Copy, host?: string): CopySubscriptionRecord {
    const { signal, account, settings } = copy;
    const { terms, publisher } = signal;
    const orders = copying().orders.filter((order) => order.copy === copy && order.ticket);
    const all = signal.symbols.map((symbol) => nameOn(signal.account, symbol));
    const followers = copying().copies.filter((one) => one.signal === signal);
    const traded = createRecord(book, signal.account);
    return {
      id: copy.id,
      copy_id: copy.id,
      copy_status: copyStatusOf(copy),
      signal_id: signal.id,
      signal_name: signal.profile.name,
      signal_apply_image: photoOf(signal, host),
      user_nickname: publisher.nickname,
      signal_currency: signal.account.currency,
      fee_type: terms.fee_type,
      signal_fee: terms.fee,
      signal_season_fee: terms.season_fee,
      signal_half_year_fee: terms.half_year_fee,
      signal_year_fee: terms.year_fee,
      signal_performace_fee: terms.profit_fee,
      profit_fee: terms.profit_fee,
      length_log: copying()
        .feesOf(copy)
        .filter(({ months }) => months > 0)
        .map(({ months }) => String(months)),
      Direct: String(settings.direct),
      FollowNumber: settings.follow_times.toFixed(2),
      Server: account.server_name,
      Login: String(account.loginid),
      mt_type: versionOf(account),
      copy_currency: account.currency,
      volume: Number(orders.reduce((sum, { lots }) => sum + lots, 0).toFixed(2)),
      trade_nums: orders.length,
      profit: copying().earnedBy(copy).toFixed(2),
      Symbols: JSON.stringify(settings.symbols?.length ? settings.symbols : all),
      SymbolMatch: JSON.stringify(settings.symbol_match ?? { suffixs: {}, symbols: {} }),
      TargetProfit: settings.target_profit?.toFixed(2) ?? 0,
      StopLoss: settings.stop_loss?.toFixed(2) ?? 0,
      ConfigTime: seconds(copy.createdAt),
      ExpiredTime: seconds(copying().expiryOf(copy)),
      signal_profit_amount: traded.profitIn(ALL_TIME).toFixed(2),
      earning_rate: traded.rateIn(ALL_TIME),
      max_drawdown: traded.drawdownIn(ALL_TIME),
      copy_count: followers.length,
      copy_count_ing: followers.filter((one) => copyStatusOf(one) === 1).length,
    };
  }

  return {
    [`/api/${family}/my_profit_total`]: forMember<FollowApi['getCopyTotals']>(({ member }) => {
      const copies = copiesIn(services, member, family);
      const deals = copying().dealsOf(copies);
      const { subfee: _, ...totals } = totalsOf(
        services,
        deals.map(([deal]) => deal),
        feesOn(services, copies),
      );
      return totals;
    }),

    /** The signals or the accounts that the lists can be filtered by. */
    [`/api/${family}/sub_follow_list`]: forMember<
      FollowApi['getFollowedSignals'] | FollowApi['getCopyAccounts'],
      { group: 1 | 2 }
    >(({ member, body }) => {
      const copies = copiesIn(services, member, family);
      if (body.group === 1) {
        const signals = [...new Set(copies.map(({ signal }) => signal))];
        return {
          list: signals.map(({ id, profile }) => ({ signal_id: id, signal_name: profile.name })),
        };
      }
      const accounts = [...new Set(copies.map(({ account }) => account))];
      return {
        list: accounts.map(({ loginid, server_name }) => ({ loginid, server: server_name })),
      };
    }),

    [`/api/${family}/my_sub_list`]: forMember<FollowApi['getCopies']>(
      ({ member, body, headers: { host } }) => {
        const found = copiesIn(services, member, family)
          .filter((copy) => !body.status || copyStatusOf(copy) === body.status)
          .sort((a, b) => b.createdAt - a.createdAt);
        return {
          list: pageOf(found, body.page, body.page_size).map((copy) => recordOf(copy, host)),
        };
      },
    ),

    [`/api/${family}/more_position_list`]: forMember<FollowApi['getCopiedPositions']>(
      ({ member, body }) => {
        const copies = copiesIn(services, member, family, body);
        const positions = copying()
          .orders.filter(({ copy, account }) => copies.includes(copy) && isOn(account, body))
          .flatMap((order) => {
            const position = copying().positionOf(order.account, order.ticket);
            return position ? [{ order, position }] : [];
          })
          .sort((a, b) => b.order.at - a.order.at);
        return {
          list: pageOf(positions, body.page, body.page_size).map(({ order, position }) => {
            const original = copying().historyOf(order.copy.signal.account, order.source);
            return {
              uuid: String(order.id),
              signal_name: order.copy.signal.profile.name,
              cmd: String(position.CMD),
              position_id: position.TICKET,
              my_server_name: order.account.server_name,
              my_loginid: order.account.loginid,
              symbol: nameOn(order.account, position.SYMBOL),
              open_price: position.OPEN_PRICE,
              config_time: seconds(momentOf(position.OPEN_TIME)),
              volume: hundredths(Number(position.VOLUME)),
              signal_symbol: original.symbol,
              signal_cmd: original.cmd,
              signal_lots_open: original.lots,
              signal_open_price: original.openPrice,
              signal_position_id: order.source,
              signal_config_time: seconds(original.openedAt),
            };
          }),
        };
      },
    ),
  };
};
