import { Decimal } from 'decimal.js';

import { POINT_TYPE, SELL_BUY, type PointType } from '@/core/trading/constants';
import { tryDecimal } from '@/core/trading/decimal';
import {
  calcPoint,
  calcSL,
  calcStopLossValueFromSL,
  calcTakeProfitValueFromTP,
  calcTP,
} from '@/core/trading/stops';
import type { MarketQuote, Numeric, OpenOrderRecord } from '@/core/trading/types';

export type LevelKind = 'takeProfit' | 'stopLoss';

/** A level as it is entered. */
export interface Level {
  /** A price or a distance in points; 0 and "" are no level, NaN is a text that is no number. */
  value: Numeric;
  unit: PointType;
}

/** What the levels of an order are measured by. */
export interface LevelBasis {
  /** Buy (0) or sell (1), for pending orders too. */
  side: number;
  /** Where the distance begins: the bid for a buy, the ask for a sell, the price of a pending order. */
  price: Numeric | undefined;
  /** Decimals of the symbol's prices. */
  digits: number;
  /** The least distance in points. */
  stopLevel: number;
}

/** What a level is proposed by. */
export interface ProposalBasis extends LevelBasis {
  /** Between bid and ask, in points. */
  spread: number;
}

/** The spread in points, up to a whole one; 0 while the bid or the ask is missing. */
export function spreadOf(
  quote: Pick<MarketQuote, 'askPrice' | 'bidPrice'> | undefined,
  digits: number,
): number {
  const { askPrice, bidPrice } = quote ?? {};
  if (!Number(askPrice) || !Number(bidPrice)) return 0;
  return new Decimal(askPrice!).minus(bidPrice!).div(calcPoint(digits)).ceil().toNumber();
}

/**
 * Points between the nearest level that is allowed and the one that is proposed. A new position is
 * behind by the spread: nearer levels would close it at once, or take its profit at a loss.
 */
const proposedDistance = ({ spread }: ProposalBasis): number => Math.max(100, 2 * spread);

const FORMULAS = {
  takeProfit: { toPrice: calcTP, toPoints: calcTakeProfitValueFromTP },
  stopLoss: { toPrice: calcSL, toPoints: calcStopLossValueFromSL },
};

const measure = ({ side, price, digits }: LevelBasis, value: Numeric) =>
  [side, true, price || undefined, undefined, value, calcPoint(digits)] as const;

/** Take profits of a buy and stop losses of a sell lie above the price, the others below. */
export const isAbove = (kind: LevelKind, { side }: LevelBasis): boolean =>
  (side === SELL_BUY.BUY) === (kind === 'takeProfit');

/** The price at a distance in points; undefined while there is none to measure from. */
export const priceAt = (kind: LevelKind, basis: LevelBasis, points: Numeric): number | undefined =>
  FORMULAS[kind].toPrice(...measure(basis, points)) || undefined;

/** The nearest price that the level may have. */
export const boundOf = (kind: LevelKind, basis: LevelBasis): number | undefined =>
  priceAt(kind, basis, basis.stopLevel);

const fix = (value: Numeric | undefined, digits: number): string =>
  tryDecimal(() => new Decimal(value || 0))?.toFixed(digits) ?? '0';

/** What is proposed where there is no level. */
function proposedLevel(kind: LevelKind, unit: PointType, basis: ProposalBasis): Numeric {
  const { stopLevel, digits } = basis;
  const distance = proposedDistance(basis);
  if (unit === POINT_TYPE.POINT) return Math.max(stopLevel, distance);
  const price = priceAt(kind, basis, stopLevel + distance);
  return price ? fix(price, digits) : '0';
}

/** What an editor begins with: the level that the order has (0 is none), or a proposal for a new order. */
export function startLevel(
  kind: LevelKind,
  unit: PointType,
  basis: ProposalBasis,
  held: Numeric | undefined,
): Level {
  if (held === undefined) return { unit, value: proposedLevel(kind, unit, basis) };
  if (unit === POINT_TYPE.PRICE) return { unit, value: fix(held, basis.digits) };
  if (!Number(held)) return { unit, value: '0' };
  return { unit, value: FORMULAS[kind].toPoints(...measure(basis, held), basis.stopLevel) };
}

/** The level after a press on a button that moves it away from the price. */
export function moveLevel(
  kind: LevelKind,
  { value, unit }: Level,
  basis: ProposalBasis,
  points: number,
): Level {
  if (!Number(value)) return { unit, value: proposedLevel(kind, unit, basis) };
  const isPrice = unit === POINT_TYPE.PRICE;
  const size = isPrice ? calcPoint(basis.digits) : 1;
  const sign = isPrice && !isAbove(kind, basis) ? -1 : 1;
  const moved = new Decimal(value).plus(new Decimal(points).times(size).times(sign));
  return { unit, value: moved.toFixed(isPrice ? basis.digits : 0) };
}

/** Whether a level keeps the least distance. Without a price to measure from, the trade server judges. */
export function isFarEnough(kind: LevelKind, { value, unit }: Level, basis: LevelBasis): boolean {
  if (Number.isNaN(Number(value))) return false;
  if (unit === POINT_TYPE.POINT) return Number(value) >= basis.stopLevel;
  const bound = boundOf(kind, basis);
  if (!Number(value) || bound === undefined) return true;
  const order = new Decimal(value).comparedTo(bound);
  return isAbove(kind, basis) ? order >= 0 : order <= 0;
}

/** The price to send for a level, 0 for none; undefined when the level is not allowed. */
export function priceOf(kind: LevelKind, level: Level, basis: LevelBasis): Numeric | undefined {
  const { value, unit } = level;
  const isPrice = unit === POINT_TYPE.PRICE;
  if (isPrice && Number(value) === 0) return 0;
  if (!(Number(value) > 0) || !isFarEnough(kind, level, basis)) return undefined;
  return isPrice ? value : priceAt(kind, basis, value);
}

export type Levels = Record<LevelKind, Level>;

/** New prices of an order's levels, for those that change. */
export interface LevelChange {
  tp?: Numeric;
  sl?: Numeric;
}

/**
 * What changes of an order's levels, or the first one that is not allowed. One that stays as it is
 * may have come too near to the price by now, unless the order's own price is what moves.
 */
export function findLevelChange(
  levels: Levels,
  { TP, SL }: Pick<OpenOrderRecord, 'TP' | 'SL'>,
  basis: LevelBasis,
  isPriceMoved = false,
): LevelChange | LevelKind {
  const change: LevelChange = {};
  for (const [kind, field, held] of [
    ['takeProfit', 'tp', TP],
    ['stopLoss', 'sl', SL],
  ] as const) {
    const { value, unit } = levels[kind];
    const isHeld = (price: Numeric) => Number(price) === Number(held || 0);
    if (unit === POINT_TYPE.PRICE && isHeld(value) && !isPriceMoved) continue;
    // A change must go beyond the least distance, where a new order may keep to it.
    const isTooNear = unit === POINT_TYPE.POINT && Number(value) <= basis.stopLevel;
    const price = isTooNear ? undefined : priceOf(kind, levels[kind], basis);
    if (price === undefined) return kind;
    if (!isHeld(price)) change[field] = price;
  }
  return change;
}
