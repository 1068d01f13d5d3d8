import { findInvestmentFault, limitTexts } from '../../pieces/money/investment';

import { findRedemptionFault, subscriptionLimits } from './amounts';

const PRODUCT = {
  uuid: 'p1',
  currency_symbol: 'EUR',
  minimum_deposit: '20',
  available_amount: 1000,
};

test.each([
  ['50', PRODUCT, 1.08, undefined],
  ['50.01', PRODUCT, 1.08, 'balance'],
  ['12,50', PRODUCT, 1.08, 'minimum'],
  ['1000.01', PRODUCT, 0.01, 'available'],
  ['12x', PRODUCT, 1.08, 'invalid'],
  // Without a rate nobody knows whether the money is there.
  ['30', PRODUCT, 0, 'balance'],
  ['0', { ...PRODUCT, minimum_deposit: 0 }, 0, undefined],
  ['0', { ...PRODUCT, minimum_deposit: 0, available_amount: 0 }, 1, 'full'],
  ['30', { ...PRODUCT, available_amount: 10 }, 1, 'closed'],
  ['30', { uuid: 'p1' }, 1, undefined],
  ['30', { ...PRODUCT, minimum_deposit: '1,000.00', available_amount: '5,000' }, 1, 'minimum'],
])(
  '%s from an account with 54, for %j at a rate of %s: %s',
  (text, product, exchangeRate, fault) => {
    const limits = subscriptionLimits(product, { balance: '54', exchangeRate });
    expect(findInvestmentFault(text, limits)).toBe(fault);
  },
);

test('says what the account holds in the currency of the product, if that is known, and never too much', () => {
  const balanceAt = (exchangeRate: number) =>
    limitTexts(subscriptionLimits(PRODUCT, { balance: 54, exchangeRate })).balance;
  expect([1.08, 100, 0].map(balanceAt)).toEqual(['50.00', '0.54', '--']);
  // 47.787…: whoever reads the balance can invest it.
  expect(balanceAt(1.13)).toBe('47.78');
  const { max } = limitTexts(subscriptionLimits({ ...PRODUCT, available_amount: 250.456 }));
  expect(max).toBe('250.45');
  expect(findInvestmentFault('30', subscriptionLimits(PRODUCT))).toBeUndefined();
});

test.each([
  ['', 250, 'enterRedemptionAmount'],
  ['0', 250, 'amountGreaterThanZero'],
  ['1.2.3', 250, 'amountGreaterThanZero'],
  ['0.001', 250, undefined],
  ['250.50', '250.5', undefined],
  ['250,51', '250.5', 'amountExceedsBalance'],
  ['1000', '1,250.50', undefined],
  ['9', 0, undefined],
])('%s out of a holding of %s: %s', (text, balance, fault) => {
  expect(findRedemptionFault(text, balance)).toBe(fault);
});
