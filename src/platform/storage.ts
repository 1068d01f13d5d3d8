import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import { REWARDS_TOKEN_KEY } from './rewardsTokenKey';
import type { KeyValueStore } from './storage.types';

type ItemStore = Pick<KeyValueStore, 'getItem' | 'setItem' | 'removeItem'>;

/** Tokens lie in the phone's secure store; everything else in the plain key-value store. */
const SECURE_KEYS = new Set(['access_token', 'refresh_token', REWARDS_TOKEN_KEY]);

const known = new Map<string, string | null>();

/** Remembers what it has read: deciphering takes the phone a while, and every request asks. */
const secureStore: ItemStore = {
  async getItem(key) {
    if (!known.has(key)) {
      const stored = await SecureStore.getItemAsync(key);
      // It may have been written meanwhile.
      if (!known.has(key)) known.set(key, stored);
    }
    return known.get(key) ?? null;
  },
  async setItem(key, value) {
    await SecureStore.setItemAsync(key, value, {
      // Copied to another device, they would sign that one in too.
      keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
    });
    known.set(key, value);
  },
  async removeItem(key) {
    await SecureStore.deleteItemAsync(key);
    known.set(key, null);
  },
};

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
