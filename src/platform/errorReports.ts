import * as Sentry from '@sentry/react-native';

import type { ErrorReports } from './errorReports.types';

/** These would report uncaught errors whole, request headers included; the app reports them itself. */
const OWN_HANDLERS = ['ReactNativeErrorHandlers', 'HttpClient'];

export const errorReports: ErrorReports = {
  init(address, environment) {
    Sentry.init({
      dsn: address,
      environment,
      tracesSampleRate: 0,
      enableAutoSessionTracking: true,
      sendDefaultPii: false,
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
