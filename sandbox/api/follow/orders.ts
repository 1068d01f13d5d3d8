import type { FollowApi } from '../../../src/core/api/followApi';
import type {
  ClosedSignalTrades,
  SignalClosedTrade,
  SignalOpenPosition,
  SignalPositionGroup,
} from '../../../src/core/api/followSignalsApi';
import type { List, PageQuery } from '../../../src/core/api/shapes';
import type { OpenOrderRecord } from '../../../src/core/trading/types';
import type { Account, Deal } from '../../book/records';
import { createRecord, netOf, sumOf } from '../../copying/figures';
import { nameOn } from '../../copying/symbols';
import { DAY, momentOf, utcTime } from '../../market/clock';
import { forAnyone, pageOf, type Services } from '../../reply';

import {
  findSignal,
  hundredths,
  periodOf,
  seconds,
  versionOf,
  type FollowHandlers,
} from './context';
import { DELAY } from './signals';

const HOUR = DAY / 24;

/** MT5 keeps a deal for the opening and one for the closing, MT4 one order for both. */
export function tradesOf(deal: Deal): (SignalClosedTrade & { at: number })[] {
  const { account } = deal;
  const order = {
    symbol: nameOn(account, deal.symbol),
    cmd: deal.cmd,
    volume: hundredths(deal.lots),
    open_price: deal.openPrice,
  };
  const isOld = versionOf(account) === 4;
  const timeOf = (time: number) => (isOld ? utcTime(time) : seconds(time));
  const closing = {
    ...order,
    at: deal.closedAt,
    ticket: deal.id,
    profit: deal.profit,
    swaps: deal.interest,
    commission: deal.commission,
    close_price: deal.closePrice,
    open_time: timeOf(deal.openedAt),
    close_time: timeOf(deal.closedAt),
  };
  if (isOld) return [closing];
  const opening = { ...order, at: deal.openedAt, ticket: deal.position, profit: 0, entry: 0 };
  return [
    { ...closing, entry: 1 },
    { ...opening, open_time: timeOf(deal.openedAt) },
  ];
}

/** What an account holds and has closed. Others see it after some hours: they shall copy it, not read it off. */
export function createOrderBook(
  { book, market }: Pick<Services, 'book' | 'market'>,
  delay = DELAY,
) {
  const isShown = (time: number): boolean => time <= Date.now() - delay * HOUR;
  const shownOf = (account: Account): OpenOrderRecord[] =>
    market.positionsOf(account).filter(({ OPEN_TIME }) => isShown(momentOf(OPEN_TIME)));

  return {
    groupsOf(account: Account): (SignalPositionGroup & { swaps: number })[] {
      const shown = shownOf(account);
      const groupOf = ({ SYMBOL, CMD }: OpenOrderRecord): string => `${SYMBOL} ${CMD}`;
      return [...new Set(shown.map(groupOf))].map((name) => {
        const group = shown.filter((order) => groupOf(order) === name);
        const total = (figureOf: (order: OpenOrderRecord) => number) =>
          group.reduce((sum, order) => sum + figureOf(order), 0);
        const lots = total(({ VOLUME }) => Number(VOLUME));
        const paid = total(({ VOLUME, OPEN_PRICE }) => Number(VOLUME) * Number(OPEN_PRICE));
        const { SYMBOL, CMD, DIGITS } = group[0]!;
        return {
          symbol: nameOn(account, SYMBOL),
          cmd: CMD,
          count: group.length,
          volume: hundredths(lots),
          avg_price: (paid / lots).toFixed(Number(DIGITS)),
          profit: total(({ PROFIT }) => Number(PROFIT)).toFixed(2),
          swaps: total(({ SWAPS }) => Number(SWAPS)),
        };
      });
    },

    /** Those of one group. */
    positionsOf: (
      account: Account,
      { symbol, cmd }: Pick<SignalPositionGroup, 'symbol' | 'cmd'>,
    ): SignalOpenPosition[] =>
      shownOf(account)
        .filter(({ SYMBOL, CMD }) => nameOn(account, SYMBOL) === symbol && CMD === Number(cmd))
        .map((order) => ({
          ticket: order.TICKET,
          volume: hundredths(Number(order.VOLUME)),
          open_price: order.OPEN_PRICE,
          open_time: seconds(momentOf(order.OPEN_TIME)),
          swaps: order.SWAPS,
          commission: order.COMMISSION,
          profit: order.PROFIT,
        })),

    closedOn(
      account: Account,
      { page, page_size, ...bounds }: PageQuery & Parameters<typeof periodOf>[0],
    ): ClosedSignalTrades {
      const deals = createRecord(book, account)
        .dealsIn(periodOf(bounds))
        .filter(({ closedAt }) => isShown(closedAt));
      const trades = deals.flatMap(tradesOf).sort((a, b) => b.at - a.at);
      return {
        data: { list: pageOf(trades, page, page_size).map(({ at: _, ...row }) => row) },
        summary: {
          earn_amount: sumOf(deals, netOf).toNumber(),
          profit: sumOf(deals, ({ profit }) => profit).toNumber(),
          swaps: sumOf(deals, ({ interest }) => interest).toNumber(),
          commission: sumOf(deals, ({ commission }) => commission).toNumber(),
          server_type: versionOf(account),
        },
        show_order_statistics: 2,
      };
    },
  };
}

/** What a signal holds, and what it has closed. */
export const createOrderHandlers: FollowHandlers = (services, family) => {
  const orders = createOrderBook(services);
  const accountOf = (body: { signal_id: unknown }) =>
    findSignal(services.copying(), body.signal_id).account;

  /** One family wraps its lists twice. */
  const wrap = <Row>(list: Row[]): List<Row> =>
    family === 'follow' ? { list } : { list: { list } as unknown as Row[] };

  return {
    [`/api/${family}/open_trade_count`]: forAnyone<FollowApi['getSignalSourcePositionCount']>(
      ({ body }) => wrap(pageOf(orders.groupsOf(accountOf(body)), body.page, body.page_size)),
    ),
    [`/api/${family}/open_trade_list`]: forAnyone<FollowApi['getSignalSourcePositionList']>(
      ({ body }) =>
        wrap(pageOf(orders.positionsOf(accountOf(body), body), body.page, body.page_size)),
    ),
    [`/api/${family}/close_trade_list`]: forAnyone<FollowApi['getSignalSourceCloseTradeList']>(
      ({ body }) => orders.closedOn(accountOf(body), body),
    ),
  };
};
