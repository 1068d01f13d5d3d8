import { act, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { WebView, type WebViewProps } from '@/platform/WebView';
import { TestRoot } from '@/testing/TestRoot';

import { KycAuthWebViewSheet, type VerificationPage } from './KycAuthWebViewSheet';

jest.mock('@/platform/WebView', () => ({ WebView: jest.fn(() => null) }));

const page = () => jest.mocked(WebView).mock.lastCall?.[0] as WebViewProps;
const sheet = (shown?: VerificationPage) => <KycAuthWebViewSheet page={shown} onClose={() => {}} />;
const title = 'Verify your identity';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the page is covered until it can be read, and never for longer than twelve seconds', () => {
  const isCovered = () => screen.queryByText('Loading...') !== null;
  const { rerender } = render(sheet({ url: 'https://a.example', title }), { wrapper: TestRoot });
  act(() => jest.advanceTimersByTime(11_900));
  expect(isCovered()).toBe(true);
  act(() => jest.advanceTimersByTime(200));
  expect(isCovered()).toBe(false);

  rerender(sheet({ url: 'https://b.example', title }));
  const load = (progress: number) =>
    act(() => page().phoneProps?.onLoadProgress?.({ nativeEvent: { progress } } as never));
  load(0.8);
  expect(isCovered()).toBe(true);
  load(0.9);
  expect(isCovered()).toBe(false);
  // A step of the service on the same page.
  act(() => page().onLoadStart?.());
  expect(isCovered()).toBe(false);
});

test('the page takes every device for a phone, and an iPhone for no other', () => {
  const shown = { url: 'https://a.example', title };
  render(sheet(shown), { wrapper: TestRoot });
  expect(page().phoneProps?.userAgent).toMatch(/Android.*Mobile/);
  const platform = jest.replaceProperty(Platform, 'OS', 'ios');
  render(sheet(shown), { wrapper: TestRoot });
  platform.restore();
  expect(page().phoneProps).toMatchObject({ contentMode: 'mobile' });
  expect(page().phoneProps).not.toHaveProperty('userAgent');
});
