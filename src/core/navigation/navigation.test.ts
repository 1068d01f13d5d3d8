/*
 * Tests the navigation rules by asking `allowedRoute` directly, and the order of screens by moving
 * through `navigationRef.navigate` and comparing the routes left in the root state. Both rest on
 * one `facts` object, connected once and put back before each test. The last test is for the type
 * check.
 */
import { act } from '@testing-library/react-native';

import { openScreens } from '@/testing/openScreens';

import { allowedRoute, connectNavigation, containerRef, navigationRef } from './navigationRef';
import type { RootRoute } from './routes';

/**
 * Changed in place, never replaced: the closures given to `connectNavigation` read it at each
 * question, so a test's change counts at once.
 */
const facts = { trade_enabled: true, follow_enabled: true, loggedIn: false };
connectNavigation({ getFeatures: () => facts, isLoggedIn: () => facts.loggedIn });
beforeEach(() =>
  Object.assign(facts, { trade_enabled: true, follow_enabled: true, loggedIn: false }),
);

// A row ends with the route expected. Undefined stands for nowhere, since `?.name` turns the null
// of `allowedRoute` into it. With `{ screen: 7 }` the tab is no string, so the switches are asked
// about `homeTabs` alone.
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
  // The argument and the connected state are joined by AND: false and true give false, hence
  // login.
  expect(allowedRoute('withdraw', undefined, false)?.name).toBe('login');
});

// The last column is what remains above `homeTabs`, bottom first. In the second row the chart
// opens over the form, and returning to the form closes the chart.
test.each<[string, [RootRoute, object?][], string[]]>([
  [
    'a chart leaves the form beneath it, and the chart beneath that',
    [['kline', { symbolName: 'EURUSD' }], ['trade'], ['kline', { symbolName: 'EURUSD' }]],
    ['kline', 'trade', 'kline'],
  ],
  [
    'the prices under a chart lead to the open form',
    [['trade'], ['kline', { symbolName: 'EURUSD' }], ['trade']],
    ['trade'],
  ],
  [
    'a signal leaves the list, to which one returns',
    [['qelMyCopy'], ['signalDetail', { id: 1 }], ['signalDetail', { id: 2 }], ['qelMyCopy']],
    ['qelMyCopy'],
  ],
  [
    'a hasty second press opens nothing',
    [
      ['signalDetail', { id: 1 }],
      ['signalDetail', { id: 1 }],
    ],
    ['signalDetail'],
  ],
])('%s', (_, way, stack) => {
  facts.loggedIn = true;
  openScreens({ homeTabs: null, kline: null, trade: null, signalDetail: null, qelMyCopy: null });
  for (const [route, params] of way) {
    // Each move has its own `act`, since `navigateAction` compares with the front route that the
    // move before has left.
    act(() => (navigationRef.navigate as (name: string, params?: object) => void)(route, params));
  }
  const names = containerRef.getRootState()?.routes.map(({ name }) => name);
  expect(names).toEqual(['homeTabs', ...stack]);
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
