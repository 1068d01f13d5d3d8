/*
 * Answers the requests to read PAMM products: the market list, the detail page, the daily curves
 * and the trade lists. All but the market list look up one product by its uuid and work from its
 * account, either through a trading record made from the book or through the order book made once
 * for all handlers. The market list filters and sorts the products first and builds rows only for
 * the page asked for. The pamm service is a function called anew within each request, so no
 * handler holds on to an earlier result.
 */
import type * as api from '../../../src/core/api/pammProductsApi';
import type { Deal } from '../../book/records';
import {
  ALL_TIME,
  createRecord,
  dateOf,
  daysOf,
  netOf,
  sumOf,
  type Period,
} from '../../copying/figures';
import { DAY } from '../../market/clock';
import type { Product } from '../../pamm/records';
import { forAnyone, pageOf, type Family } from '../../reply';
import { symbolsOf } from '../follow/charts';
import { avatarOf, periodOf, photoOf, seconds, versionOf } from '../follow/context';
import { createOrderBook } from '../follow/orders';
import { DELAY } from '../follow/signals';

import { contains, findProduct, searchStatusOf } from './context';

const WEEK = 7 * DAY;

/** What the deals of each day or week have brought. */
function resultsOf(deals: Deal[], length: number): number[] {
  // A part is the number of whole lengths since time zero, so weeks are fixed blocks of seven days
  // and do not start with the first deal.
  const partOf = ({ closedAt }: Deal): number => Math.floor(closedAt / length);
  // The set keeps each part once, and the deals are then filtered for it. With a length of 10,
  // deals closed at 3, 8 and 25 fall into parts 0, 0 and 2 and give two results. A part without
  // deals has no entry, and no deals give an empty list.
  return [...new Set(deals.map(partOf))].map((part) =>
    sumOf(
      deals.filter((deal) => partOf(deal) === part),
      netOf,
    ).toNumber(),
  );
}

/** The products that members can invest in, and how they trade. */
export const createPammProductHandlers: Family = (services) => {
  const { book, market, pamm } = services;
  const orders = createOrderBook(services);
  // Makes a record on each call, so code that needs several figures keeps the result in a
  // variable.
  const recordOf = ({ account }: Product) => createRecord(book, account);
  const accountOf = (body: { uuid: string }) => findProduct(pamm(), body.uuid).account;

  // Counts holdings that are still open, not members: two open holdings of one member would count
  // as two.
  const investorsIn = (product: Product): number =>
    pamm().holdings.filter((one) => one.product === product && !one.closedAt).length;

  /** The days of a period on which there was the product. */
  const daysIn = (product: Product, period: Period): Period[] =>
    daysOf(period).filter(({ end }) => end > product.createdAt);

  // The total rate and the drawdown cover all time; only the curve follows the chosen period.
  function rowOf(product: Product, period: Period, host?: string): api.PammListItem {
    const { uuid, profile, publisher, terms, account, createdAt } = product;
    const record = recordOf(product);
    // In the curve, dateh is in seconds while Date wants milliseconds, hence the factor of 1000.
    // The first ten characters of the ISO text are the day in UTC: a dateh of 86400 gives
    // 1970-01-02.
    return {
      uuid,
      pamm_name: profile.name,
      profile_photo: photoOf(product, host),
      nickname: publisher.nickname,
      avatar: avatarOf(publisher, host),
      created_at: seconds(createdAt),
      total_earning_rate: record.rateIn(ALL_TIME),
      earning_days: record.curve(period).map(({ dateh, earning_rate }) => ({
        date: new Date(dateh * 1000).toISOString().slice(0, 10),
        earning_rate,
      })),
      max_drawdown: record.drawdownIn(ALL_TIME),
      performace_fee: terms.performace_fee,
      management_fee: terms.management_fee,
      minimum_deposit: terms.minimum_deposit,
      currency_symbol: account.currency,
      total_copy_count: investorsIn(product),
    };
  }

  /** The best one first. */
  const RANKS: Record<Exclude<api.PammOrder, ''>, (product: Product) => number> = {
    // The lowest rank comes first, so the rate is negated: 0.2 and 0.5 become -0.2 and -0.5, which
    // puts 0.5 ahead.
    earning_desc: (product) => -recordOf(product).rateIn(ALL_TIME),
    drawdown_asc: (product) => recordOf(product).drawdownIn(ALL_TIME),
    performance_asc: ({ terms }) => terms.performace_fee,
    management_asc: ({ terms }) => terms.management_fee,
  };

  function sorted(products: Product[], order: api.PammOrder): Product[] {
    // An empty order leaves the products as they came.
    if (!order) return products;
    // Ranks are worked out once per product, because sorting compares a product many times and two
    // of the ranks need a trading record.
    const ranks = new Map(products.map((product) => [product, RANKS[order](product)]));
    // Sorting works in place, so it is given a copy. Products of equal rank keep their order.
    return [...products].sort((a, b) => ranks.get(a)! - ranks.get(b)!);
  }

  /** What its closed trades say of a product. */
  function tradingOf(product: Product): Partial<api.PammProduct> {
    const record = recordOf(product);
    const deals = record.dealsIn(ALL_TIME);
    const nets = deals.map((deal) => netOf(deal).toNumber());
    const days = resultsOf(deals, DAY);
    const weeks = resultsOf(deals, WEEK);
    // A deal that nets exactly zero is neither gain nor loss but still counts as a trade: nets of
    // 5, 0 and -3 make three trades, one gain and one loss.
    const gains = nets.filter((net) => net > 0);
    const losses = nets.filter((net) => net < 0);
    // Starts from 0, so no deals give 0.00. Losses keep their minus sign.
    const sum = (amounts: number[]) => amounts.reduce((all, amount) => all + amount, 0).toFixed(2);
    // The time in milliseconds that all deals together were held; the mean in seconds comes from
    // it below, with 0 for no deals, where the division would give NaN.
    const held = deals.reduce((all, { openedAt, closedAt }) => all + closedAt - openedAt, 0);
    // A product younger than a week counts as one week old, otherwise its first trades would be
    // blown up into a high weekly number. Three trades in two days give 3, six trades in four
    // weeks give 1.5.
    const age = Math.max(1, (Date.now() - product.createdAt) / WEEK);
    // The 0 in Math.max and Math.min covers an empty list, which would give an infinity, and days
    // that all went one way: results of 50 and 30 give a largest loss of 0.00. The two counts by
    // cmd split the same closed deals.
    return {
      total_earn_rate: record.rateIn(ALL_TIME),
      max_drawdown: record.drawdownIn(ALL_TIME),
      strategy_profit: sum(nets),
      day_max_gain_amount: Math.max(0, ...days).toFixed(2),
      day_max_loss_amount: Math.min(0, ...days).toFixed(2),
      total_gain_amount: sum(gains),
      total_loss_amount: sum(losses),
      total_trade_symbol: symbolsOf(product.account, deals).map(({ percentage, ...symbol }) => ({
        ...symbol,
        percent: percentage,
      })),
      total_trade_nums: deals.length,
      trade_num_percent_week: Number((deals.length / age).toFixed(1)),
      trade_postion_second: deals.length ? Math.round(held / deals.length / 1000) : 0,
      total_gain_nums: gains.length,
      total_loss_nums: losses.length,
      total_trade_open_nums: deals.filter(({ cmd }) => cmd === 0).length,
      total_trade_close_nums: deals.filter(({ cmd }) => cmd === 1).length,
      week_gain_nums: weeks.filter((result) => result > 0).length,
      week_loss_nums: weeks.filter((result) => result < 0).length,
    };
  }

  return {
    '/api/pamm/store': forAnyone<typeof api.getPammMarket>(({ body, headers: { host } }) => {
      const found = pamm().products.filter(
        (product) =>
          product.isOvert &&
          pamm().isOpen(product) &&
          contains([product.profile.name, product.publisher.nickname], body.keyword),
      );
      // Sorting has to come before paging, or each page would be in order only within itself.
      const page = pageOf(sorted(found, body.sort), body.page, body.page_size);
      return { list: page.map((product) => rowOf(product, periodOf(body), host)) };
    }),

    '/api/pamm/detail': forAnyone<typeof api.getPammDetail>(({ body, headers: { host } }) => {
      const product = findProduct(pamm(), body.uuid);
      const { profile, publisher, terms, account, createdAt } = product;
      // Amounts of money go out as text with two decimals, also minimum_deposit, which the market
      // list sends as it is stored. The fields from tradingOf are merged in between.
      return {
        uuid: product.uuid,
        pamm_name: profile.name,
        name_trans: profile.translation?.name,
        description: profile.desc,
        description_trans: profile.translation?.desc,
        ai_trans_switch: profile.translation ? 1 : 0,
        nickname: publisher.nickname,
        avatar: avatarOf(publisher, host),
        remark: publisher.remark ?? undefined,
        profile_photo: photoOf(product, host),
        currency_symbol: account.currency,
        created_at: seconds(createdAt),
        performace_fee: terms.performace_fee,
        management_fee: terms.management_fee,
        minimum_deposit: terms.minimum_deposit.toFixed(2),
        available_amount: pamm().roomIn(product).toFixed(2),
        equity: market.figuresOf(account).EQUITY.toFixed(2),
        total_copy_count: investorsIn(product),
        ...tradingOf(product),
        period_type: terms.cycle,
        period_value: terms.cycle === 'days' ? ['00:00:00'] : ['1', '00:00:00'],
        signal_search_status: searchStatusOf(product),
        archive_status: product.closedAt ? 2 : 1,
        trade_visible_status: product.showsTrades ? 1 : 0,
        mt_server_ver: versionOf(account),
        delayed_show_open: DELAY,
        delayed_show: DELAY,
      };
    }),

    '/api/pamm/day_equity': forAnyone<typeof api.getPammDailyNetValue>(({ body }) => {
      const product = findProduct(pamm(), body.uuid);
      const { account } = product;
      // A day that has not ended yet shows the live equity. A past day shows the balance one
      // millisecond before its end, so that nothing booked at the first moment of the next day
      // gets in.
      return daysIn(product, periodOf(body)).map((day) => ({
        dateh: dateOf(day),
        equity: (day.end > Date.now()
          ? market.figuresOf(account).EQUITY
          : book.balanceOf(account, day.end - 1)
        ).toFixed(2),
      }));
    }),

    '/api/pamm/day_profit': forAnyone<typeof api.getPammDailyProfit>(({ body }) => {
      const product = findProduct(pamm(), body.uuid);
      const record = recordOf(product);
      return daysIn(product, periodOf(body)).map((day) => ({
        dateh: dateOf(day),
        profit: record.profitIn(day).toFixed(2),
      }));
    }),

    '/api/pamm/day_earning': forAnyone<typeof api.getPammDailyEarning>(({ body }) => {
      const product = findProduct(pamm(), body.uuid);
      // The curve goes out as the record gives it, without the cut at the creation day that daysIn
      // makes for the other daily figures.
      return recordOf(product).curve(periodOf(body));
    }),

    '/api/pamm/day_max_drawdown': forAnyone<typeof api.getPammDailyMaxDrawdown>(({ body }) => {
      const product = findProduct(pamm(), body.uuid);
      const record = recordOf(product);
      return daysIn(product, periodOf(body)).map((day) => ({
        dateh: dateOf(day),
        max_drawdown: record.drawdownIn(day),
      }));
    }),

    '/api/pamm/open_trade_count': forAnyone<typeof api.getPammOpenTradeCount>(({ body }) => ({
      list: pageOf(orders.groupsOf(accountOf(body)), body.page, body.page_size),
    })),
    '/api/pamm/open_trade_list': forAnyone<typeof api.getPammOpenList>(({ body }) => ({
      list: pageOf(orders.positionsOf(accountOf(body), body), body.page, body.page_size),
    })),
    '/api/pamm/close_trade_list': forAnyone<typeof api.getPammCloseList>(({ body }) =>
      orders.closedOn(accountOf(body), body),
    ),
  };
};
