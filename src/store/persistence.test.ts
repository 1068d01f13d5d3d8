import AsyncStorage from '@react-native-async-storage/async-storage';
import { waitFor } from '@testing-library/react-native';
import type * as SecureStore from 'expo-secure-store';

import { TRADE_MODE } from '@/core/trading/constants';

import { selectTradeMode } from './slice/AccountSlice';

/** What each start finds there. */
const secureStore = jest.requireMock<typeof SecureStore>('expo-secure-store');

beforeEach(() =>
  Promise.all(['access_token', 'refresh_token'].map((key) => secureStore.deleteItemAsync(key))),
);

const { getItem } = AsyncStorage;
afterEach(() => void Object.assign(AsyncStorage, { getItem }));

const written = (fields: object) =>
  JSON.stringify(
    Object.fromEntries(
      Object.entries(fields).map(([name, value]) => [name, JSON.stringify(value)]),
    ),
  );

/** Signs a member in as the earlier version of the app does. */
const signIn = (token: string, id: number) =>
  AsyncStorage.multiSet([
    ['access_token', token],
    ['refresh_token', `${token}-refresh`],
    [
      'persist:auth',
      written({ token, refreshToken: `${token}-refresh`, isLoggedIn: true, userInfo: { id } }),
    ],
  ]);

/** Starts the app's store with what lies on the phone. */
function open() {
  let started: (typeof import('./index') & typeof import('@/platform/storage')) | undefined;
  jest.isolateModules(() => {
    started = {
      ...jest.requireActual<typeof import('@/platform/storage')>('@/platform/storage'),
      ...jest.requireActual<typeof import('./index')>('./index'),
    };
  });
  return started!;
}

/** Starts it on a phone that holds the login and the choices of an earlier version. */
async function start(choices: object) {
  await signIn('A', 7);
  await AsyncStorage.setItem(
    'persist:account',
    written({ defaultAccount: { loginid: 1 }, ...choices }),
  );
  return open();
}

async function restart() {
  const { store, persistor, storage } = open();
  await waitFor(() => expect(persistor.getState().bootstrapped).toBe(true));
  await persistor.flush();
  return { auth: store.getState().auth, storage };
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
  expect(state.auth).toMatchObject({ isLoggedIn: true, token: 'A', refreshToken: 'A-refresh' });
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

test('a full phone keeps its member signed in over the update, and mixes them up with nobody', async () => {
  const removal = jest.spyOn(secureStore, 'deleteItemAsync').mockRejectedValue(new Error('full'));
  await signIn('B', 8);
  const left = (await getItem('persist:auth'))!;
  expect((await restart()).auth).toMatchObject({ token: 'B', userInfo: { id: 8 } });

  // What lies there of the member before them stays until the phone can write again.
  await secureStore.setItemAsync('access_token', 'A');
  await AsyncStorage.setItem('persist:auth', left);
  expect((await restart()).auth).toMatchObject({ isLoggedIn: false, userInfo: null });
  await AsyncStorage.setItem('persist:auth', left);
  removal.mockRestore();
  expect((await restart()).auth).toMatchObject({ token: 'B', userInfo: { id: 8 } });
});

test('whoever the earlier version has signed in since is not taken for the member before them', async () => {
  await signIn('A', 7);
  await restart();
  await signIn('B', 8);
  const left = (await getItem('persist:auth'))!;
  const { auth, storage } = await restart();
  expect(auth).toMatchObject({ token: 'B', refreshToken: 'B-refresh', userInfo: { id: 8 } });

  // A renewed login counts, also where nothing else could be written since.
  await storage.setItems({ access_token: 'C', refresh_token: 'C-refresh' });
  await AsyncStorage.setItem('persist:auth', left);
  expect((await restart()).auth).toMatchObject({ token: 'C', refreshToken: 'C-refresh' });

  // So does a sign-out that could not remove anything.
  await signIn('B', 8);
  const { removeItem } = AsyncStorage;
  Object.assign(AsyncStorage, { removeItem: () => Promise.reject(new Error('full')) });
  await expect(storage.removeItems(['access_token', 'refresh_token'])).rejects.toThrow('full');
  Object.assign(AsyncStorage, { removeItem });
  expect((await restart()).auth).toMatchObject({ isLoggedIn: false, userInfo: null });
});
