import AsyncStorage from '@react-native-async-storage/async-storage';
import { waitFor } from '@testing-library/react-native';

import { TRADE_MODE } from '@/core/trading/constants';

import { selectTradeMode } from './slice/AccountSlice';

const { getItem } = AsyncStorage;
afterEach(() => void Object.assign(AsyncStorage, { getItem }));

const written = (fields: object) =>
  JSON.stringify(
    Object.fromEntries(
      Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]),
    ),
  );

/** Starts the app's store on a phone that holds the login and the choices of an earlier version. */
async function start(choices: object) {
  const login = { access_token: 'A', refresh_token: 'R' };
  await AsyncStorage.multiSet([
    ...Object.entries(login),
    [
      'persist:auth',
      written({ token: 'A', refreshToken: 'R', isLoggedIn: true, userInfo: { id: 7 } }),
    ],
    ['persist:account', written({ defaultAccount: { loginid: 1 }, ...choices })],
  ]);
  let started: typeof import('./index') | undefined;
  jest.isolateModules(() => {
    started = jest.requireActual<typeof import('./index')>('./index');
  });
  return started!;
}

test.each([
  ['whoever was signed in stays so, with their account and choices', {}],
  [
    'a choice that was stored in another form begins anew, and the app opens',
    { choiceOwners: null },
  ],
])('%s', async (_, choices) => {
  const { store, persistor } = await start({ tradeMode: TRADE_MODE.QUICK, ...choices });
  await waitFor(() => expect(persistor.getState().bootstrapped).toBe(true));
  const state = store.getState();
  expect(state.auth).toMatchObject({ isLoggedIn: true, token: 'A', refreshToken: 'R' });
  expect(state.account.defaultAccount).toEqual({ loginid: 1 });
  expect(selectTradeMode(state)).toBe(TRADE_MODE.QUICK);
});

test('a phone that takes long to read its storage loses nothing', async () => {
  jest.useFakeTimers();
  let answer = () => {};
  const isRead = new Promise<void>((resolve) => (answer = resolve));
  Object.assign(AsyncStorage, { getItem: (key: string) => isRead.then(() => getItem(key)) });
  const { store, persistor } = await start({ tradeMode: TRADE_MODE.QUICK });
  jest.advanceTimersByTime(60_000);
  answer();
  await waitFor(() => expect(persistor.getState().bootstrapped).toBe(true));
  expect(store.getState().auth).toMatchObject({ isLoggedIn: true, token: 'A' });
  expect(selectTradeMode(store.getState())).toBe(TRADE_MODE.QUICK);
  jest.useRealTimers();
});
