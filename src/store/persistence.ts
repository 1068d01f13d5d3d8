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

/** The tokens lie in the phone's secure store alone, and come back from there. */
export const restoreTokens: PersistMigrate = async (state) => {
  const auth = state as (PersistedState & AuthState) | undefined;
  if (!auth) return auth;
  const [token = null, refreshToken = null] = await storage.getItems([
    'access_token',
    'refresh_token',
  ]);
  return { ...auth, token, refreshToken, isLoggedIn: auth.isLoggedIn && Boolean(token) };
};
