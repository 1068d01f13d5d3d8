import { figureText, upToDecimals, whole, withDecimals } from './figures';

test.each([
  [0, undefined, '--'],
  ['0.00', undefined, '--'],
  ['', undefined, '--'],
  [undefined, undefined, '--'],
  [null, undefined, '-'],
  ['-1234.5', undefined, '-1,234.5'],
  ['--', undefined, '--'],
  [2.5, whole, '3'],
  ['1,234', whole, '1234'],
  [0.123456, withDecimals(5), '0.12345'],
  [12.5, withDecimals(4), '12.5000'],
  [12.5, upToDecimals(4), '12.5'],
  [0.123456, upToDecimals(4), '0.1235'],
])('%j is shown as %3$j', (value, format, text) => {
  expect(figureText(value, format)).toBe(text);
});
