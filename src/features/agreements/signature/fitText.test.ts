import { estimateFontSize, refineFontSize, watermarkSize } from './fitText';

const SIZES = { least: 10, most: 60 };

test.each([
  ['a short name', 'Ann', 300, 60],
  ['one that fills its place', 'Tara Trader', 330, 50],
  // Measuring it makes it small.
  ['one that is too long for any size', 'x'.repeat(60), 300, 60],
])('%s is estimated', (_, text, width, size) => {
  expect(estimateFontSize(text, width, SIZES)).toBe(size);
});

test.each([
  ['wider than its place', 50, 400, 35],
  ['far too wide', 60, 6000, 10],
  ['about as wide', 50, 250, 50],
  ['much narrower', 20, 100, 57],
  ['narrower at the largest size', 60, 100, 60],
])('a text that is %s gets another size where that helps', (_, estimate, measured, size) => {
  expect(refineFontSize(estimate, measured, 300, SIZES)).toBe(size);
});

test('the name on the pad grows with the longer side of the screen', () => {
  expect(watermarkSize(50, 375 / 750)).toBe(60);
});
