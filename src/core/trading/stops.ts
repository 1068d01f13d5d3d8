import { Decimal } from 'decimal.js';

import { SELL_BUY } from './constants';
import { tryDecimal } from './decimal';
import type { Numeric } from './types';

type Figure = Numeric | null | undefined;

/** A quote, of which only the prices count. */
type Prices = { askPrice: Numeric; bidPrice: Numeric } | null | undefined;

/**
 * What the functions below begin with. Stops are measured from the live quote, or from the entry
 * price of a pending order. `value` is a distance in points or a price; `point` is the size of one.
 */
type StopArguments = [
  side: number,
  isFromEntry: boolean,
  entryPrice: Figure,
  quote: Prices,
  value: Figure,
  point: Figure,
];

/** Pending orders are asked for by their side, so only 0 is a buy. */
const isBuy = (side: number): boolean => side === SELL_BUY.BUY;

/** The size of a symbol's smallest price step. */
export function calcPoint(digits: Figure): number {
  const places = Number(digits);
  return Number.isNaN(places) ? 1 : Decimal.pow(10, -places).toNumber();
}

/** The least distance of a stop in points is the symbol's stop level itself, at any price. */
export const calcPips = (_quote: Prices, points: Figure, _point: Figure): number => Number(points);

/** The price that lies some points from the base, on the winning side (1) or the losing one (-1). */
function priceAt(
  direction: 1 | -1,
  ...[side, isFromEntry, entryPrice, quote, points, point]: StopArguments
): Decimal | undefined {
  return tryDecimal(() => {
    const live = isBuy(side) ? quote?.bidPrice : quote?.askPrice;
    const base = isFromEntry ? Number(entryPrice) : (live ?? NaN);
    const distance = new Decimal(Number(points)).times(Number(point));
    return new Decimal(base)
      .plus(distance.times(isBuy(side) ? direction : -direction))
      .toDecimalPlaces(new Decimal(Number(point)).decimalPlaces());
  });
}

/** The take-profit price at a distance in points. */
export const calcTP = (...stop: StopArguments): number => priceAt(1, ...stop)?.toNumber() ?? 0;

/** The stop-loss price at a distance in points. */
export const calcSL = (...stop: StopArguments): number => priceAt(-1, ...stop)?.toNumber() ?? 0;

/** The nearest take profit that the stop level allows, with all decimals of the symbol. */
export const calcBuyLimit = (...stop: StopArguments): string | 0 =>
  priceAt(1, ...stop)?.toFixed(new Decimal(Number(stop[5])).decimalPlaces()) ?? 0;

/** The nearest stop loss that the stop level allows. */
export const calcSellLimit = calcSL;

type PointArguments = [...StopArguments, minimum?: Figure];

/** How many points a price lies from the base, which is the ask for buys and sells alike. */
function pointsTo(
  direction: 1 | -1,
  ...[side, isFromEntry, entryPrice, quote, price, point, minimum]: PointArguments
): number {
  if (Number.isNaN(Number(price)) || Number.isNaN(Number(point))) return 0;
  const least = Number(minimum) || 0;
  const points = tryDecimal(() => {
    const base = isFromEntry ? Number(entryPrice) : (quote?.askPrice ?? NaN);
    return new Decimal(Number(price))
      .minus(base)
      .times(isBuy(side) ? direction : -direction)
      .div(Number(point));
  });
  return Math.max(points?.toNumber() ?? least, least);
}

/** The distance of a take-profit price in points, at least the minimum. */
export const calcTakeProfitValueFromTP = (...stop: PointArguments): number => pointsTo(1, ...stop);

/** The distance of a stop-loss price in points, at least the minimum. */
export const calcStopLossValueFromSL = (...stop: PointArguments): number => pointsTo(-1, ...stop);
