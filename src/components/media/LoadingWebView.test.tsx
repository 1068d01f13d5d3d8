import { act, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { WebView, type WebViewProps } from 'react-native-webview';

import { TestRoot } from '@/testing/TestRoot';

import { LoadingWebView } from './LoadingWebView';
import { WebSite } from './WebSite';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

const source = { uri: 'https://a.example/' };
const isCovered = () => screen.queryByText('Loading') !== null;

type Event = 'onLoadStart' | 'onLoadProgress' | 'onLoadEnd' | 'onError' | 'onRenderProcessGone';

/** What a phone tells of the page. */
function tell(event: Event, facts: object = {}) {
  const props = jest.mocked(WebView).mock.lastCall![0] as WebViewProps;
  act(() =>
    props[event]?.({ nativeEvent: { url: source.uri, loading: false, ...facts } } as never),
  );
  return isCovered();
}

test('each page that loads is covered, and neither its steps within itself nor its failure', () => {
  render(<LoadingWebView page="document" source={source} loadingText="Loading" />, {
    wrapper: TestRoot,
  });
  expect(tell('onLoadStart', { loading: true })).toBe(true);
  expect(tell('onLoadEnd')).toBe(false);
  expect(tell('onLoadStart')).toBe(false);

  expect(tell('onLoadStart', { loading: true })).toBe(true);
  expect(tell('onLoadEnd')).toBe(false);
  tell('onError');
  // Of the page that tells the member of it.
  expect(tell('onLoadStart')).toBe(false);
});

test('on iPhones a link within the page leaves it uncovered', () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'ios');
  render(<LoadingWebView page="accountDeletion" source={source} loadingText="Loading" />, {
    wrapper: TestRoot,
  });
  expect(tell('onLoadStart')).toBe(true);
  expect(tell('onLoadEnd')).toBe(false);
  expect(tell('onLoadStart', { url: `${source.uri}#` })).toBe(false);
  platform.restore();
});

test('a site is covered for its first page alone, and again when the phone has ended it', () => {
  const onLoadProgress = jest.fn();
  render(
    <WebSite page="payout" source={source} loadingText="Loading" phoneProps={{ onLoadProgress }} />,
    { wrapper: TestRoot },
  );
  expect(tell('onLoadStart', { loading: true })).toBe(true);
  expect(tell('onLoadProgress', { progress: 0.9 })).toBe(false);
  expect(onLoadProgress).toHaveBeenCalledTimes(1);
  expect(tell('onLoadStart', { loading: true })).toBe(false);

  expect(tell('onRenderProcessGone')).toBe(true);
  expect(tell('onLoadEnd')).toBe(false);
});
