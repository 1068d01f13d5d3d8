import type * as copiesApi from '../../../src/core/api/smartCopyCopiesApi';
import type * as api from '../../../src/core/api/smartCopySignalsApi';
import { createRecord, netOf, sumOf } from '../../copying/figures';
import { forAnyone, forMember, pageOf, type Family } from '../../reply';
import { periodOf, versionOf } from '../follow/context';
import { createOrderBook, tradesOf } from '../follow/orders';

import { findCopy, findSignal, latestCopy } from './context';

const inLots = (volume: number | string): number => Number(volume) / 100;

/** What signals trade, for everybody to see, and what copies have made of it, for their owners. */
export const createSmartOrderHandlers: Family = (services) => {
  const { book, smartCopying } = services;
  const delayed = createOrderBook(services);
  const present = createOrderBook(services, 0);
  const accountOf = (body: { uuid: unknown }) => findSignal(smartCopying(), body.uuid).account;

  /** The part of the signal's position that a copy holds. */
  function ratioOf(position: number | string): string {
    const order = smartCopying().orders.find(({ ticket }) => ticket === Number(position));
    if (!order) return '0';
    const { lots } = smartCopying().historyOf(order.copy.signal.account, order.source);
    return (order.lots / lots).toFixed(4);
  }

  return {
    '/api/follow1/open_trade_count': forAnyone<typeof api.getQelCopyTradeGroup>(({ body }) => ({
      list: pageOf(delayed.groupsOf(accountOf(body)), body.page, body.page_size),
    })),
    '/api/follow1/open_trade_list': forAnyone<typeof api.getQelCopyOpenTradeList>(({ body }) => ({
      list: pageOf(delayed.positionsOf(accountOf(body), body), body.page, body.page_size),
    })),
    '/api/follow1/close_trade_list': forAnyone<typeof api.getQelCopyCloseTradeList>(({ body }) =>
      delayed.closedOn(accountOf(body), body),
    ),

    '/api/follow1/my_sub_position_count': forMember<typeof copiesApi.getQelCopyTradeGroupNew>(
      ({ member, body }) => {
        const copy = latestCopy(smartCopying(), member, body.uuid);
        const groups = copy ? present.groupsOf(copy.account) : [];
        return {
          list: pageOf(groups, body.page, body.page_size).map((group) => ({
            ...group,
            id: `${group.symbol}-${group.cmd}`,
            volume: inLots(group.volume),
          })),
        };
      },
    ),
    '/api/follow1/my_sub_position_list': forMember<typeof copiesApi.getMyQelCopyPositions>(
      ({ member, body }) => {
        const copy = latestCopy(smartCopying(), member, body.uuid);
        const positions = copy ? present.positionsOf(copy.account, body) : [];
        return {
          list: pageOf(positions, body.page, body.page_size).map((position) => ({
            ...position,
            volume: inLots(position.volume),
            ratio: ratioOf(position.ticket),
          })),
        };
      },
    ),
    '/api/follow1/my_sub_close_trade_list': forMember<typeof copiesApi.getMyQelCopyTrades>(
      ({ member, body }) => {
        const { account } = findCopy(smartCopying(), member, body.copy_id);
        const deals = createRecord(book, account).dealsIn(periodOf(body));
        const trades = deals
          .flatMap((deal) => tradesOf(deal).map((trade) => ({ ...trade, position: deal.position })))
          .sort((a, b) => b.at - a.at);
        return {
          list: pageOf(trades, body.page, body.page_size).map(({ at: _, position, ...trade }) => ({
            ...trade,
            id: trade.ticket,
            volume: inLots(trade.volume),
            ratio: ratioOf(position),
          })),
          summary: {
            ver: versionOf(account),
            total_earn: sumOf(deals, netOf).toFixed(2),
            total_profit: sumOf(deals, ({ profit }) => profit).toFixed(2),
            total_swaps: sumOf(deals, ({ interest }) => interest).toFixed(2),
            total_commission: sumOf(deals, ({ commission }) => commission).toFixed(2),
          },
        };
      },
    ),
  };
};
