import { Decimal } from 'decimal.js';

import type * as api from '../../src/core/api/tradeApi';
import { SELL_BUY } from '../../src/core/trading/constants';
import { isBuySide } from '../../src/core/trading/profit';
import type { ClosedOrder, ClosedPosition, PositionExit } from '../../src/core/trading/types';
import type { Account, Deal } from '../book/records';
import { serverTime } from '../market/clock';
import { picturesOf } from '../market/pictures';
import { forMember, pageOf, type Family } from '../reply';

const total = (deals: Deal[], figure: 'lots' | 'profit' | 'interest' | 'commission'): number =>
  Decimal.sum(0, ...deals.map((deal) => deal[figure])).toNumber();

const hundredths = (lots: number): number => Math.round(lots * 100);

const figuresOf = (deals: Deal[]) => ({
  profit: total(deals, 'profit'),
  swaps: total(deals, 'interest'),
  commission: total(deals, 'commission'),
});

export const createTradeHistoryHandlers: Family = ({ book, market }) => {
  /** The newest first. */
  const dealsOf = (account: Account): Deal[] =>
    book.deals(account).sort((a, b) => b.closedAt - a.closedAt || b.id - a.id);

  function positionsOf(account: Account): Deal[][] {
    const positions = new Map<number, Deal[]>();
    for (const deal of dealsOf(account)) {
      positions.set(deal.position, [...(positions.get(deal.position) ?? []), deal]);
    }
    return [...positions.values()];
  }

  function opening({ symbol, cmd, openPrice, openedAt, tp, sl }: Deal, host?: string) {
    const instrument = market.instruments.get(symbol);
    return {
      symbol,
      cmd,
      tp,
      sl,
      open_price: openPrice,
      open_time: serverTime(openedAt),
      digits: instrument?.digits,
      symbol_svg: instrument && picturesOf(instrument, host),
    };
  }

  /** A part that was closed first keeps the number of its position, the rest gets others. */
  function orderOf(deal: Deal, deals: Deal[], host?: string): ClosedOrder {
    const first = deals.findLast(({ position }) => position === deal.position);
    return {
      ...opening(deal, host),
      ...figuresOf([deal]),
      ticket: deal === first ? deal.position : deal.id,
      volume: hundredths(deal.lots),
      close_price: deal.closePrice,
      close_time: serverTime(deal.closedAt),
    };
  }

  function positionOf(account: Account, exits: [Deal, ...Deal[]], host?: string): ClosedPosition {
    const { position } = exits[0];
    const rest = market.positionsOf(account).find(({ TICKET }) => TICKET === position);
    const closed = total(exits, 'lots');
    const figures = figuresOf(exits);
    return {
      ...opening(exits[0], host),
      ...figures,
      position_id: position,
      volume: hundredths(closed + Number(rest?.VOLUME ?? 0)),
      close_volume: hundredths(closed),
      close_count: exits.length,
      close_profit: figures.profit,
    };
  }

  const exitOf = (deal: Deal): PositionExit => ({
    ticket: deal.id,
    // What closes a purchase is a sale.
    cmd: isBuySide(deal.cmd) ? SELL_BUY.SELL : SELL_BUY.BUY,
    volume: hundredths(deal.lots),
    close_price: deal.closePrice,
    close_time: serverTime(deal.closedAt),
    profit: deal.profit,
    commission: deal.commission,
    tp: deal.tp,
    sl: deal.sl,
    digits: market.instruments.get(deal.symbol)?.digits,
  });

  return {
    /** Orders, positions, or the exits of one position. */
    '/api/v2/trade/close_list': forMember<
      typeof api.orderCloseListApi | typeof api.orderCloseChildListApi,
      Parameters<typeof api.orderCloseListApi>[0] &
        Partial<Parameters<typeof api.orderCloseChildListApi>[0]>
    >(({ member, body, headers: { host } }) => {
      const account = book.findAccount(member, body);
      const { page, page_size, position_id } = body;
      const deals = dealsOf(account);
      if (position_id) {
        const exits = deals.filter(({ position }) => position === Number(position_id));
        return { list: pageOf(exits, page, page_size).map(exitOf), total: exits.length };
      }
      if (!body.is_group) {
        const list = pageOf(deals, page, page_size).map((deal) => orderOf(deal, deals, host));
        return { list, total: deals.length };
      }
      const positions = positionsOf(account);
      return {
        list: pageOf(positions, page, page_size).map((exits) =>
          positionOf(account, exits as [Deal, ...Deal[]], host),
        ),
        total: positions.length,
      };
    }),

    '/api/member/close_sum': forMember<typeof api.getCloseSumApi>(({ member, body }) => {
      const { loginid, server, start_time, end_time } = body;
      const account = book.findAccount(member, { loginid, server_name: server });
      const isWanted = ({ closedAt }: Deal) => {
        const second = Math.floor(closedAt / 1000);
        return second >= Number(start_time) && second <= Number(end_time);
      };
      const { profit, swaps, commission } = figuresOf(dealsOf(account).filter(isWanted));
      return { profit_amount: profit, swaps_amount: swaps, commission_amount: commission };
    }),
  };
};
