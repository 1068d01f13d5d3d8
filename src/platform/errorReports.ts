import * as Sentry from '@sentry/react-native';

import type { ErrorReports } from './errorReports.types';

/** These would report uncaught errors whole, request headers included; the app reports them itself. */
const OWN_HANDLERS = ['ReactNativeErrorHandlers', 'HttpClient'];

/** Reports name the last requests. Addresses elsewhere can open a member's papers to anyone. */
const TO_API = /^https?:\/\/[^/?#]+\/api\//;

/** On iPhones a part of its own notes every request, pictures too. The types leave this out. */
const WITHOUT_NATIVE_REQUESTS = { enableNetworkBreadcrumbs: false };

export const errorReports: ErrorReports = {
  init(address, environment) {
    Sentry.init({
      dsn: address,
      environment,
      tracesSampleRate: 0,
      enableAutoSessionTracking: true,
      sendDefaultPii: false,
      ...WITHOUT_NATIVE_REQUESTS,
      beforeBreadcrumb: (crumb) =>
        crumb.type === 'http' && !TO_API.test(String(crumb.data?.url)) ? null : crumb,
      integrations: (defaults) => defaults.filter(({ name }) => !OWN_HANDLERS.includes(name)),
    });
  },
  exception(error, extras) {
    Sentry.captureException(error, extras && { extra: extras });
  },
  message(text, level, extras) {
    Sentry.captureMessage(text, { level, extra: extras });
  },
  breadcrumb(crumb) {
    Sentry.addBreadcrumb(crumb);
  },
};
