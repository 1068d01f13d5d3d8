import { Currency, CurrencySymbol } from './currencies';
import {
  absValue,
  calculateProfitLossRatio,
  formatCurrency,
  formatNumber,
  formatPercentage,
  signValue,
  type NumberFormat,
  type NumericValue,
} from './number';

const two = { splitDecimal: true };
const rounded = { splitDecimal: true, enableRounding: true };
const european = { thousandSeparator: '.', decimalSeparator: ',' };

test.each<[NumericValue, NumberFormat | undefined, string]>([
  [null, two, '-'],
  ['', undefined, '-'],
  ['abc', { ...two, decimalPlaces: 4 }, '0.00'],
  [Infinity, two, '0.00'],
  // A zero is shown as it was sent.
  [0, two, '0'],
  ['0.000', two, '0.000'],
  ['-0', undefined, '-0'],
  // So is what is already formatted.
  ['1,234.5678', two, '1,234.5678'],
  ['1234.5', european, '1234.5'],
  [1234.5, european, '1.234,5'],
  [1234567.891, undefined, '1,234,567.891'],
  [-123456, undefined, '-123,456'],
  ['12.50abc', undefined, '12.50abc'],
  ['12.5abc', two, '12.50'],
  // Cut, not rounded, whatever the size.
  [-1.9, { ...two, decimalPlaces: 0 }, '-1'],
  ['-0.999', two, '-0.99'],
  ['12345678901234567890.129', two, '12,345,678,901,234,567,890.12'],
  [0.1 + 0.2 - 0.3, two, '0.00'],
  [2.675, rounded, '2.68'],
  [1.005, rounded, '1.00'],
  [2.5, { ...rounded, decimalPlaces: 0 }, '3'],
  [-2.5, { ...rounded, decimalPlaces: 0 }, '-2'],
  [2.675, { enableRounding: true }, '2.675'],
])('formatNumber(%j, %j) is %s', (value, options, text) => {
  expect(formatNumber(value, options)).toBe(text);
});

test.each<[Parameters<typeof formatCurrency>, string]>([
  [['1234.50'], '1,234.50'],
  [[1234.5], '1,234.5'],
  [[1234.9, '', 0], '1,234'],
  [[9.999, '$', 2], '$9.99'],
  [[5, '', 2], '5.00'],
  [[-12.5, '$'], '$-12.5'],
  [[null, '$'], '$-'],
  [[0, '$', 2], '$0'],
])('formatCurrency(...%j) is %s', (args, text) => {
  expect(formatCurrency(...args)).toBe(text);
});

test('percentages are cut after the multiplication', () => {
  expect([0.1234, 0.29, 0, '0.5x', 'abc'].map((value) => formatPercentage(value))).toEqual([
    '12.34%',
    '28.99%',
    '0%',
    '50.00%',
    '0.00%',
  ]);
});

test('a drawdown is shown as a loss, whichever sign it comes with', () => {
  expect([3.5, -3.5, 0, '2', undefined].map(signValue)).toEqual([
    '-3.50%',
    '-3.50%',
    '0.00%',
    '-2.00%',
    '0.00%',
  ]);
});

test('absValue keeps the decimals of a text', () => {
  expect(['-12.50', '3', -4, null].map(absValue)).toEqual(['12.50', '3', 4, 0]);
});

test.each([
  [100, -50, '2.00'],
  [100, 0, '∞'],
  [0, 0, '0'],
  [0, 5, '0'],
  [-10, 5, '0'],
  ['abc', 5, '0'],
  ['1,500.00', '-500', '3.00'],
])('profit %j to loss %j is %s', (profit, loss, ratio) => {
  expect(calculateProfitLossRatio(profit, loss)).toBe(ratio);
});

test('currency symbols are found by the exact code', () => {
  expect(['USC', 'NIO', 'usd'].map(CurrencySymbol)).toEqual(['¢', 'C$', undefined]);
  expect(Object.keys(Currency)).toHaveLength(105);
});
