/*
 * Checks which prices a pending order may have and where a button press moves them, for the limit
 * and stop types.
 */
import { SELL_BUY } from '@/core/trading/constants';

import { isPendingPrice, movePendingPrice, pendingBound } from './pendingPrice';

const quote = { askPrice: '1.10000', bidPrice: '1.09990' };
const rules = { digits: 5, stopLevel: 10 };

// For BUY_LIMIT the bound is 1.10000 + 10 × 0.00001 = 1.1001, and 500 points take 1.10000 down to
// 1.09500.
test.each([
  ['BUY_LIMIT', 1.1001, 1.10009, '1.09500'],
  ['SELL_LIMIT', 1.0998, 1.09981, '1.10500'],
  ['BUY_STOP', 1.0999, 1.09991, '1.10500'],
  ['SELL_STOP', 1.1, 1.09999, '1.09500'],
] as const)('the price of a %s', (type, bound, nearest, moved) => {
  const cmd = SELL_BUY[type];
  expect(pendingBound(cmd, quote, rules)).toBe(bound);
  // The bound itself is refused; the next price beyond it passes as a number and as text.
  expect(
    [bound, nearest, String(nearest)].map((price) => isPendingPrice(cmd, price, bound)),
  ).toEqual([false, true, true]);
  expect(movePendingPrice(cmd, '1.10000', 500, 5)).toBe(moved);
});

test('no price is none, and without a quote the trade server judges', () => {
  const isAllowed = (price: number | string) =>
    isPendingPrice(SELL_BUY.BUY_LIMIT, price, undefined);
  expect(['', 0, '0.00000', -1, 5].map(isAllowed)).toEqual([false, false, false, false, true]);
  expect(pendingBound(SELL_BUY.BUY_LIMIT, undefined, rules)).toBeUndefined();
});
