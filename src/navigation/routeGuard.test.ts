import { createRouteGuard, type GuardServices } from './routeGuard';

const stack = (name: string, tab?: string) => ({
  index: 0,
  routes: [{ name, ...(tab && { state: { index: 0, routes: [{ name: tab }] } }) }],
});

function guardWith(facts: {
  loggedIn?: boolean;
  account?: 0 | 1 | 2;
  follow?: boolean;
  pending?: boolean;
  broker?: boolean;
}) {
  const did: string[] = [];
  const note = (what: string) => () => void did.push(what);
  const services: GuardServices = {
    getFeatures: () => ({ trade_enabled: true, follow_enabled: facts.follow ?? true }),
    isLoggedIn: () => facts.loggedIn ?? false,
    isBroker: async () => facts.broker ?? false,
    hasPendingNavigation: async () => facts.pending ?? false,
    checkAuth: async () => facts.account ?? 1,
    refreshUserInfo: note('profile'),
    refreshFollowSettings: note('follow'),
    resetTo: (route) => void did.push(`reset ${route}`),
    leaveRoute: note('leave'),
    askForAccount: note('ask'),
    tellNoAccount: note('tell'),
  };
  return { guard: createRouteGuard(services), did };
}

test.each([
  [
    'a visitor on a protected tab',
    { loggedIn: false },
    stack('homeTabs', 'assets'),
    ['follow', 'reset login'],
  ],
  ['a visitor on the home tab', { loggedIn: false }, stack('homeTabs', 'home'), ['follow']],
  ['a visitor in the broker app', { loggedIn: false }, stack('IBAppMain'), ['reset login']],
  [
    'a customer on a page of brokers',
    { loggedIn: true },
    stack('customerDetail'),
    ['reset homeTabs'],
  ],
  ['a broker there', { loggedIn: true, broker: true }, stack('customerDetail'), []],
  [
    'copy trading switched off',
    { loggedIn: true, follow: false },
    stack('qelMyCopy'),
    ['reset homeTabs'],
  ],
  [
    'no account, never a deposit',
    { loggedIn: true, account: 0 as const },
    stack('trade'),
    ['leave', 'ask'],
  ],
  [
    'no account after a deposit',
    { loggedIn: true, account: 2 as const },
    stack('homeTabs', 'orders'),
    ['follow', 'leave', 'tell'],
  ],
  ['a funding route', { loggedIn: true }, stack('withdraw'), ['profile']],
  [
    'a member who is about to be taken on',
    { loggedIn: true, pending: true, account: 0 as const },
    stack('trade'),
    [],
  ],
  [
    'a visitor whose navigation waits for the sign-in',
    { pending: true },
    stack('withdraw'),
    ['profile', 'reset login'],
  ],
])('%s', async (_, facts, state, expected) => {
  const { guard, did } = guardWith(facts);
  await guard(state);
  expect(did).toEqual(expected);
});

test('rests for a second after its own redirect', async () => {
  jest.useFakeTimers();
  const { guard, did } = guardWith({});
  await guard(stack('assets'));
  await guard(stack('withdraw'));
  expect(did).toEqual(['reset login', 'profile']);
  jest.advanceTimersByTime(1000);
  await guard(stack('assets'));
  expect(did).toEqual(['reset login', 'profile', 'reset login']);
  jest.useRealTimers();
});

test('what is heard of a route that was left leads nobody away from the next', async () => {
  const { guard, did } = guardWith({ loggedIn: true, account: 0 });
  await Promise.all([guard(stack('trade')), guard(stack('settings'))]);
  expect(did).toEqual([]);
});

test('new parameters are no change of route', async () => {
  const { guard, did } = guardWith({ loggedIn: true });
  await guard(stack('homeTabs', 'home'));
  await guard(stack('homeTabs', 'home'));
  expect(did).toEqual(['follow']);
});
