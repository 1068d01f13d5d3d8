import { connectClient } from '@/core/http/client';
import { connectBestDomain } from '@/core/links';
import { connectNavigation } from '@/core/navigation/navigationRef';
import { NavigationService } from '@/core/navigation/NavigationService';

import { handleLoginExpired } from './loginExpired';
import { getLogin, isTokenExpired, refreshToken } from './session';
import { setIsSkeletonLoading } from './slice/AccountSlice';
import { webSocketManager } from './trading/webSocketManager';

import { store } from './index';

/** Hands the parts below the store what they need from it. Runs once, before the first screen. */
export function connectStore(): void {
  connectClient({
    getLogin,
    refreshToken,
    isTokenExpired,
    onLoginExpired: handleLoginExpired,
    onError() {
      if (store.getState().account.isSkeletonLoading) store.dispatch(setIsSkeletonLoading(false));
    },
    getCredentialDomain: () => store.getState().config.data?.memberCredentialDomain,
  });
  connectBestDomain(() => store.getState().domain.bestDomain);
  connectNavigation({
    getFeatures: () => store.getState().appReviewConfig.features,
    isLoggedIn: () => store.getState().auth.isLoggedIn,
  });
  // Tests in a browser trade and open screens through these. The builds for customers are made without them.
  if (process.env.EXPO_PUBLIC_APP_ENV === 'test') {
    Object.assign(globalThis, { app: { store, webSocketManager, NavigationService } });
  }
}
