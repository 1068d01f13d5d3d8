import { directionMark } from './leftToRight';

it.each([
  ['Gold, silver and الذهب', '\u200E'],
  ['2026: الذهب and silver', '\u200F'],
  ['黄金', '\u200E'],
  ['100%', '\u200E'],
])('%s has its own direction', (text, mark) => {
  expect(directionMark(text)).toBe(mark);
});
