import { addBreadcrumb, captureException } from '@/core/errorReporting';

import { inferFailureLocation, inferStage, classifyEventLayer } from './failureLocation';
import { describeUrl, getNestedUrl, sanitizeUrl } from './safeAddress';
import { maskMessage, sanitizePayload } from './sanitize';

/** What a report says of the withdrawal besides the page. */
export type DiagnosticsContext = Readonly<Record<string, unknown>>;

/** Facts from the page or the web view. */
type Payload = Readonly<Record<string, unknown>>;

/** Reported as failures; everything else only tells what led there. */
const ISSUES = new Set([
  'native_error',
  'native_http_error',
  'window_error',
  'unhandled_rejection',
  'resource_error',
  'security_policy_violation',
  'iframe_error',
  'iframe_missing_timeout',
  'iframe_src_missing_timeout',
  'container_script_timeout',
  'console_error',
  'message_parse_error',
  'invalid_withdraw_url',
]);

const isUndefined = (url: string): boolean => url.includes('undefined');

function getUrlSnapshot(pageUrl: string) {
  const finalPage = getNestedUrl(pageUrl);
  const [outer, final] = [describeUrl(pageUrl), describeUrl(finalPage)];
  return {
    outerHost: outer.host,
    outerPath: outer.path,
    outerQueryKeys: outer.queryKeys,
    outerUrl: outer.url,
    finalHost: final.host,
    finalPath: final.path,
    finalQueryKeys: final.queryKeys,
    finalUrl: final.url,
    hasFinalUrl: finalPage !== '',
    containsUndefined: isUndefined(pageUrl) || isUndefined(finalPage),
  };
}

export const buildWithdrawWebViewContext = (pageUrl: string, context: DiagnosticsContext) => ({
  source: 'withdraw-webview',
  ...context,
  ...getUrlSnapshot(pageUrl),
});

const firstText = (...values: unknown[]): string =>
  values.find((value): value is string => typeof value === 'string' && value !== '') ?? '';

export function buildWithdrawDiagnosticEvent(
  diagnosticType: string,
  pageUrl: string,
  payload: Payload,
  context: DiagnosticsContext,
) {
  const { iframeSrc, targetSrc, blockedURI, url, href, stage } = payload;
  const report = buildWithdrawWebViewContext(pageUrl, context);
  const event = describeUrl(firstText(iframeSrc, targetSrc, blockedURI, url, href, pageUrl));
  const resource = describeUrl(firstText(targetSrc, blockedURI));
  const eventLayer = classifyEventLayer(event.host, report);
  return {
    ...report,
    diagnosticType,
    diagnosticGroup: 'withdraw-webview',
    stage: stage || inferStage(diagnosticType),
    eventLayer,
    failureLikelyAt: inferFailureLocation(diagnosticType, {
      eventLayer,
      hasInvalidUrl: pageUrl === '' || report.containsUndefined,
      isFrameMissing: payload.iframeFound === false,
    }),
    eventUrl: event.url,
    iframeUrl: sanitizeUrl(firstText(iframeSrc)),
    resourceUrl: resource.url,
    resourceHost: resource.host,
    resourceTag: payload.targetTagName,
    httpStatus: payload.statusCode || payload.status || payload.statusCodeAndroid || '',
    ...sanitizePayload(payload),
  };
}

interface Titled {
  failureLikelyAt?: unknown;
  httpStatus?: unknown;
}

/** Reports of one title are counted as one problem. */
export function buildWithdrawDiagnosticIssueTitle(
  diagnosticType: string,
  { failureLikelyAt, httpStatus }: Titled,
): string {
  const name = diagnosticType
    .split('_')
    .map((part) => part.charAt(0).toUpperCase() + part.slice(1))
    .join('');
  const status = httpStatus ? [httpStatus] : [];
  return ['WithdrawWebView', name, failureLikelyAt || 'unknown', ...status].join('.');
}

/** Tells the error service of a step or a failure of the payout page. Nothing waits for it. */
export function reportWithdrawWebViewDiagnostic(
  diagnosticType: string,
  pageUrl: string,
  payload: Payload,
  context: DiagnosticsContext,
): void {
  const event = buildWithdrawDiagnosticEvent(diagnosticType, pageUrl, payload, context);
  if (ISSUES.has(diagnosticType)) {
    captureException(new Error(buildWithdrawDiagnosticIssueTitle(diagnosticType, event)), event);
  } else {
    addBreadcrumb(`withdraw.webview.${diagnosticType}`, event);
  }
}

/** Tells the error service which address the server has given. */
export function reportWithdrawUrlReady(pageUrl: string, context: DiagnosticsContext): void {
  const report = buildWithdrawWebViewContext(pageUrl, context);
  addBreadcrumb('withdraw.webview.url_ready', report);
  if (pageUrl !== '' && !isUndefined(pageUrl)) return;
  const diagnosticType = 'invalid_withdraw_url';
  captureException(new Error('Withdraw WebView invalid URL'), { ...report, diagnosticType });
}

/** Parsers quote what they could not read, and a stack begins with the message. */
function withoutMessage(error: unknown): Error {
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  const masked = Object.assign(new Error(maskMessage(message)), { name });
  masked.stack = message ? stack?.replaceAll(message, () => masked.message) : stack;
  return masked;
}

/** Tells the error service of a payout message that could not be read or used. */
export function reportWithdrawMessageParseError(
  error: unknown,
  rawMessage: string,
  pageUrl: string,
  context: DiagnosticsContext,
): void {
  captureException(withoutMessage(error), {
    ...buildWithdrawWebViewContext(pageUrl, context),
    diagnosticType: 'message_parse_error',
    rawMessagePreview: sanitizeUrl(maskMessage(rawMessage)),
  });
}
