/*
 * Connects the attribution service to the app: deep links and install data go to the invite
 * attribution, and the install id goes to the caller. A deep link with a short-link invitation
 * leads on to the registration.
 */
import { Platform } from 'react-native';

import { hasShortLinkInvite } from '@/core/attribution/context';
import {
  applyDirectDeepLinkAttribution,
  applyInstallConversionAttribution,
} from '@/core/attribution/inviteAttribution';
import { loadAttributionSdk } from '@/core/attribution/sdk';
import { APPSFLYER_CONFIG } from '@/core/environment';

import { tryNavigateToRegisterFromShortLinkInvite } from './openRegistration';

const ignore = () => {};

async function followDeepLink(payload: unknown): Promise<void> {
  const context = await applyDirectDeepLinkAttribution(payload);
  // The context exists only once the attribution has been applied, hence the await before this
  // check.
  if (hasShortLinkInvite(context)) await tryNavigateToRegisterFromShortLinkInvite(context);
}

/** Starts the attribution service, if this build has one. The app works the same without it. */
export async function startAttribution(onInstallId: (id: string) => void): Promise<void> {
  const { devKey, androidAppId, iosAppId, timeToWaitForATTUserAuthorization } = APPSFLYER_CONFIG;
  try {
    const sdk = await loadAttributionSdk();
    if (!sdk) return;
    await sdk.start({
      devKey,
      appId: Platform.OS === 'ios' ? iosAppId : androidAppId,
      timeToWaitForATTUserAuthorization,
      // The callback's promise is not awaited by the try block, so it needs its own catch.
      onDeepLink: (payload) => void followDeepLink(payload).catch(ignore),
      onInstallConversion: (data) => void applyInstallConversionAttribution(data).catch(ignore),
    });
    // A failed id is swallowed here, so that the consent is still asked for.
    await sdk.getInstallId().then(onInstallId, ignore);
    await sdk.askForTrackingConsent();
  } catch {
    // A phone without the service, or one that refuses it.
  }
}
