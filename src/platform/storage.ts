import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import { createQueue } from './createQueue';
import { REWARDS_TOKEN_KEY } from './rewardsTokenKey';
import type { KeyValueStore } from './storage.types';

type ItemStore = Pick<KeyValueStore, 'getItem' | 'setItem' | 'removeItem'>;

/** Tokens lie in the phone's secure store; everything else in the plain key-value store. */
const SECURE_KEYS = new Set(['access_token', 'refresh_token', REWARDS_TOKEN_KEY]);

/** What is known of them: deciphering takes the phone a while, and every request asks. */
const known = new Map<string, string | null>();

/** What is moved from the plain store must not land after a sign-out or a new login. */
const inOrder = createQueue();

const writeSecret = (key: string, value: string): Promise<void> =>
  SecureStore.setItemAsync(key, value, {
    // Copied to another device, they would sign that one in too. An iPhone may start the app while it is
    // locked: a token that cannot be read then would count as none, and end the login.
    keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });

/** For one in whose place the plain store shall count. An iPhone does not tell that it has kept it. */
async function removeSecret(key: string): Promise<void> {
  await SecureStore.deleteItemAsync(key);
  if ((await SecureStore.getItemAsync(key)) !== null) throw new Error(`${key} cannot be removed`);
}

/** Earlier versions of the app kept tokens in the plain store. What cannot be moved now is moved at the next start. */
const moveFromPlainStore = (key: string, value: string): Promise<void> =>
  inOrder(async () => {
    if (known.get(key) !== value) return;
    await writeSecret(key, value);
    // A full Android phone tells nobody that it has refused to write, but the next removal fails.
    await SecureStore.deleteItemAsync('unused');
    await AsyncStorage.removeItem(key);
  }).catch(() => {});

const secureStore: ItemStore = {
  async getItem(key) {
    if (!known.has(key)) {
      const secret = await SecureStore.getItemAsync(key);
      const stored = secret ?? (await AsyncStorage.getItem(key));
      // It may have been written meanwhile.
      if (!known.has(key)) {
        known.set(key, stored);
        if (secret === null && stored !== null) void moveFromPlainStore(key, stored);
      }
    }
    return known.get(key) || null;
  },
  setItem: (key, value) =>
    inOrder(async () => {
      try {
        await writeSecret(key, value);
      } catch {
        // Updates of Android have cost phones the key of their secure store for good. Where that holds
        // nothing the plain store counts, and the next start tries again to move what lies there.
        await removeSecret(key);
        await AsyncStorage.setItem(key, value);
        known.set(key, value);
        return;
      }
      known.set(key, value);
      await AsyncStorage.removeItem(key);
    }),
  removeItem: (key) =>
    inOrder(async () => {
      try {
        await AsyncStorage.removeItem(key);
      } catch (failure) {
        // Without a word in its place, what stays there would count again at the next start.
        await writeSecret(key, '');
        known.set(key, null);
        throw failure;
      }
      await SecureStore.deleteItemAsync(key);
      known.set(key, null);
    }),
};

/**
 * For secrets that an earlier version of the app has written since they were moved from the plain store: what
 * lies there counts then, for all of them. An empty secret says that it was to be removed.
 */
export const preferPlainStore = (keys: readonly string[]): Promise<void> =>
  inOrder(async () => {
    const plain = await Promise.all(keys.map((key) => AsyncStorage.getItem(key)));
    if (!plain.every(Boolean)) return;
    const readSecrets = () => Promise.all(keys.map((key) => SecureStore.getItemAsync(key)));
    const secrets = await readSecrets().catch(readSecrets);
    if (secrets.includes('')) return;
    // A full Android phone fails to remove even what is not there.
    await Promise.all(keys.filter((_, index) => secrets[index] !== null).map(removeSecret));
    keys.forEach((key) => known.delete(key));
  });

/** When one fails, none of the others is left on its way: the next change could meet it. */
async function finish(changes: Promise<void>[]): Promise<void> {
  await Promise.allSettled(changes);
  await Promise.all(changes);
}

const storeOf = (key: string): ItemStore => (SECURE_KEYS.has(key) ? secureStore : AsyncStorage);

export const storage: KeyValueStore = {
  getItem: (key) => storeOf(key).getItem(key),
  setItem: (key, value) => storeOf(key).setItem(key, value),
  removeItem: (key) => storeOf(key).removeItem(key),
  getItems: (keys) => Promise.all(keys.map(storage.getItem)),
  setItems: (entries) =>
    finish(Object.entries(entries).map(([key, value]) => storage.setItem(key, value))),
  removeItems: (keys) => finish(keys.map(storage.removeItem)),
};
