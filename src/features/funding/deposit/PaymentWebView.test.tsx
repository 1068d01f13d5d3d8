import { act, render } from '@testing-library/react-native';
import { WebView, type WebViewProps } from 'react-native-webview';

import { TestRoot } from '@/testing/TestRoot';

import { PaymentWebView } from './PaymentWebView';

jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

test('a page that fails ends the payment, but not when the phone had ended the page before', () => {
  const onEnd = jest.fn();
  const page = () => jest.mocked(WebView).mock.lastCall![0] as WebViewProps;
  const show = (url: string) => <PaymentWebView url={url} label="Pay" onEnd={onEnd} />;
  const { rerender } = render(show('https://pay.example/1'), { wrapper: TestRoot });
  act(() => page().onContentProcessDidTerminate?.({} as never));
  act(() => page().onError?.({ nativeEvent: {} } as never));
  expect(onEnd).not.toHaveBeenCalled();

  rerender(show('https://pay.example/2'));
  act(() => page().onHttpError?.({ nativeEvent: { statusCode: 404 } } as never));
  expect(onEnd).toHaveBeenCalledTimes(1);
});
