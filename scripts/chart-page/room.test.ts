import { countLines, withMargins } from './room';

it.each([
  [[], 100, 0],
  [[50, 50], 100, 1],
  [[50, 51], 100, 2],
  [[150, 20, 20], 100, 2],
])('%j fill, in a room of %d, %d lines', (widths, room, lines) => {
  expect(countLines(widths, room)).toBe(lines);
});

it.each([
  ['keeps the margins free', 200, 50, 50, 50, 250],
  ['leaves half of a low pane to the values', 100, 150, 50, 75, 275],
])('%s', (_, height, above, below, realFrom, realTo) => {
  const range = { realFrom: 100, realTo: 200, realRange: 100 };
  expect(withMargins(range as never, height, above, below)).toEqual({
    realFrom,
    realTo,
    realRange: realTo - realFrom,
  });
});
