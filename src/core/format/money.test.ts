import { asSent, cautious, cut, rounded, withCode, withSymbol } from './money';

test.each([
  [1234.567, '1,234.567', '1,234.57', '1,234.56', '1,234.56'],
  ['-1234.567', '-1,234.567', '-1,234.57', '-1,234.56', '-1,234.57'],
  ['5', '5', '5.00', '5.00', '5.00'],
  [undefined, '-', '--', '-', '--'],
  ['n/a', '--', '--', '--', '--'],
])('the amount %s reads %s, %s, %s or %s', (value, ...texts) => {
  expect([asSent(value), rounded(value), cut(value), cautious(value)]).toEqual(texts);
});

test('an amount stands behind the symbol of its currency, or before the code', () => {
  expect(withSymbol('20', 'USC')).toBe('¢ 20');
  expect([withSymbol('20', 'XXX'), withSymbol('20', undefined, '$')]).toEqual(['20', '$ 20']);
  expect([withCode('20', 'USD'), withCode('20', '')]).toEqual(['20 USD', '20']);
});
