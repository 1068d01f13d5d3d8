/*
 * Lists what checkCopyAmount says to an amount under given limits, and checks how records are read
 * and converted into dollars. A reason of undefined means that the amount can be paid. The values
 * beside a reason may be only a part of those returned, as toMatchObject compares them.
 */
import { checkCopyAmount, toDollars, toLimits, type CopyLimits } from './copyAmount';

/**
 * The wallet is the tightest bound here, so 200.01 already fails on the balance. The row about the
 * cap needs a wallet of 2000 to get that far.
 */
const DOLLARS: CopyLimits = { currency: 'USD', minimum: 50, available: 1000, wallet: 200 };
/**
 * Five dollars are 500 cents, so 500 passes and 600 does not, though 90,000 are available.
 */
const CENTS: CopyLimits = { currency: 'USC', minimum: 100, available: 90_000, wallet: 5 };

test.each([
  ['', DOLLARS, 'enterFollowAmount', {}],
  ['.', DOLLARS, 'enterValidAmount', {}],
  ['40', DOLLARS, 'amountMustBeAtLeastMinimum', { minimum: '50.00' }],
  ['50', DOLLARS, undefined, {}],
  ['150,5', DOLLARS, undefined, {}],
  ['200.01', DOLLARS, 'insufficientBalance', { balance: '200.00' }],
  ['1000.01', { ...DOLLARS, wallet: 2000 }, 'amountMustNotExceedCap', { max: '1,000.00' }],
  // A signal that takes nobody any more says so before anything else.
  ['9999', { ...DOLLARS, available: 0 }, 'signalCapReached', {}],
  [
    '9999',
    { ...DOLLARS, available: 30 },
    'investableLessThanMinimum',
    { available: '30.00', minimum: '50.00' },
  ],
  ['0', { ...DOLLARS, minimum: undefined }, 'enterValidAmount', {}],
  ['0.01', { ...DOLLARS, minimum: undefined }, undefined, {}],
  ['500', CENTS, undefined, {}],
  ['600', CENTS, 'insufficientBalance', { balance: '500.00', currency: 'USC' }],
])('for "%s" of %j it says %s', (amount, limits, reason, values) => {
  const fault = checkCopyAmount(amount, limits);
  expect(fault?.reason).toBe(reason);
  if (fault) expect(fault.values).toMatchObject(values);
});

test('reads amounts as the server writes them, and takes dollars from the wallet', () => {
  const { minimum, available } = toLimits({
    uuid: '1',
    minimum_deposit: '1,000.00',
    available_amount: '25,000',
  });
  expect([minimum, available]).toEqual([1000, 25_000]);
  const limits = toLimits({ uuid: '1', currency_symbol: 'USC' }, '$1,980.50');
  // A missing minimum stays undefined, while a missing available amount becomes 0.
  expect(limits).toEqual({ currency: 'USC', minimum: undefined, available: 0, wallet: 1980.5 });
  expect(toDollars('400', limits)).toBe('4.00');
  expect(toDollars('', limits)).toBe('0.00');
});
