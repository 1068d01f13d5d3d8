import { changeText } from './changeText';

it.each([
  ['0.34', '▲ 0.34%', 'up'],
  ['-12.50', '▼ 12.50%', 'down'],
  ['0.00', '0.00%', 'unchanged'],
])('shows a change of %s as %s', (percent, text, direction) => {
  expect(changeText(percent)).toEqual({ text, direction });
});
