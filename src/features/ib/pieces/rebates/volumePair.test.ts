import { withUnit } from './volumePair';

test.each([
  [' lots / ', '0.4 lots / '],
  ['лоты / ', '0.4 лоты / '],
  ['مليون', '0.4 مليون'],
  ['M', '0.4M'],
  ['百万', '0.4百万'],
])('a figure with the unit "%s"', (unit, text) => {
  expect(withUnit(0.4, unit)).toBe(text);
});
