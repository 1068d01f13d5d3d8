import type { AttributionSdk } from './attribution.types';

declare global {
  /** A test that sets this list finds in it what the service would have been told. */
  var attributionCalls: [call: string, ...values: unknown[]][] | undefined;
}

/** There is no such service for a page in a browser. */
export const attribution: AttributionSdk = {
  async start({ devKey, appId }) {
    globalThis.attributionCalls?.push(['start', { devKey, appId }]);
  },
  getInstallId: async () => '',
  async askForTrackingConsent() {},
  setUserId: (id) => void globalThis.attributionCalls?.push(['setUserId', id]),
  logEvent: (name, values) => void globalThis.attributionCalls?.push(['logEvent', name, values]),
};
