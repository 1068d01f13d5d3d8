import {
  buildMinimumDepositRequirementFromTradePermission,
  getMinimumDepositRequirement,
  getVisibleMinimumDepositRequirementForFunds,
  willSatisfyMinimumDeposit,
  type DepositAccount,
} from './minimumDeposit';

const restricted: DepositAccount = {
  loginid: 1001,
  server_id: 101,
  server_name: 'GPW-Rmfr_1',
  mt_type: 'MT5',
  open_account_type: 'Standard',
  real: 1,
  never_had_trade_permission: 1,
  minimum_deposit_paid: '19.99',
};

test.each<[string, DepositAccount, number | undefined]>([
  ['a standard account', {}, 100],
  ['another type of account', { open_account_type: 'Pro' }, 500],
  ['the other server', { server_id: '102', server_name: 'QEL-Demo_4', mt_type: 'MT4' }, 300],
  ['an account that may trade', { trade_permission_enabled: 1 }, undefined],
  ['an account that once could trade', { never_had_trade_permission: 0 }, undefined],
  ['a demo account', { real: '0' }, undefined],
  ['the wallet', { type: 'wallet' }, undefined],
  ['no account', { loginid: 0 }, undefined],
])('%s has its minimum by the rules', (_, account, minimum) => {
  const requirement = getMinimumDepositRequirement({ ...restricted, ...account });
  expect(requirement?.minimumAmount).toBe(minimum);
});

test('a deposit counts with those before it', () => {
  expect(getMinimumDepositRequirement(restricted)).toMatchObject({
    paidAmount: 19.99,
    remainingAmount: 80.01,
    isLocked: true,
  });
  expect([80, '80.01'].map((amount) => willSatisfyMinimumDeposit(restricted, amount))).toEqual([
    false,
    true,
  ]);
});

test.each([
  ['', 200, { remainingAmount: 300, isLocked: true, isSatisfied: false }, true],
  ['1,250.50', 200, { remainingAmount: 1250.5, isLocked: true, isSatisfied: false }, true],
  [0, 200, { remainingAmount: 0, isLocked: false, isSatisfied: true }, true],
  [-20, 520, { remainingAmount: 0, isLocked: false, isSatisfied: true }, false],
  [null, 'unknown', { paidAmount: 0, remainingAmount: 500 }, true],
])('the server reports a shortfall of %j after %j', (shortfall, paid, expected, isVisible) => {
  const requirement = buildMinimumDepositRequirementFromTradePermission({
    readonly_min_deposit: '500',
    current_balance: paid,
    shortfall_amount: shortfall,
  });
  expect(requirement).toMatchObject({ minimumAmount: 500, currency: 'USD', ...expected });
  expect(getVisibleMinimumDepositRequirementForFunds(requirement) !== undefined).toBe(isVisible);
});
