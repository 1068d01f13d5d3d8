import { addBreadcrumb, addEventProcessor } from '@sentry/react-native';
import { NativeModules } from 'react-native';

import { errorReports } from './errorReports';

jest.mock('@sentry/react-native', (): unknown => {
  const initNativeSdk = jest.fn(() => Promise.resolve(true));
  const { NativeModules } = jest.requireActual<typeof import('react-native')>('react-native');
  NativeModules.RNSentry = new Proxy(
    { initNativeSdk },
    { get: (own, name) => own[name as keyof typeof own] ?? jest.fn() },
  );
  return jest.requireActual('@sentry/react-native');
});

test('reports name requests to the API alone', async () => {
  errorReports.init('https://key@reports.example/1', 'test');
  for (const url of [
    'https://api.broker.example/api/member/info',
    'https://files.example/papers/passport.jpg?Signature=secret',
    'https://files.example/passport.jpg?from=/api/',
  ]) {
    addBreadcrumb({ type: 'http', category: 'xhr', data: { method: 'GET', url } });
  }
  errorReports.breadcrumb({ category: 'app', message: 'Opened', level: 'info' });
  const named = await new Promise((resolve) => {
    addEventProcessor((event) => {
      resolve(event.breadcrumbs?.map(({ data, message }): unknown => data?.url ?? message));
      return null;
    });
    errorReports.message('Broken', 'error');
  });
  expect(named).toEqual(['https://api.broker.example/api/member/info', 'Opened']);
  // What iPhones note by themselves never comes by here.
  expect(NativeModules.RNSentry.initNativeSdk).toHaveBeenCalledWith(
    expect.objectContaining({ enableNetworkBreadcrumbs: false }),
  );
});
