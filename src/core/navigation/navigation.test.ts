import { allowedRoute, connectNavigation, navigationRef } from './navigationRef';
import type { RootRoute } from './routes';

const facts = { trade_enabled: true, follow_enabled: true, loggedIn: false };
connectNavigation({ getFeatures: () => facts, isLoggedIn: () => facts.loggedIn });
beforeEach(() =>
  Object.assign(facts, { trade_enabled: true, follow_enabled: true, loggedIn: false }),
);

test.each<[string, Partial<typeof facts>, RootRoute, object | undefined, RootRoute | undefined]>([
  ['a visitor may see quotes', {}, 'kline', undefined, 'kline'],
  ['a visitor may not withdraw', {}, 'withdraw', undefined, 'login'],
  ['a member may', { loggedIn: true }, 'withdraw', undefined, 'withdraw'],
  [
    'switched-off trading leads nowhere, not to the login',
    { trade_enabled: false },
    'trade',
    undefined,
    undefined,
  ],
  [
    'the switches reach the tabs',
    { trade_enabled: false },
    'homeTabs',
    { screen: 'orders' },
    undefined,
  ],
  ['quotes stay without trading', { trade_enabled: false }, 'kline', undefined, 'kline'],
  [
    'the hub needs copy trading',
    { follow_enabled: false },
    'followTradePage',
    undefined,
    undefined,
  ],
  [
    'a tab that is no name adds no test',
    { follow_enabled: false },
    'homeTabs',
    { screen: 7 },
    'homeTabs',
  ],
])('%s', (_, change, route, params, target) => {
  Object.assign(facts, change);
  expect(allowedRoute(route, params)?.name).toBe(target);
});

test("a caller's own word on the login can only close a route", () => {
  facts.loggedIn = true;
  expect(allowedRoute('withdraw', undefined, false)?.name).toBe('login');
});

test('the compiler knows the parameters of each route', () => {
  const { navigate } = navigationRef;
  navigate('kline', { symbolName: 'EURUSD' });
  navigate('homeTabs', { screen: 'orders', params: { activeTab: 'closed' } });
  // @ts-expect-error It is a text.
  navigate('kline', { symbolName: 7 });
  // @ts-expect-error It has another name.
  navigate('kline', { symbol: 'EURUSD' });
  // @ts-expect-error A detail is of something.
  navigate('signalDetail');
  // @ts-expect-error The settings take nothing.
  navigate('settings', { type: 'phone' });
});
