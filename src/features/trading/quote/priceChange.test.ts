import { priceChange } from './priceChange';

it.each([
  ['1.10001', '1.10012', 5, '-0.00011'],
  ['66250.1', '66000', 2, '250.10'],
  ['1.1', '1.1', 5, '0.00000'],
  ['1.1', '0.00000', 5, '-'],
  ['', '1.1', 5, '-'],
  [undefined, undefined, 5, '-'],
])('from %s after %s with %i decimals', (bid, yesterdayClose, digits, change) => {
  expect(priceChange(bid, yesterdayClose, digits)).toBe(change);
});
