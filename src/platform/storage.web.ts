import { REWARDS_TOKEN_KEY } from './rewardsTokenKey';
import type { KeyValueStore } from './storage.types';

const memory = new Map<string, string>();
const memoryStore: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> = {
  getItem: (key) => memory.get(key) ?? null,
  setItem: (key, value) => void memory.set(key, value),
  removeItem: (key) => void memory.delete(key),
};

const storeOf = (key: string) => (key === REWARDS_TOKEN_KEY ? memoryStore : localStorage);

export const storage: KeyValueStore = {
  async getItem(key) {
    return storeOf(key).getItem(key);
  },
  async setItem(key, value) {
    storeOf(key).setItem(key, value);
  },
  async removeItem(key) {
    storeOf(key).removeItem(key);
  },
  async getItems(keys) {
    return keys.map((key) => storeOf(key).getItem(key));
  },
  async setItems(entries) {
    for (const [key, value] of Object.entries(entries)) storeOf(key).setItem(key, value);
  },
  async removeItems(keys) {
    for (const key of keys) storeOf(key).removeItem(key);
  },
};

/** Browsers have one store for all. */
export const preferPlainStore = async (_keys: readonly string[]): Promise<void> => {};
