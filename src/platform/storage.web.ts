import type { KeyValueStore } from './storage.types';

export const storage: KeyValueStore = {
  async getItem(key) {
    return localStorage.getItem(key);
  },
  async setItem(key, value) {
    localStorage.setItem(key, value);
  },
  async removeItem(key) {
    localStorage.removeItem(key);
  },
  async getItems(keys) {
    return keys.map((key) => localStorage.getItem(key));
  },
  async setItems(entries) {
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  },
  async removeItems(keys) {
    for (const key of keys) localStorage.removeItem(key);
  },
};
