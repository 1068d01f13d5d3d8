import { hexToRgba } from './colorText';

test('only six hexadecimal digits make a colour, the rest is white', () => {
  expect(hexToRgba('#1A2B3C', 0.5)).toBe('rgba(26, 43, 60, 0.5)');
  expect(hexToRgba('00ff0a')).toBe('rgba(0, 255, 10, 1)');
  expect(['fff', '#1A2B3CFF', 'red'].map((text) => hexToRgba(text))).toEqual(
    Array(3).fill('rgba(255, 255, 255, 1)'),
  );
});
