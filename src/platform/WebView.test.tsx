import { render } from '@testing-library/react-native';
import { WebView as NativeWebView, type WebViewProps } from 'react-native-webview';

import { openOutside } from './links';
import type { WebPage } from './webPages';
import { WebView } from './WebView';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));
jest.mock('./links', () => ({ openOutside: jest.fn(() => Promise.reject(new Error('No app'))) }));

function open(page: WebPage): WebViewProps {
  render(<WebView page={page} source={{ uri: 'https://page.example/' }} />);
  return jest.mocked(NativeWebView).mock.lastCall![0] as WebViewProps;
}

test('only the identity check gets the camera and the microphone', () => {
  const allowed = {
    mediaCapturePermissionGrantType: 'grant',
    mediaPlaybackRequiresUserAction: false,
  };
  const refused = {
    mediaCapturePermissionGrantType: 'deny',
    mediaPlaybackRequiresUserAction: true,
  };
  expect(open('identityCheck')).toMatchObject({ ...allowed, mixedContentMode: 'compatibility' });
  for (const page of ['payment', 'payout', 'reward', 'accountDeletion'] as const) {
    expect(open(page)).toMatchObject({ ...refused, mixedContentMode: 'never' });
  }
});

test('a page can call a bank’s app, and not this one', () => {
  const { originWhitelist, onShouldStartLoadWithRequest } = open('payment');
  expect(originWhitelist).toEqual(['*']);
  const follow = (url: string) => onShouldStartLoadWithRequest?.({ url } as never);
  expect(['https://bank.example/', 'bank-app://pay', 'zozuzazazo://withdraw'].map(follow)).toEqual([
    true,
    false,
    false,
  ]);
  expect(jest.mocked(openOutside).mock.calls).toEqual([['bank-app://pay']]);
});
