import { Decimal } from 'decimal.js';

import { SELL_BUY } from '@/core/trading/constants';
import { tryDecimal } from '@/core/trading/decimal';
import { calcPoint } from '@/core/trading/stops';
import type { MarketQuote, Numeric } from '@/core/trading/types';

interface Rule {
  /** Which price of the quote it is measured from. */
  from: 'askPrice' | 'bidPrice';
  /** Whether the stop level widens the room upwards (1) or downwards (-1). */
  room: 1 | -1;
  /** On which side of the bound the price lies, which is also where the buttons move it. */
  side: '>' | '<';
}

const RULES: Partial<Record<number, Rule>> = {
  [SELL_BUY.BUY_LIMIT]: { from: 'askPrice', room: 1, side: '<' },
  [SELL_BUY.SELL_LIMIT]: { from: 'bidPrice', room: -1, side: '>' },
  [SELL_BUY.BUY_STOP]: { from: 'askPrice', room: -1, side: '>' },
  [SELL_BUY.SELL_STOP]: { from: 'bidPrice', room: 1, side: '<' },
};

export const sideOfBound = (cmd: number): '>' | '<' => RULES[cmd]?.side ?? '>';

/** What the price of a pending order must lie beyond; undefined without a quote. */
export function pendingBound(
  cmd: number,
  quote: Pick<MarketQuote, 'askPrice' | 'bidPrice'> | undefined,
  { digits, stopLevel }: { digits: number; stopLevel: number },
): number | undefined {
  const rule = RULES[cmd];
  if (!rule || !quote) return undefined;
  const room = new Decimal(calcPoint(digits)).times(stopLevel).times(rule.room);
  return tryDecimal(() =>
    new Decimal(quote[rule.from]).plus(room).toDecimalPlaces(digits),
  )?.toNumber();
}

/** Whether a pending order may have the price. Without a bound, the trade server judges. */
export function isPendingPrice(cmd: number, price: Numeric, bound: number | undefined): boolean {
  const number = Number(price);
  if (!(number > 0)) return false;
  if (bound === undefined) return true;
  return sideOfBound(cmd) === '>' ? number > bound : number < bound;
}

/** The price after a press on a button, which moves it away from the market. */
export function movePendingPrice(
  cmd: number,
  price: Numeric,
  points: number,
  digits: number,
): string {
  const distance = new Decimal(calcPoint(digits)).times(points);
  const moved = new Decimal(price).plus(sideOfBound(cmd) === '>' ? distance : distance.negated());
  return Decimal.max(moved, 0).toFixed(digits);
}
