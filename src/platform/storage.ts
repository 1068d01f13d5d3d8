import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

import type { KeyValueStore } from './storage.types';

/** Login tokens lie in the phone's secure store; everything else in the plain key-value store. */
const SECURE_KEYS = new Set(['access_token', 'refresh_token']);

const getItem = (key: string) =>
  SECURE_KEYS.has(key) ? SecureStore.getItemAsync(key) : AsyncStorage.getItem(key);

const setItem = (key: string, value: string) =>
  SECURE_KEYS.has(key) ? SecureStore.setItemAsync(key, value) : AsyncStorage.setItem(key, value);

const removeItem = (key: string) =>
  SECURE_KEYS.has(key) ? SecureStore.deleteItemAsync(key) : AsyncStorage.removeItem(key);

export const storage: KeyValueStore = {
  getItem,
  setItem,
  removeItem,
  async getItems(keys) {
    return Promise.all(keys.map(getItem));
  },
  async setItems(entries) {
    await Promise.all(Object.entries(entries).map(([key, value]) => setItem(key, value)));
  },
  async removeItems(keys) {
    await Promise.all(keys.map(removeItem));
  },
};
