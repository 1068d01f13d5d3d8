import type { FollowApi } from '../../../src/core/api/followApi';
import type { SignalClosedTrade } from '../../../src/core/api/followSignalsApi';
import type { OpenOrderRecord } from '../../../src/core/trading/types';
import type { Account, Deal } from '../../book/records';
import { createRecord, netOf, sumOf } from '../../copying/figures';
import { nameOn } from '../../copying/symbols';
import { DAY, momentOf, serverTime } from '../../market/clock';
import { forAnyone, pageOf } from '../../reply';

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

/** Followers shall copy a signal, not read it off. */
const isShown = (time: number): boolean => time <= Date.now() - DELAY * HOUR;

/** MT5 keeps a deal for the opening and one for the closing, MT4 one order for both. */
function tradesOf(deal: Deal, account: Account): (SignalClosedTrade & { at: number })[] {
  const order = {
    symbol: nameOn(account, deal.symbol),
    cmd: deal.cmd,
    volume: hundredths(deal.lots),
    open_price: deal.openPrice,
  };
  const isOld = versionOf(account) === 4;
  const timeOf = (time: number) => (isOld ? serverTime(time) : seconds(time));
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

/** What a signal holds, and what it has closed. */
export const createOrderHandlers: FollowHandlers = ({ book, market, copying }, family) => {
  const accountOf = (body: { signal_id: unknown }) => findSignal(copying(), body.signal_id).account;
  const shownOf = (account: Account): OpenOrderRecord[] =>
    market.positionsOf(account).filter(({ OPEN_TIME }) => isShown(momentOf(OPEN_TIME)));

  return {
    [`/api/${family}/open_trade_count`]: forAnyone<FollowApi['getSignalSourcePositionCount']>(
      ({ body }) => {
        const account = accountOf(body);
        const shown = shownOf(account);
        const groupOf = ({ SYMBOL, CMD }: OpenOrderRecord): string => `${SYMBOL} ${CMD}`;
        const list = [...new Set(shown.map(groupOf))].map((name) => {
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
          };
        });
        return { list: pageOf(list, body.page, body.page_size) };
      },
    ),

    [`/api/${family}/open_trade_list`]: forAnyone<FollowApi['getSignalSourcePositionList']>(
      ({ body }) => {
        const account = accountOf(body);
        const list = shownOf(account)
          .filter(
            ({ SYMBOL, CMD }) =>
              nameOn(account, SYMBOL) === body.symbol && CMD === Number(body.cmd),
          )
          .map((order) => ({
            ticket: order.TICKET,
            volume: hundredths(Number(order.VOLUME)),
            open_price: order.OPEN_PRICE,
            open_time: seconds(momentOf(order.OPEN_TIME)),
            swaps: order.SWAPS,
            commission: order.COMMISSION,
            profit: order.PROFIT,
          }));
        return { list: pageOf(list, body.page, body.page_size) };
      },
    ),

    [`/api/${family}/close_trade_list`]: forAnyone<FollowApi['getSignalSourceCloseTradeList']>(
      ({ body }) => {
        const account = accountOf(body);
        const deals = createRecord(book, account)
          .dealsIn(periodOf(body))
          .filter(({ closedAt }) => isShown(closedAt));
        const trades = deals.flatMap((deal) => tradesOf(deal, account)).sort((a, b) => b.at - a.at);
        return {
          data: { list: pageOf(trades, body.page, body.page_size).map(({ at: _, ...row }) => row) },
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
    ),
  };
};
