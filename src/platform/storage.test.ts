import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import { storage } from './storage';

test('a slow first read does not bring an old token back', async () => {
  let answer = (_value: string) => {};
  jest
    .spyOn(SecureStore, 'getItemAsync')
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const read = storage.getItem('access_token');
  await storage.setItem('access_token', 'new');
  answer('old');
  await read;
  await expect(storage.getItem('access_token')).resolves.toBe('new');
});

test('tokens lie in the secure store alone', async () => {
  await storage.setItems({ access_token: 'A', refresh_token: 'R', lang: 'en' });
  await expect(AsyncStorage.getAllKeys()).resolves.toEqual(['lang']);
  await expect(SecureStore.getItemAsync('refresh_token')).resolves.toBe('R');
  await storage.removeItems(['access_token', 'refresh_token']);
  await expect(SecureStore.getItemAsync('refresh_token')).resolves.toBeNull();
  await expect(storage.getItem('refresh_token')).resolves.toBeNull();
});

const KEY = 'access_token';

/** The next start of the app on the same phone. */
function start(): typeof storage {
  let next = storage;
  jest.isolateModules(() => {
    next = jest.requireActual<{ storage: typeof storage }>('./storage').storage;
  });
  return next;
}

/** What each start finds there, also of what a test puts in its place. */
const secureStore = jest.requireMock<typeof SecureStore>('expo-secure-store');

const settled = () => new Promise(setImmediate);
const refuse = () => Promise.reject(new Error('full'));

test('a phone that has lost the key of its secure store keeps its members signed in', async () => {
  await start().setItem(KEY, 'old');
  const write = jest.spyOn(secureStore, 'setItemAsync').mockImplementation(refuse);
  await start().setItem(KEY, 'new');
  await expect(start().getItem(KEY)).resolves.toBe('new');
  await settled();
  write.mockRestore();
  await expect(start().getItem(KEY)).resolves.toBe('new');
  await settled();
  await expect(AsyncStorage.getItem(KEY)).resolves.toBeNull();
  await expect(start().getItem(KEY)).resolves.toBe('new');
});

test('an iPhone that keeps a token unasked takes no other one beside it', async () => {
  await start().setItem(KEY, 'old');
  jest.spyOn(secureStore, 'setItemAsync').mockImplementationOnce(refuse);
  jest.spyOn(secureStore, 'deleteItemAsync').mockResolvedValueOnce();
  await expect(start().setItem(KEY, 'new')).rejects.toThrow();
  await expect(AsyncStorage.getItem(KEY)).resolves.toBeNull();
});

describe('a token that an earlier version has left in the plain store', () => {
  const { removeItem } = AsyncStorage;

  beforeEach(async () => {
    await SecureStore.deleteItemAsync(KEY);
    await AsyncStorage.setItem(KEY, 'old');
  });
  afterEach(() => void Object.assign(AsyncStorage, { removeItem }));

  test('moves to the secure store, and waits while that cannot take it', async () => {
    const write = jest.spyOn(secureStore, 'setItemAsync').mockImplementationOnce(refuse);
    await expect(start().getItem(KEY)).resolves.toBe('old');
    await settled();
    // A full Android phone says nothing at the write.
    write.mockResolvedValueOnce();
    jest.spyOn(secureStore, 'deleteItemAsync').mockImplementationOnce(refuse);
    await expect(start().getItem(KEY)).resolves.toBe('old');
    await settled();
    await expect(AsyncStorage.getItem(KEY)).resolves.toBe('old');

    const phone = start();
    const reads = [phone.getItem(KEY), phone.getItem(KEY)];
    await expect(Promise.all(reads)).resolves.toEqual(['old', 'old']);
    await settled();
    await expect(AsyncStorage.getItem(KEY)).resolves.toBeNull();
    await expect(start().getItem(KEY)).resolves.toBe('old');
  });

  test('counts for nothing beside a newer one', async () => {
    await SecureStore.setItemAsync(KEY, 'new');
    await expect(start().getItem(KEY)).resolves.toBe('new');
  });

  const signOut = (phone: typeof storage) => phone.removeItem(KEY);

  test.each<[string, (phone: typeof storage) => Promise<unknown>, string | null]>([
    ['a new login', (phone) => phone.setItem(KEY, 'new'), 'new'],
    ['a sign-out', signOut, null],
    [
      'a sign-out on a full phone',
      async (phone) => {
        Object.assign(AsyncStorage, { removeItem: refuse });
        await expect(signOut(phone)).rejects.toThrow('full');
      },
      null,
    ],
  ])('does not come back after %s', async (_, happens, expected) => {
    const phone = start();
    const read = phone.getItem(KEY);
    await happens(phone);
    await read;
    await settled();
    await expect(phone.getItem(KEY)).resolves.toBe(expected);
    await expect(start().getItem(KEY)).resolves.toBe(expected);
  });
});
