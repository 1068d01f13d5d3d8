import { addAmounts, readAmount } from './amount';

test.each([
  [1234.5, 1234.5],
  ['1,234.50', 1234.5],
  ['-1,234,567', -1234567],
  [' 0.1 ', 0.1],
  ['1,5', undefined],
  ['1,2345', undefined],
  ['12,34.5', undefined],
  ['--', undefined],
  ['', undefined],
  [null, undefined],
  [NaN, undefined],
  [{}, undefined],
])('reads %j as %s', (came, amount) => expect(readAmount(came)?.toNumber()).toBe(amount));

test('a sum lacks no figure', () => {
  expect([addAmounts('0.1', 0.2, '1,000')?.toFixed(), addAmounts(1, '--')]).toEqual([
    '1000.3',
    undefined,
  ]);
});
