import { calculateSpread, formatAmount, formatCurrency, formatNumber, formatPrice } from './format';
import { getBuySellText, getBuySellType, getPendingBuySellText } from './orderTexts';

test.each<[string, ...Parameters<typeof formatAmount>]>([
  ['1,234.50', 1234.5, 2],
  ['-1,234.5', -1234.5],
  ['1,234,567.5', '1234567.5'],
  ['0', 0],
  ['0.00', 0, 2],
  ['1.00', 1.005, 2],
  ['-2', -2.5, 0],
  ['-1.24', -1.239, 2, false],
  ['0.29', 0.29, 2, false],
  ['1.15', 1.15, 2, false],
  ['0.00', -0.001, 2],
  ['12', '12 lots'],
  ['1,234.50', '1,234.50', 2],
  ['--', '1,5'],
  ['--', 'abc'],
  ['--', undefined],
  ['--', true],
])('formatAmount gives %s', (text, ...args) => {
  expect(formatAmount(...args)).toBe(text);
});

test('money is cut to cents, also where binary fractions fall short', () => {
  expect([1.15, 1234.569, -0.011, '8.2'].map((value) => formatCurrency(value))).toEqual([
    '1.15',
    '1,234.56',
    '-0.02',
    '8.20',
  ]);
});

test('formatNumber cuts unless told to round', () => {
  expect(formatNumber(1234.569)).toBe('1234.56');
  expect(formatNumber('1234.569', 2, true)).toBe('1234.57');
  expect(formatNumber('abc')).toBe('--');
});

test.each<[string, ...Parameters<typeof formatPrice>]>([
  ['1.10000', '1.1', 5],
  ['151.200', 151.2, '3'],
  ['39120', 39120, 0],
  ['2.00', 2],
  ['2', 2, ''],
  ['2.0', 2, 'abc', 1],
  ['--', '', 5],
  ['--', null, 5],
  ['--', 'abc', 5],
])('formatPrice gives %s', (text, ...args) => {
  expect(formatPrice(...args)).toBe(text);
});

test.each([
  ['1.10012', '1.10000', 5, 12],
  [151.239, 151.231, 3, 8],
  ['2345.90', '2345.60', 2, 30],
  [39123, 39120, 0, 3],
  ['--', '1.1', 5, '--'],
  [undefined, '1.1', 5, '--'],
  ['1.2', '1.1', undefined, '--'],
  ['1.2', '1.1', null, '--'],
])('the spread of %s and %s with %s digits', (ask, bid, digits, spread) => {
  expect(calculateSpread(ask, bid, digits)).toBe(spread);
});

test('order types by name and by side', () => {
  expect([0, 1, 2, 3, 4, 5, 6].map(getPendingBuySellText)).toEqual([
    'Buy',
    'Sell',
    'Buy Limit',
    'Sell Limit',
    'Buy Stop',
    'Sell Stop',
    '',
  ]);
  expect([2, 3, 9].map(getBuySellText)).toEqual(['Buy', 'Sell', '']);
  expect([2, 3, 9, '1' as unknown as number].map(getBuySellType)).toEqual([0, 1, 0, 0]);
});
