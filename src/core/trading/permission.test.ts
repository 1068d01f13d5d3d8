import { appEvents } from '../events';
import { post } from '../http/client';

import {
  checkMtTradePermissionOnAction,
  getCanTrade,
  parseCanTradeFromResponseData,
  parseCheckTradePermissionListData,
  resolveMtPermissionParams,
  setCanTrade,
} from './permission';

jest.mock('../http/client', () => ({ post: jest.fn() }));
const posting = jest.mocked(post);

const dialog = jest.fn();
beforeAll(() => {
  appEvents.on('SHOW_INFO_DIALOG', dialog);
});
beforeEach(() => {
  jest.clearAllMocks();
  setCanTrade(true);
});

const answer = (data: unknown) => posting.mockResolvedValueOnce({ code: 200, message: '', data });

test.each([
  [{ can_trade: 0 }, false],
  [[{ can_trade: '0' }], false],
  [{ can_trade: 1 }, true],
  [{ can_trade: null }, true],
  [{}, true],
  [[], true],
  [undefined, true],
])('%j may trade: %s', (data, allowed) => {
  expect(parseCanTradeFromResponseData(data)).toBe(allowed);
});

test('the answer about all accounts is a map, and nothing else is', () => {
  const map = { '101_1001': { can_trade: '0' } };
  expect([map, { can_trade: '0' }, [map], null].map(parseCheckTradePermissionListData)).toEqual([
    map,
    {},
    {},
    {},
  ]);
});

test.each([
  [
    { loginid: 1001, server_id: '101' },
    { loginid: '1001', server_id: 101 },
  ],
  [
    { value: ' 1001 ', serverId: 101 },
    { loginid: '1001', server_id: 101 },
  ],
  [{ loginid: 1001, server_id: 101, type: 'wallet' }, undefined],
  [{ loginid: 0, server_id: 101 }, undefined],
  [{ loginid: 1001 }, undefined],
  [null, undefined],
])('%j is asked about as %j', (account, params) => {
  expect(resolveMtPermissionParams(account)).toEqual(params);
});

test('a blocked account is told what is missing', async () => {
  answer([{ can_trade: '0', readonly_min_deposit: 1500, current_balance: '200.5' }]);
  expect(await checkMtTradePermissionOnAction(1001, 101, 'USC')).toBe(false);
  expect(getCanTrade()).toBe(false);
  expect(dialog).toHaveBeenCalledWith({
    title: 'Trading permission pending',
    content:
      'Trading permission will be enabled automatically after cumulative deposits reach 1,500.00 USC. Currently accumulated 200.50 USC, remaining 1,299.50 USC.',
  });

  answer({ can_trade: 1 });
  expect(await checkMtTradePermissionOnAction(1001, 101)).toBe(true);
  expect(getCanTrade()).toBe(true);
});

test('without an account or an answer the user may go on', async () => {
  expect(await checkMtTradePermissionOnAction('0', 101)).toBe(true);
  expect(posting).not.toHaveBeenCalled();
  posting.mockRejectedValueOnce(new Error('timeout'));
  expect(await checkMtTradePermissionOnAction(1001, 101)).toBe(true);
  expect(dialog).not.toHaveBeenCalled();
});
