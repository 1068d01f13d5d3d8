import { getUserInfo } from '@/core/api/memberApi';
import { hideLoading } from '@/core/events';
import { ask } from '@/core/http/ask';
import { resetLoginExpiredAlertState, type RequestOptions } from '@/core/http/client';
import { MEMBER_KEYS } from '@/core/memberData';
import type { AuthTokens, UserInfo } from '@/core/types';
import { createQueue } from '@/platform/createQueue';
import { storage } from '@/platform/storage';

import * as auth from './slice/AuthSlice';

import { store } from './index';

/** Seconds before its expiry from which a token counts as expired. */
const EXPIRY_MARGIN = 300;

/** Counts sign-ins and sign-outs, to tell what one of them has overtaken. */
let session = 0;

/** Names the login that holds now; null while nobody is signed in. */
export const getLogin = (): number | null => (store.getState().auth.isLoggedIn ? session : null);

/** For code that waits for an answer: gives the way to ask whether the login of this moment still holds. */
export function holdLogin(): () => boolean {
  const login = getLogin();
  return () => getLogin() === login;
}

/** Changes of the stored login wait for each other, or a renewal could write over a sign-out. */
const inOrder = createQueue();

const writeTokens = (tokens: AuthTokens): Promise<void> =>
  storage.setItems({
    access_token: tokens.access_token,
    refresh_token: tokens.refresh_token,
    token_expire_at: String(tokens.expire_at),
    token_expire_time: String(tokens.expire_time),
  });

/** Signs the member in. The profile follows separately. */
export async function setToken(tokens: AuthTokens): Promise<void> {
  // Counted on both sides: what begins in between belongs to neither login.
  const isTakenOver = getLogin() !== null;
  session += 1;
  await inOrder(async () => {
    if (isTakenOver) await storage.removeItems(MEMBER_KEYS);
    try {
      await writeTokens(tokens);
    } catch (failure) {
      // Half of them would open the next start, with what a full phone still holds of the last member.
      await storage.removeItems(MEMBER_KEYS).catch(() => {});
      throw failure;
    }
  });
  resetLoginExpiredAlertState();
  session += 1;
  store.dispatch(
    auth.setLoginInfo({ token: tokens.access_token, refreshToken: tokens.refresh_token }),
  );
}

const read = (key: string): Promise<string | null> => storage.getItem(key).catch(() => null);

export const getToken = (): Promise<string | null> => read('access_token');

export const getRefreshToken = (): Promise<string | null> => read('refresh_token');

export async function isTokenExpired(margin = EXPIRY_MARGIN): Promise<boolean> {
  const expireTime = await read('token_expire_time');
  return !expireTime || Math.floor(Date.now() / 1000) >= Number(expireTime) - margin;
}

export const getValidToken = async (): Promise<string | null> =>
  (await isTokenExpired()) ? null : getToken();

export const isLoggedIn = async (): Promise<boolean> => Boolean(await getValidToken());

/** Signs the member out, also where the phone cannot remove what it has stored: it rejects then. */
export async function clearToken(): Promise<void> {
  session += 1;
  try {
    // Removing takes free storage, too.
    await inOrder(() => storage.removeItems(MEMBER_KEYS));
  } finally {
    store.dispatch(auth.clearToken());
    // What the member was waiting for is no concern of whoever comes next.
    hideLoading();
  }
}

/** Renews the login. Gives the new access token, or null when there is none to be had. */
export async function refreshToken(): Promise<string | null> {
  const login = getLogin();
  if (login === null) return null;
  const [refresh_token, access_token] = await Promise.all([getRefreshToken(), getToken()]);
  if (!refresh_token || !access_token) return null;
  const { data } = await ask<AuthTokens | null>(null, '/api/pub/refresh_token', {
    refresh_token,
    access_token,
  });
  if (!data?.access_token) return null;
  // Whoever signed out or in meanwhile keeps what they have now.
  await inOrder(async () => {
    if (getLogin() === login) await writeTokens(data);
  });
  if (getLogin() !== login) return null;
  store.dispatch(auth.setToken(data.access_token));
  store.dispatch(auth.setRefreshToken(data.refresh_token));
  return data.access_token;
}

let profilesAsked = 0;
let newestProfile = 0;

/** Loads the member's profile; false when it could not be had. Of several replies the newest asked for counts. */
export async function forceUpdateUserInfo(options?: RequestOptions): Promise<UserInfo | false> {
  const asked = session;
  const turn = ++profilesAsked;
  try {
    const { data } = await getUserInfo(options);
    if (!data || session !== asked) return false;
    if (turn < newestProfile) return auth.selectUserInfo(store.getState()) ?? false;
    newestProfile = turn;
    store.dispatch(auth.setUserInfo(data));
    return data;
  } catch {
    return false;
  }
}
