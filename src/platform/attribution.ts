import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import appsFlyer from 'react-native-appsflyer';

import { SHORT_LINK_HOST } from './appLinks';
import type { AttributionSdk } from './attribution.types';

const ignore = () => {};

export const attribution: AttributionSdk = {
  async start({ onDeepLink, onInstallConversion, ...options }) {
    appsFlyer.onDeepLink(onDeepLink);
    appsFlyer.onInstallConversionData(onInstallConversion);
    // It would take short links under the broker's own name for foreign ones.
    if (SHORT_LINK_HOST) appsFlyer.setOneLinkCustomDomains([SHORT_LINK_HOST], ignore, ignore);
    await appsFlyer.initSdk({
      ...options,
      isDebug: false,
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
    });
  },
  getInstallId: () =>
    new Promise((resolve, reject) =>
      appsFlyer.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id))),
    ),
  async askForTrackingConsent() {
    await requestTrackingPermissionsAsync();
  },
  // Without callbacks the library writes each answer to the console.
  setUserId: (id) => appsFlyer.setCustomerUserId(id, ignore),
  logEvent: (name, values) => appsFlyer.logEvent(name, values, ignore, ignore),
};
