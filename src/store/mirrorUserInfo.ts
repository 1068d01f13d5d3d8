import type { Middleware } from '@reduxjs/toolkit';

import { storage } from '@/platform/storage';

import { setUserInfo } from './slice/AuthSlice';

const KEY = 'userInfo';

/** The member's profile also lies in the key-value store, as JSON, for as long as somebody is signed in. */
export const mirrorUserInfo: Middleware = () => (next) => (action) => {
  if (setUserInfo.match(action)) {
    storage.setItem(KEY, JSON.stringify(action.payload)).catch(() => {});
  }
  return next(action);
};
