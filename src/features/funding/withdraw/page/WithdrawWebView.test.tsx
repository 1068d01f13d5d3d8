import { act, render } from '@testing-library/react-native';

import { errorReports } from '@/platform/errorReports';
import { WebView, type WebViewProps } from '@/platform/WebView';
import { TestRoot } from '@/testing/TestRoot';

import { WithdrawWebView } from './WithdrawWebView';

jest.mock('@/platform/WebView', () => ({ WebView: jest.fn(() => null) }));
const exception = jest.spyOn(errorReports, 'exception').mockImplementation();
const breadcrumb = jest.spyOn(errorReports, 'breadcrumb').mockImplementation();

const onMessage = jest.fn();
const props = {
  visible: true,
  onClose: jest.fn(),
  onMessage,
  diagnosticsContext: { channelId: 3 },
};
const show = (url: string, visible = true) => (
  <WithdrawWebView {...props} url={url} visible={visible} />
);
const PAGE = 'https://app.example/out?url=https%3A%2F%2Fpay.example';

const page = (): WebViewProps => jest.mocked(WebView).mock.lastCall![0];
const steps = () => breadcrumb.mock.calls.map(([{ message }]) => message.split('.').at(-1));
const problems = () => exception.mock.calls.map(([error]) => (error as Error).message);
const say = (message: unknown) =>
  act(() => page().onMessage?.(typeof message === 'string' ? message : JSON.stringify(message)));
const note = (data: object) => say({ type: 'withdraw_webview_diagnostic', data });

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('only messages for the withdrawal reach it', () => {
  render(show(PAGE), { wrapper: TestRoot });
  say({ type: 'iframe_message', data: { field: 'submit' } });
  note({});
  say('hello');
  expect(onMessage.mock.calls).toEqual([[{ type: 'iframe_message', data: { field: 'submit' } }]]);
  expect(steps()).toEqual(['modal_open', 'unknown']);
  expect(exception.mock.lastCall?.[1]).toMatchObject({
    diagnosticType: 'message_parse_error',
    rawMessagePreview: 'hello',
    channelId: 3,
  });

  onMessage.mockImplementationOnce(() => {
    throw new Error('No');
  });
  say({ type: 'iframe_message' });
  expect(problems()).toHaveLength(2);
});

test('each quarter of the loading is told once for an opening', () => {
  const load = (...progress: number[]) =>
    progress.forEach((progress) =>
      page().phoneProps?.onLoadProgress?.({ nativeEvent: { progress } } as never),
    );
  const { rerender } = render(show(PAGE), { wrapper: TestRoot });
  load(0.2, 0.3, 0.3, 0.99, 1);
  const buckets = () => breadcrumb.mock.calls.flatMap(([{ data }]) => data?.progressBucket ?? []);
  expect(buckets()).toEqual([25, 75, 100]);
  rerender(show(`${PAGE}&again`));
  load(0.3);
  expect(buckets()).toEqual([25, 75, 100, 25]);
});

test('a page that stays silent is a problem, unless it was closed', () => {
  const { rerender } = render(show(PAGE), { wrapper: TestRoot });
  act(() => jest.advanceTimersByTime(6000));
  expect(problems()).toEqual(['WithdrawWebView.ContainerScriptTimeout.outer_container']);
  act(() => jest.advanceTimersByTime(4000));
  expect(problems()[1]).toBe('WithdrawWebView.IframeMissingTimeout.iframe_container');

  rerender(show(PAGE, false));
  rerender(show(PAGE));
  note({ diagnosticType: 'container_script_ready' });
  note({ diagnosticType: 'iframe_ready', iframeFound: true, iframeSrc: 'https://pay.example' });
  act(() => jest.advanceTimersByTime(10_000));
  rerender(show('', false));
  rerender(show(''));
  rerender(show('', false));
  act(() => jest.advanceTimersByTime(10_000));
  expect(problems()).toHaveLength(2);
});
