import type { Reducer } from '@reduxjs/toolkit';
import {
  persistReducer,
  type PersistConfig,
  type PersistedState,
  type PersistMigrate,
} from 'redux-persist';
import autoMergeLevel1 from 'redux-persist/lib/stateReconciler/autoMergeLevel1';

import { preferPlainStore, storage } from '@/platform/storage';

import type { AuthState } from './slice/AuthSlice';

const formOf = (value: unknown) =>
  value === null ? 'null' : Array.isArray(value) ? 'list' : typeof value;

/**
 * Phones hold what the last version has stored. A field in another form than it has now would stop
 * the app at each start, and begins anew instead. What is null until it is known can take any form.
 */
function restoreFields<State extends object>(
  stored: Partial<State>,
  state: State,
  reduced: State,
  config: PersistConfig<State>,
): State {
  const isReadable = ([field, value]: [string, unknown]) => {
    const now = formOf(state[field as keyof State]);
    return now === 'null' || now === formOf(value);
  };
  const readable = Object.fromEntries(Object.entries(stored).filter(isReadable));
  return autoMergeLevel1(readable as State, state, reduced, config);
}

/** Keeps the named fields of a slice under "persist:" and its name; the others start afresh. */
export function persisted<State extends object>(
  name: string,
  reducer: Reducer<State>,
  fields: (keyof State & string)[],
  options: Partial<PersistConfig<State>> = {},
) {
  return persistReducer<State>(
    {
      key: name,
      storage,
      whitelist: fields,
      // The library would open the app with nothing after five seconds, and write that over what was there.
      timeout: 0,
      stateReconciler: restoreFields,
      ...options,
    },
    reducer,
  );
}

const TOKEN_KEYS = ['access_token', 'refresh_token'];

/**
 * The tokens lie in the phone's secure store alone, and come back from there. A login holds only
 * when both halves are found: some phones keep the secure store of an app that was removed.
 */
export const restoreTokens: PersistMigrate = async (state) => {
  const auth = state as (PersistedState & AuthState) | undefined;
  const nobody = auth && {
    ...auth,
    token: null,
    refreshToken: null,
    isLoggedIn: false,
    userInfo: null,
  };
  try {
    // Only the app that this one replaces leaves a token here: it has signed somebody in since.
    if (auth?.token) await preferPlainStore(TOKEN_KEYS);
  } catch {
    // A phone that is full now still tells at a later start whose tokens count.
    return nobody;
  }
  const readTokens = () => storage.getItems(TOKEN_KEYS);
  // The secure store of some phones fails now and then.
  const [token = null, refreshToken = null] = await readTokens()
    .catch(readTokens)
    .catch(() => []);
  if (auth?.isLoggedIn === true && token) return { ...auth, token, refreshToken };
  // What cannot be removed is not used either: requests carry a token for a shown member alone.
  await storage.removeItems(TOKEN_KEYS).catch(() => {});
  return nobody;
};
