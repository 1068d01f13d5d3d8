import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import appsFlyer from 'react-native-appsflyer';

import type { AttributionSdk } from './attribution.types';

const ignore = () => {};

export const attribution: AttributionSdk = {
  async start({ onDeepLink, onInstallConversion, ...options }) {
    appsFlyer.onDeepLink(onDeepLink);
    appsFlyer.onInstallConversionData(onInstallConversion);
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
