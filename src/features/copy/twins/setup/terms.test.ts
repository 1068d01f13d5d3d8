import { priceOf } from './terms';

// Whoever is told of another price has to begin again.
test.each([
  [true, 'in another form', { fee_type: 1, fee: 1022 }, { fee_type: '1', fee: '1,022.00' }],
  [
    true,
    'beside another share',
    { fee_type: 1, fee: 22 },
    { fee_type: 1, fee: 22, profit_fee: 30 },
  ],
  [true, 'beside another fee', { profit_fee: '25.00' }, { fee: 900, profit_fee: 25 }],
  [false, 'with another fee', { fee_type: 1, fee: 22 }, { fee_type: 1, fee: 900 }],
  [false, 'with another share', { profit_fee: 25 }, { profit_fee: 30 }],
  [false, 'with a share for a fee', { fee_type: 1, fee: 25 }, { fee_type: 2, profit_fee: 25 }],
])('it is %s that a price stays the same %s', (isSame, _, read, now) => {
  const form = { subscription: 'monthly' } as const;
  expect(priceOf(now, form) === priceOf(read, form)).toBe(isSame);
});
