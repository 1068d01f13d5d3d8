import { findFocusedRoute } from '@react-navigation/native';

import { readParams } from '@/core/navigation/param';
import { ROUTE_PARAMS, type RouteWithParams } from '@/core/navigation/routeParams';

import { linking } from './linking';

const open = (path: string) => linking.getStateFromPath?.(path, linking.config);

/** What a link does that arrives while the app runs. */
function follow(path: string) {
  const state = open(path);
  return state && linking.getActionFromState?.(state, linking.config);
}

test('a link names its routes, outermost first, and the parameters of the last', () => {
  expect(open('homeTabs/mine?from=mail')).toMatchObject({
    routes: [{ name: 'homeTabs', state: { routes: [{ name: 'mine', params: { from: 'mail' } }] } }],
  });
});

test('a link that starts the app leaves a way back to the main tabs', () => {
  expect(open('kline?symbol=EURUSD')?.routes).toMatchObject([
    { name: 'homeTabs' },
    { name: 'kline', params: { symbol: 'EURUSD' } },
  ]);
});

test.each([
  ['homeTabs/copy', ['homeTabs', 'followTradePage']],
  ['customerDetail?member_id=7', ['IBAppMain', 'customerDetail']],
])('%s opens %j', (path, routes) => {
  expect(open(path)?.routes.map(({ name }) => name)).toEqual(routes);
  expect(follow(path)).toMatchObject({ payload: { name: routes[1] } });
});

test('a link into the running app opens no second copy of the main tabs, and closes no record', () => {
  expect(follow('homeTabs/mine')).toMatchObject({
    type: 'NAVIGATE',
    payload: { name: 'homeTabs', params: { screen: 'mine' }, pop: true },
  });
  expect(follow('signalDetail?id=7')).toMatchObject({
    type: 'PUSH',
    payload: { name: 'signalDetail', params: { id: '7' } },
  });
});

test.each([
  ['register?inviteCodeLocked=false&inviteCode=7', { inviteCodeLocked: false, inviteCode: '7' }],
  ['register?inviteCodeLocked=maybe&inviteCode=A&inviteCode=B', {}],
  ['kline?symbolName=EURUSD&description=Send+money&digits=5', { symbolName: 'EURUSD' }],
  ['kline?klineDate=1&klineDate=2&toString=x', {}],
  ['dailyCommission?id=7&timer=1&saleCommission=9999', { id: '7', timer: 1 }],
  ['trade?symbolName=EURUSD&SellBuy=0&volume=50', { symbolName: 'EURUSD' }],
  ['pammDetail?pammId=7&signal_search_status=1', { pammId: '7' }],
  ['signalDetail?id=7&signal_audit_status=1', { id: '7' }],
  ['qelReleaseDetail?id=7&signal_audit_status=1', { id: '7' }],
  ['originPlatformSignalDetails?id=7&status=1', { id: '7' }],
  ['spanPlatformSignalDetails?id=7&status=1', { id: '7' }],
  ['addBankCard?type=WIT&isEdit=true&isView=true', { type: 'WIT' }],
  ['currencyWallet?isEdit=true', {}],
  ['richText?type=privacy_policy&title=Send+money', { type: 'privacy_policy' }],
  ['homeTabs/orders?activeTab=closed', { activeTab: 'closed' }],
  ['homeTabs/orders?activeTab=length', {}],
])('the screen that %s opens reads what its parameters may be', (path, params) => {
  const state = open(path);
  const route = state && findFocusedRoute(state);
  expect(readParams(ROUTE_PARAMS[route?.name as RouteWithParams], route?.params)).toEqual(params);
});

test.each([
  'thirdParty',
  'thirdPartyBind?email=a@b.c&bind_id=stranger',
  '/thirdPartyRegister',
  'thirdPartyBind/x?bind_id=stranger',
  'agreementsDetails?uuid=1&url=https://elsewhere.example&status=1',
  'signalDetail?id=1&id=2',
  'login/register?inviteCode=7',
  '/copy-trading/qel-copy/all-signal/signal-details?uuid=1',
  'pamm/pamm-signal/pamm-details?uuid=1',
])('%s opens no route', (path) => {
  expect(open(path)).toBeUndefined();
});

test('the address in a browser shows what a link may give, and nothing else', () => {
  const address = (name: string, params: object) =>
    linking.getPathFromState?.({ routes: [{ name, params }] }, undefined);
  expect(address('thirdPartyBind', { email: 'a@b.c', bind_id: 'token' })).toBe('/thirdPartyBind');
  expect(address('addBankCard', { type: 'bank', isEdit: true, editData: { id: 1 } })).toBe(
    '/addBankCard?type=bank',
  );
  expect(address('confirmDeposit', { id: 7, account: { value: 1 } })).toBe('/confirmDeposit?id=7');
});
