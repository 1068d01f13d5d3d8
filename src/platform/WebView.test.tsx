import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { WebView as NativeWebView, type WebViewProps } from 'react-native-webview';

import { openOutside } from './links';
import { ONE_WINDOW } from './oneWindow';
import type { WebPage } from './webPages';
import { WebView } from './WebView';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));
jest.mock('./links', () => ({ openOutside: jest.fn(() => Promise.reject(new Error('No app'))) }));

const native = () => jest.mocked(NativeWebView).mock.lastCall![0] as WebViewProps;

function open(page: WebPage): WebViewProps {
  render(<WebView page={page} source={{ uri: 'https://page.example/' }} />);
  return native();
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

test('pages of others keep to their one window, before and after the load', () => {
  const keeps = (page: WebPage) => {
    const { injectedJavaScriptBeforeContentLoaded: first, injectedJavaScript: last } = open(page);
    return [first, last].map((script) => script?.includes(ONE_WINDOW));
  };
  expect(keeps('payment')).toEqual([true, true]);
  expect(keeps('chart')).toEqual([false, false]);
});

test('the empty window of a frame does not take the place of the page', () => {
  const follow = (isTopFrame?: boolean) =>
    open('payment').onShouldStartLoadWithRequest?.({ url: 'about:blank', isTopFrame } as never);
  expect([undefined, true, false].map(follow)).toEqual([false, false, true]);
});

test('no form is sent a second time', () => {
  const { onShouldStartLoadWithRequest } = open('payment');
  const follow = (navigationType: string) =>
    onShouldStartLoadWithRequest?.({ url: 'https://bank.example/', navigationType } as never);
  expect(['formsubmit', 'formresubmit', 'backforward'].map(follow)).toEqual([true, false, true]);
});

test('a page that the phone has ended begins anew in front, and not for ever', () => {
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear();
  const pass = (state: AppStateStatus) => {
    AppState.currentState = state;
    act(() => listen.mock.calls.forEach(([, hear]) => hear(state)));
  };
  pass('active');
  const onOpen = jest.fn();
  (NativeWebView as unknown as jest.Mock).mockImplementation(function View() {
    useEffect(() => onOpen(), []);
    return null;
  });
  const onRestart = jest.fn();
  render(<WebView page="payment" source={{ uri: 'https://pay.example/' }} onRestart={onRestart} />);
  const end = (way: 'onContentProcessDidTerminate' | 'onRenderProcessGone') => {
    act(() => native()[way]?.({} as never));
    return onOpen.mock.calls.length;
  };

  // Android ends it while the member is in the bank's app, an iPhone tells of it on their return.
  pass('background');
  expect(end('onRenderProcessGone')).toBe(1);
  pass('active');
  expect(onOpen).toHaveBeenCalledTimes(2);
  pass('background');
  pass('active');
  expect(end('onContentProcessDidTerminate')).toBe(3);
  expect(end('onContentProcessDidTerminate')).toBe(3);
  pass('active');
  expect(onOpen).toHaveBeenCalledTimes(4);

  // A chart may stand in front for hours.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  expect(end('onContentProcessDidTerminate')).toBe(5);
  expect(onRestart).toHaveBeenCalledTimes(4);
});
