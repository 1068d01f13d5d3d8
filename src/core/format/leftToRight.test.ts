import { asItsWordsRun, directionMark } from './leftToRight';

it.each([
  ['Gold, silver and الذهب', '\u200E'],
  ['2026: الذهب and silver', '\u200F'],
  ['黄金', '\u200E'],
  ['100%', '\u200E'],
])('%s has its own direction', (text, mark) => {
  expect(directionMark(text)).toBe(mark);
});

it.each([
  ['P&L شناور', '\u200FP&L شناور'],
  ['1. IB رايونى', '\u200F1. IB رايونى'],
  ['رمز SWIFT', 'رمز SWIFT'],
  ['Floating P&L', 'Floating P&L'],
])('%s runs as its words do', (text, shown) => {
  expect(asItsWordsRun(text)).toBe(shown);
});
