/*
 * Pins the arithmetic between stop prices and distances in points, for quotes of zero to five
 * decimals. Prices are computed from the bid for a buy and from the ask for a sell, while
 * distances are measured back from the ask for both, so the two directions differ by the spread.
 */
import { SELL_BUY } from './constants';
import {
  calcBuyLimit,
  calcPoint,
  calcSellLimit,
  calcSL,
  calcStopLossValueFromSL,
  calcTakeProfitValueFromTP,
  calcTP,
} from './stops';

const { BUY, SELL } = SELL_BUY;
const EURUSD = { askPrice: '1.10020', bidPrice: '1.10000' };
const USDJPY = { askPrice: '151.239', bidPrice: '151.231' };
const XAUUSD = { askPrice: '2345.90', bidPrice: '2345.60' };
const US30 = { askPrice: '39123', bidPrice: '39120' };

test.each([
  [5, 0.00001],
  ['3', 0.001],
  [0, 1],
  ['abc', 1],
  [undefined, 1],
])('the point of a symbol with %j digits is %d', (digits, point) => {
  expect(calcPoint(digits)).toBe(point);
});

describe('prices at a distance in points', () => {
  // First row: 100 points of 0.00001 are 0.001, so a buy at the bid of 1.10000 gets 1.101 and
  // 1.099. The limit is text because a number would lose the closing zeros of '1.10100'.
  test.each([
    [BUY, EURUSD, 100, 5, 1.101, 1.099, '1.10100'],
    [SELL, EURUSD, 50, 5, 1.0997, 1.1007, '1.09970'],
    [BUY, USDJPY, 69, 3, 151.3, 151.162, '151.300'],
    [SELL, XAUUSD, 30, 2, 2345.6, 2346.2, '2345.60'],
    [BUY, US30, 25, 0, 39145, 39095, '39145'],
  ])('side %d at %j, %d points of %d digits', (side, quote, points, digits, tp, sl, limit) => {
    const stop = [side, false, 0, quote, points, calcPoint(digits)] as const;
    expect(calcTP(...stop)).toBe(tp);
    expect(calcSL(...stop)).toBe(sl);
    expect(calcBuyLimit(...stop)).toBe(limit);
    expect(calcSellLimit(...stop)).toBe(sl);
  });

  test('of a pending order are measured from its own price', () => {
    // The entry price replaces the quote altogether, so none is needed here.
    expect(calcTP(BUY, true, '1.2', undefined, 100, 0.00001)).toBe(1.201);
    expect(calcSL(SELL, true, 1.2, EURUSD, 100, 0.00001)).toBe(1.201);
  });

  test.each([
    ['no quote', false, 0, undefined, 100, 0.00001],
    ['an empty price', false, 0, { askPrice: '', bidPrice: '' }, 100, 0.00001],
    ['no distance', false, 0, EURUSD, 'abc', 0.00001],
    ['no point', false, 0, EURUSD, 100, undefined],
    ['no entry price', true, 'abc', EURUSD, 100, 0.00001],
  ])('%s gives 0', (_, isFromEntry, entry, quote, points, point) => {
    const stop = [BUY, isFromEntry, entry, quote, points, point] as const;
    // The limit, otherwise text, falls back to the number 0 as well.
    expect([calcTP(...stop), calcSL(...stop), calcBuyLimit(...stop)]).toEqual([0, 0, 0]);
  });
});

describe('points of a price, measured from the ask on both sides', () => {
  // First row: 1.101 lies 0.0008 above the ask of 1.10020, which is 80 points; from the bid it
  // would be 100. A minimum of 100 lifts the same 80 to 100, but an unreadable price gives 0
  // despite its minimum of 50.
  test.each([
    ['take profit of a buy', calcTakeProfitValueFromTP, BUY, 1.101, 50, 80],
    ['take profit of a sell', calcTakeProfitValueFromTP, SELL, 1.0992, 50, 100],
    ['stop loss of a buy', calcStopLossValueFromSL, BUY, '1.09920', 50, 100],
    ['stop loss of a sell', calcStopLossValueFromSL, SELL, 1.101, 50, 80],
    ['the minimum', calcTakeProfitValueFromTP, BUY, 1.101, 100, 100],
    ['no minimum', calcTakeProfitValueFromTP, BUY, 1.1, undefined, 0],
    ['no price', calcTakeProfitValueFromTP, BUY, 'abc', 50, 0],
  ])('%s', (_, calc, side, price, minimum, points) => {
    expect(calc(side, false, 0, EURUSD, price, 0.00001, minimum)).toBe(points);
  });

  test('without a quote only the minimum is known', () => {
    expect(calcStopLossValueFromSL(BUY, false, 0, null, 1.1, 0.00001, 50)).toBe(50);
    // From the entry price, 1.2 less 1.1 is 10000 points, and the missing quote does not matter.
    expect(calcStopLossValueFromSL(BUY, true, 1.2, null, 1.1, 0.00001, 50)).toBe(10000);
  });
});
