import { settlesOn } from './switchDrag';

test.each([
  ['slowly before half way', 0.4, 100, false],
  ['slowly past half way', 0.6, 0, true],
  ['with a flick', 0.25, 600, true],
  ['with a flick that has hardly begun', 0.15, 600, false],
  ['with a flick back', 0.25, -600, false],
])('a switch let go %s', (_, part, speed, isOn) => {
  expect(settlesOn(part, speed)).toBe(isOn);
});
