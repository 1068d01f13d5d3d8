import { act, render, screen } from '@testing-library/react-native';
import type { RefObject } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import { Provider } from 'react-redux';

import { store } from '@/store';
import { clearToken, setLoginInfo, setToken } from '@/store/slice/AuthSlice';

import { SiteSignOut } from './SiteSignOut';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

test('web sites forget a member who signs out, and nobody else', () => {
  render(<SiteSignOut />, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const isPageOpenAfter = (...actions: Parameters<typeof store.dispatch>[0][]) => {
    act(() => actions.forEach((action) => store.dispatch(action)));
    return screen.toJSON() !== null;
  };
  expect(isPageOpenAfter()).toBe(false);
  expect(isPageOpenAfter(setLoginInfo({ token: 'first' }))).toBe(false);
  expect(isPageOpenAfter(setToken('renewed'))).toBe(false);

  expect(isPageOpenAfter(clearToken())).toBe(true);
  // Whoever signs in at once doesn't stop it.
  expect(isPageOpenAfter(setLoginInfo({ token: 'next' }))).toBe(true);
  const { ref, onLoadEnd } = jest.mocked(WebView).mock.lastCall![0] as WebViewProps & {
    ref: RefObject<unknown>;
  };
  const clearCache = jest.fn();
  ref.current = { clearCache };
  jest.useFakeTimers();
  act(() => onLoadEnd?.({} as never));
  expect(clearCache.mock.calls).toEqual([[true]]);
  // A command is lost without its view.
  expect(isPageOpenAfter()).toBe(true);
  act(() => jest.runAllTimers());
  expect(isPageOpenAfter()).toBe(false);
  jest.useRealTimers();
});
