import {
  formatDepositPaymentDisplayAmount,
  getDepositCurrencyExchangeDisplay,
  getDepositPaymentAmountPrecision,
} from './depositAmount';

test.each([
  [100.123, 2, 'ceil', '100.13'],
  [100.123, 2, 'floor', '100.12'],
  [100.123, 2, undefined, '100.13'],
  [71.2, 0, 'ceil', '72'],
  [71.2, 0, 'floor', '71'],
  [5, 2, 'ceil', '5'],
  [5.5, 3, 'floor', '5.5'],
  [9.991, 2, 'ceil', '10'],
  [99.5, 0, 'ceil', '100'],
  [0.1 + 0.2, 2, 'ceil', '0.3'],
  [NaN, 2, 'ceil', '0'],
  [-3, 2, 'ceil', '0'],
])('%p at %p decimals, rounded by %p, is %p to pay', (value, precision, mode, sum) => {
  expect(formatDepositPaymentDisplayAmount(value, precision, mode)).toBe(sum);
});

test.each([
  [undefined, 2],
  [null, 2],
  ['', 2],
  ['none', 2],
  [2.5, 2],
  [-1, 2],
  ['4', 4],
  [0, 0],
])('a precision of %p means %p decimals', (precision, decimals) => {
  expect(getDepositPaymentAmountPrecision(precision)).toBe(decimals);
});

test.each([
  ['150', 100, 0, { amount: 150, amountPlaceholder: undefined, shouldShowDiffTips: true }],
  ['50', 100, 5000, { amount: 0, amountPlaceholder: '--', shouldShowDiffTips: false }],
  ['5000.01', 100, '5,000.00', { amount: 0, amountPlaceholder: '--' }],
  ['5000', 100, '5000', { amount: 5000 }],
  ['0', undefined, undefined, { amount: 0, amountPlaceholder: '--' }],
])('%p between %p and %p', (amount, min, max, display) => {
  expect(getDepositCurrencyExchangeDisplay(amount, min, max)).toMatchObject(display);
});
