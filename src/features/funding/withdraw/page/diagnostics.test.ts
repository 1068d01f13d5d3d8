import { errorReports } from '@/platform/errorReports';

import {
  buildWithdrawDiagnosticEvent,
  reportWithdrawMessageParseError,
  reportWithdrawUrlReady,
  reportWithdrawWebViewDiagnostic,
} from './diagnostics';
import { describeUrl } from './safeAddress';

const exception = jest.spyOn(errorReports, 'exception').mockImplementation();
const breadcrumb = jest.spyOn(errorReports, 'breadcrumb').mockImplementation();
beforeEach(() => jest.clearAllMocks());

const FORM = 'https://pay.example/form/1?card=4111';
const PAGE = `https://app.example/out?token=s3cret&url=${encodeURIComponent(FORM)}`;

test.each([
  [FORM, 'https://pay.example/form/1?card=<redacted>'],
  [encodeURIComponent(FORM), 'https://pay.example/form/1?card=<redacted>'],
  ['http://me:pw@a.example:81/x?b=1&b=2#c', 'http://a.example:81/x?b=<redacted>&b=<redacted>'],
  ['Error: failed', 'Error: failed'],
  ['100% wrong', '100% wrong'],
  ['no ?Amount=12&loginid=7&amount=34 x', 'no ?Amount=<redacted>&loginid=7&amount=<redacted> x'],
  ['a'.repeat(600), 'a'.repeat(500)],
  ['', ''],
])('text %# is reported without its secrets', (text, safe) => {
  expect(describeUrl(text).url).toBe(safe);
});

test('a report names both pages without what their addresses carry', () => {
  const event = buildWithdrawDiagnosticEvent('x', PAGE, { list: Array(30).fill(PAGE) }, {});
  expect(event).toMatchObject({
    outerUrl: 'https://app.example/out?token=<redacted>&url=<redacted>',
    outerQueryKeys: ['token', 'url'],
    finalHost: 'pay.example',
    finalQueryKeys: ['card'],
    hasFinalUrl: true,
    list: { length: 20 },
  });
  expect(JSON.stringify(event)).not.toMatch(/s3cret|4111/);
});

const OTHER = 'https://cdn.example/a.js';
test.each<[string, string, string, object]>([
  ['NativeError.webview_native', 'native_error', PAGE, {}],
  [
    'NativeHttpError.final_withdraw_page.502',
    'native_http_error',
    PAGE,
    { url: FORM, statusCode: 502 },
  ],
  ['ResourceError.third_party_resource', 'resource_error', PAGE, { targetSrc: OTHER }],
  ['ResourceError.outer_container', 'resource_error', PAGE, {}],
  [
    'SecurityPolicyViolation.outer_container',
    'security_policy_violation',
    PAGE,
    { blockedURI: 'inline' },
  ],
  ['IframeError.iframe_container', 'iframe_error', PAGE, { iframeSrc: OTHER }],
  ['IframeMissingTimeout.iframe_container', 'iframe_missing_timeout', PAGE, {}],
  ['WindowError.iframe_container', 'window_error', PAGE, { iframeFound: false }],
  ['WindowError.unknown', 'window_error', PAGE, { url: 'x' }],
  ['NativeError.url_generation', 'native_error', '', {}],
  ['ConsoleError.url_generation', 'console_error', 'https://app.example/out?url=undefined', {}],
])('%s is what a failure is called', (title, type, page, payload) => {
  reportWithdrawWebViewDiagnostic(type, page, { ...payload }, { channelId: 3 });
  expect(exception.mock.lastCall?.[0]).toHaveProperty('message', `WithdrawWebView.${title}`);
  expect(exception.mock.lastCall?.[1]).toMatchObject({ channelId: 3, diagnosticType: type });
});

test('a step is no problem', () => {
  reportWithdrawWebViewDiagnostic('modal_open', PAGE, { stage: 'modal_open' }, {});
  expect(exception).not.toHaveBeenCalled();
  expect(breadcrumb.mock.lastCall?.[0].message).toBe('withdraw.webview.modal_open');
});

test.each([
  [PAGE, 0],
  ['', 1],
  ['https://app.example/undefined', 1],
])('the address "%s" is reported, with %d problems', (page, problems) => {
  reportWithdrawUrlReady(page, {});
  expect(breadcrumb.mock.lastCall?.[0].message).toBe('withdraw.webview.url_ready');
  expect(exception).toHaveBeenCalledTimes(problems);
});

test.each([
  ['{"type":"iframe_message","data":{"field":"bank_no","value":"4111 1111', '"field":"bank_no"'],
  ['{"field":"receive_name","value":"Ann "Zoe" Roe"}', '"receive_name"'],
  ["{'field':'receive_name','value':Zoe Roe, x\\", "'receive_name'"],
  ['hello 4111', 'hello ****'],
])('of the message %s only the build is reported', (message, kept) => {
  try {
    JSON.parse(message);
  } catch (failure) {
    reportWithdrawMessageParseError(failure, message, PAGE, {});
  }
  const [error, extras] = exception.mock.lastCall ?? [];
  expect(extras).toMatchObject({
    diagnosticType: 'message_parse_error',
    rawMessagePreview: expect.stringContaining(kept),
  });
  const { name, message: reason, stack } = error as Error;
  expect(name).toBe('SyntaxError');
  expect(JSON.stringify([reason, stack, extras])).not.toMatch(/4111|Ann|Zoe|Roe/);
});
