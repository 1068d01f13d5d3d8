import * as Linking from 'expo-linking';
import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';

import { openOutside } from './links';

jest.mock('expo-linking', () => ({ openURL: jest.fn() }));
jest.mock('expo-web-browser', () => ({
  getCustomTabsSupportingBrowsersAsync: jest.fn(),
  openBrowserAsync: jest.fn(),
}));

test.each([
  ['https://www.broker.example/login/register?ref=A1', 'browser', 'the browser'],
  ['https://www.broker.example/en/pamm/pamm-signal/pamm-details', 'browser', 'the browser'],
  ['https://go.broker.example/x', 'browser', 'the browser'],
  // Better into the app than nowhere.
  ['https://go.broker.example/x', undefined, 'the system'],
  ['https://www.broker.example/download/app.apk', 'browser', 'the system'],
  ['https://store.example/login/register', 'browser', 'the system'],
  ['mailto:support@broker.example', 'browser', 'the system'],
])('%s opens, with %s, through %s', async (url, preferredBrowserPackage, way) => {
  jest.clearAllMocks();
  jest.mocked(getCustomTabsSupportingBrowsersAsync).mockResolvedValue({
    preferredBrowserPackage,
    browserPackages: [],
    servicePackages: [],
  });
  await openOutside(url);
  const isBrowser = way === 'the browser';
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual(
    isBrowser ? [[url, { browserPackage: 'browser' }]] : [],
  );
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual(isBrowser ? [] : [[url]]);
});
