import { act, renderHook } from '@testing-library/react-native';

import { post } from '@/core/http/client';
import { TestRoot } from '@/testing/TestRoot';

import { useAccountTradePermissionList } from './useAccountTradePermissionList';
import { useDepositTradePermission } from './useDepositTradePermission';

jest.mock('@/core/http/client', () => ({
  ...jest.requireActual('@/core/http/client'),
  post: jest.fn(),
}));

let replies: ((data: unknown) => Promise<void>)[] = [];
beforeEach(() => {
  replies = [];
  jest.mocked(post).mockImplementation(
    () =>
      new Promise((resolve) => {
        replies.push((data) =>
          act(async () => resolve({ code: 200, message: '', data: data as never })),
        );
      }),
  );
});

const blocked = (minimum: number) => ({ can_trade: '0', readonly_min_deposit: minimum });
const account = (loginid: number) => ({ loginid, server_id: 101, currency: 'EUR' });

test('a deposit screen shows the requirement of the chosen account alone', async () => {
  const { result, rerender } = renderHook(useDepositTradePermission, {
    initialProps: account(1001),
    wrapper: TestRoot,
  });
  rerender(account(2002));
  await replies[0]?.(blocked(100));
  expect(result.current).toEqual({
    tradePermissionRequirement: undefined,
    isCheckingPermission: true,
  });
  await replies[1]?.(blocked(300));
  expect(result.current).toMatchObject({
    tradePermissionRequirement: { minimumAmount: 300, currency: 'EUR' },
    isCheckingPermission: false,
  });
  rerender(account(0));
  expect(result.current).toEqual({
    tradePermissionRequirement: undefined,
    isCheckingPermission: false,
  });
});

test('a list of accounts takes the server’s word, or else the rules', async () => {
  const { result, rerender } = renderHook(useAccountTradePermissionList, {
    initialProps: true,
    wrapper: TestRoot,
  });
  const minimums = () =>
    [1, 2, 3].map(
      (loginid) =>
        result.current.getDepositRequirementForAccount({
          ...account(loginid),
          never_had_trade_permission: 1,
        })?.minimumAmount,
    );
  await replies[0]?.({ '101_1': blocked(200), '101_2': { can_trade: 1 } });
  expect(minimums()).toEqual([200, undefined, 500]);
  rerender(false);
  await act(async () => {});
  expect(minimums()).toEqual([500, 500, 500]);
  expect(replies).toHaveLength(1);
});
