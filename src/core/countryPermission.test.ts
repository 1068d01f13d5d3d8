import { isCountryTradeAllowed, isDepositAllowed, isWithdrawAllowed } from './countryPermission';

test('only a value that reads as 0 refuses a line', () => {
  const allowed = (value: number | string | boolean | null | undefined) =>
    isWithdrawAllowed({ withdraw_enabled: value });
  expect([0, '0', '0.00', '', ' ', false].filter(allowed)).toEqual([]);
  expect([1, '1', -1, true, 'no', null, undefined].every(allowed)).toBe(true);
});

test('each line stands alone, and without an answer all are allowed', () => {
  const permission = { direct_trade_enabled: '0', deposit_enabled: 1 };
  expect(isCountryTradeAllowed(permission)).toBe(false);
  expect([isDepositAllowed(permission), isWithdrawAllowed(permission)]).toEqual([true, true]);
  expect(isCountryTradeAllowed(null)).toBe(true);
});
