import type { Reducer } from '@reduxjs/toolkit';
import { persistReducer, type PersistConfig, type PersistedState } from 'redux-persist';

import { storage } from '@/platform/storage';

import type { AuthState } from './slice/AuthSlice';

type Restored<State> = (State & PersistedState) | undefined;

/** Keeps the named fields of a slice under "persist:" and its name; the others start afresh. */
export function persisted<State extends object>(
  name: string,
  reducer: Reducer<State>,
  fields: (keyof State & string)[],
  options: Partial<PersistConfig<State>> & {
    migrate?: (state: Restored<State>) => Promise<Restored<State>>;
  } = {},
) {
  return persistReducer<State>({ key: name, storage, whitelist: fields, ...options }, reducer);
}

/** The tokens lie in the phone's secure store alone, and come back from there. */
export async function restoreTokens(state: Restored<AuthState>): Promise<Restored<AuthState>> {
  if (!state) return state;
  const [token = null, refreshToken = null] = await storage.getItems([
    'access_token',
    'refresh_token',
  ]);
  return { ...state, token, refreshToken, isLoggedIn: state.isLoggedIn && Boolean(token) };
}
