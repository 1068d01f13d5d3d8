import { SELL_BUY } from '../../src/core/trading/constants';
import type { OpenOrderRecord } from '../../src/core/trading/types';
import type { Account, Deal } from '../book/records';
import type { Market } from '../market';
import { momentOf } from '../market/clock';

import type { CopiedOrder, Follower } from './records';
import { matchOf, nameOn } from './symbols';

/** A position of a signal. */
export type Source = Pick<Deal, 'position' | 'symbol' | 'cmd' | 'lots' | 'openedAt'>;

export const sourceOf = (order: OpenOrderRecord): Source => ({
  position: order.TICKET,
  symbol: order.SYMBOL,
  cmd: order.CMD,
  lots: Number(order.VOLUME),
  openedAt: momentOf(order.OPEN_TIME),
});

/** Does on the accounts of followers what the accounts of their signals do, while they are to. */
export function createFollowing<Copy extends Follower>(
  market: Market,
  copies: readonly Copy[],
  isRunning: (copy: Copy) => boolean,
) {
  const orders: CopiedOrder<Copy>[] = [];
  const opened = new Map<string, CopiedOrder<Copy>>();
  const keyOf = (account: Account, ticket?: number): string => `${account.id}/${ticket}`;

  const positionOf = (account: Account, ticket?: number): OpenOrderRecord | undefined =>
    market.positionsOf(account).find(({ TICKET }) => TICKET === ticket);

  /** In whole steps of the symbol, at least one. */
  function lotsFor({ settings }: Copy, { symbol, lots }: Source): number {
    const { lotStep, minLots } = market.instruments.get(symbol)!;
    const steps = Math.round((lots * settings.follow_times) / lotStep);
    return Math.max(minLots, Number((steps * lotStep).toFixed(2)));
  }

  const isWanted = ({ signal, settings: { symbols = [] } }: Copy, { symbol }: Source): boolean =>
    symbols.length === 0 || symbols.includes(nameOn(signal.account, symbol));

  /** What the order of a copy looks like; without a symbol when the account has none like it. */
  function planOf(copy: Copy, source: Source) {
    const { signal, account, settings } = copy;
    const name = matchOf(nameOn(signal.account, source.symbol), settings.symbol_match);
    const symbol = [...market.instruments.keys()].find((one) => nameOn(account, one) === name);
    const isBuy = (source.cmd === SELL_BUY.BUY) !== (settings.direct === 1);
    return {
      name,
      symbol,
      cmd: isBuy ? SELL_BUY.BUY : SELL_BUY.SELL,
      lots: lotsFor(copy, { ...source, symbol: symbol ?? source.symbol }),
    };
  }

  /** Notes what became of an order: `open` gives the ticket, or throws the reason why there is none. */
  function note(
    copy: Copy,
    source: Source,
    at: number,
    open: (plan: { symbol: string; cmd: number; lots: number }) => number,
  ): CopiedOrder<Copy> {
    const { name, symbol, cmd, lots } = planOf(copy, source);
    const order: CopiedOrder<Copy> = {
      id: orders.length + 1,
      copy,
      account: copy.account,
      source: source.position,
      symbol: symbol ?? source.symbol,
      cmd,
      lots,
      at,
    };
    try {
      if (!symbol) throw new Error(`The copy account has no ${name}`);
      order.ticket = open({ symbol, cmd, lots });
      opened.set(keyOf(order.account, order.ticket), order);
    } catch (failure) {
      order.memo = (failure as Error).message;
    }
    orders.push(order);
    return order;
  }

  const follow = (copy: Copy, source: Source, openedAt?: number): CopiedOrder<Copy> =>
    note(copy, source, openedAt ?? Date.now(), (details) =>
      market.openPosition(copy.account, details, openedAt),
    );

  /** Leaves as much of a copied position as there is of the signal's. */
  function shrink(copy: Copy, ticket: number, lots: number): void {
    for (const order of orders) {
      if (order.copy !== copy || order.source !== ticket) continue;
      const position = positionOf(order.account, order.ticket);
      if (!position) continue;
      const rest = lots && lotsFor(copy, { ...sourceOf(position), lots });
      const surplus = Number((Number(position.VOLUME) - rest).toFixed(2));
      if (surplus > 0) market.closePosition(order.account, position.TICKET, surplus);
    }
  }

  market.listen((account, { event, data }) => {
    const followers = copies.filter((copy) => copy.signal.account === account && isRunning(copy));
    for (const copy of followers) {
      if (event === 'positionadd') {
        if (isWanted(copy, sourceOf(data))) follow(copy, sourceOf(data));
      } else if (event === 'positiondelete') shrink(copy, data.TICKET, 0);
      else if (event === 'positionupdate') shrink(copy, data.TICKET, Number(data.VOLUME));
    }
  });

  /** What copies have closed, each with the order behind it. */
  const dealsOf = (wanted: readonly Copy[]): [Deal, CopiedOrder<Copy>][] =>
    market.book.deals().flatMap((deal): [Deal, CopiedOrder<Copy>][] => {
      const order = opened.get(keyOf(deal.account, deal.position));
      return order && wanted.includes(order.copy) ? [[deal, order]] : [];
    });

  /** A position from its opening on, closed or not. */
  function historyOf(account: Account, ticket?: number) {
    const position = positionOf(account, ticket);
    const deals = market.book.deals(account).filter(({ position }) => position === ticket);
    const last = deals.at(-1);
    const lots = deals.reduce((sum, deal) => sum + deal.lots, Number(position?.VOLUME ?? 0));
    return {
      symbol: nameOn(account, position?.SYMBOL ?? last?.symbol ?? ''),
      cmd: position?.CMD ?? last?.cmd ?? 0,
      lots: Number(lots.toFixed(2)),
      openPrice: Number(position?.OPEN_PRICE ?? last?.openPrice),
      openedAt: position ? momentOf(position.OPEN_TIME) : (last?.openedAt ?? 0),
      closePrice: last?.closePrice ?? 0,
      closedAt: last?.closedAt ?? 0,
    };
  }

  return {
    historyOf,
    orders: orders as readonly CopiedOrder<Copy>[],
    note,
    follow,
    isWanted,
    positionOf,
    dealsOf,
    /** Positions of the signal that a copy has nothing of. */
    missedBy: (copy: Copy): OpenOrderRecord[] =>
      market
        .positionsOf(copy.signal.account)
        .filter(
          (position) =>
            isWanted(copy, sourceOf(position)) &&
            !orders.some(
              (order) => order.copy === copy && order.source === position.TICKET && order.ticket,
            ),
        ),
    closeAll(copy: Copy): void {
      for (const order of orders) {
        if (order.copy === copy && positionOf(order.account, order.ticket)) {
          market.closePosition(order.account, order.ticket!);
        }
      }
    },
  };
}
