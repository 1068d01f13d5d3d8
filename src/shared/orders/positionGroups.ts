import { Decimal } from 'decimal.js';

import { SELL_BUY } from '@/core/trading/constants';
import { getBuySellType } from '@/core/trading/orderTexts';
import type { MarketQuote, OpenOrderRecord } from '@/core/trading/types';

export const GROUPS = ['all', 'profit', 'loss', 'buy', 'sell'] as const;
export type Group = (typeof GROUPS)[number];

interface GroupFigures {
  tickets: number[];
  /** The sum of their profits. */
  profit: string;
}

/** What profits are read from. */
interface LiveFigures {
  quotes: Readonly<Record<string, MarketQuote>>;
  profits: Readonly<Record<string, number>>;
}

export const symbolsOf = (positions: readonly OpenOrderRecord[]): string[] => [
  ...new Set(positions.map(({ SYMBOL }) => SYMBOL).filter(Boolean)),
];

/** Live as soon as there is a quote, before that as the trade server told it. */
function profitOf(
  { TICKET, SYMBOL, CMD, PROFIT }: OpenOrderRecord,
  { quotes, profits }: LiveFigures,
): number {
  const price = quotes[SYMBOL]?.[getBuySellType(CMD) ? 'askPrice' : 'bidPrice'];
  return (price ? profits[TICKET] : Number(PROFIT)) || 0;
}

/** Sorts the positions of some symbols into the groups that can be closed together. */
export function groupPositions(
  positions: readonly OpenOrderRecord[],
  symbols: readonly string[],
  live: LiveFigures,
): Record<Group, GroupFigures> {
  const chosen = new Set(symbols);
  const rows = positions
    .filter(({ SYMBOL }) => chosen.has(SYMBOL))
    .map((position) => ({ ...position, profit: profitOf(position, live) }));
  const groups: Record<Group, typeof rows> = {
    all: rows,
    profit: rows.filter(({ profit }) => profit > 0),
    loss: rows.filter(({ profit }) => profit < 0),
    buy: rows.filter(({ CMD }) => CMD === SELL_BUY.BUY),
    sell: rows.filter(({ CMD }) => CMD === SELL_BUY.SELL),
  };
  const figuresOf = (group: Group): GroupFigures => ({
    tickets: groups[group].flatMap(({ TICKET }) => TICKET || []),
    profit:
      chosen.size === 0
        ? '0'
        : Decimal.sum(0, ...groups[group].map(({ profit }) => profit)).toFixed(2),
  });
  return Object.fromEntries(GROUPS.map((group) => [group, figuresOf(group)])) as ReturnType<
    typeof groupPositions
  >;
}
