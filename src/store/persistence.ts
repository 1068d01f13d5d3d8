import type { Reducer } from '@reduxjs/toolkit';
import {
  persistReducer,
  type PersistConfig,
  type PersistedState,
  type PersistMigrate,
} from 'redux-persist';

import { storage } from '@/platform/storage';

import type { AuthState } from './slice/AuthSlice';

/** Keeps the named fields of a slice under "persist:" and its name; the others start afresh. */
export function persisted<State extends object>(
  name: string,
  reducer: Reducer<State>,
  fields: (keyof State & string)[],
  options: Partial<PersistConfig<State>> = {},
) {
  return persistReducer<State>({ key: name, storage, whitelist: fields, ...options }, reducer);
}

const TOKEN_KEYS = ['access_token', 'refresh_token'];

/**
 * The tokens lie in the phone's secure store alone, and come back from there. A login holds only
 * when both halves are found: some phones keep the secure store of an app that was removed.
 */
export const restoreTokens: PersistMigrate = async (state) => {
  const auth = state as (PersistedState & AuthState) | undefined;
  const readTokens = () => storage.getItems(TOKEN_KEYS);
  // The secure store of some phones fails now and then.
  const [token = null, refreshToken = null] = await readTokens()
    .catch(readTokens)
    .catch(() => []);
  if (auth?.isLoggedIn && token) return { ...auth, token, refreshToken };
  // What cannot be removed is not used either: requests carry a token for a shown member alone.
  await storage.removeItems(TOKEN_KEYS).catch(() => {});
  return auth && { ...auth, isLoggedIn: false, userInfo: null };
};
