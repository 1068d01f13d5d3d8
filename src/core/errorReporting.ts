import { errorReports } from '@/platform/errorReports';
import type { ReportExtras, ReportLevel } from '@/platform/errorReports.types';
import { watchUncaughtErrors } from '@/platform/uncaughtErrors';

import { ENV_CONFIG } from './environment';

let initialised = false;

export function initSentry(): void {
  if (initialised) return;
  initialised = true;
  errorReports.init(process.env.EXPO_PUBLIC_ERROR_REPORT_URL ?? '', ENV_CONFIG.CURRENT_ENV);
}

interface RequestFailure {
  message?: unknown;
  code?: unknown;
  status?: unknown;
  url?: unknown;
  config?: { url?: unknown };
  response?: { status?: unknown };
}

/**
 * A rejected request carries its settings, the access token and the body among them. Only its
 * message, code, status and path leave the phone, the last three as extras: of an error itself the
 * service keeps the text alone.
 */
function withoutSecrets(error: unknown): { error: unknown; extras?: ReportExtras } {
  const failure = error as RequestFailure | null;
  const fromRequest =
    typeof failure === 'object' &&
    failure !== null &&
    (!(error instanceof Error) || failure.config);
  if (!fromRequest) return { error };
  const text = typeof failure.message === 'string' ? failure.message : 'Request failed';
  return {
    error: Object.assign(new Error(text), { name: 'RequestFailure' }),
    extras: {
      code: failure.code,
      status: failure.response?.status ?? failure.status,
      path: String(failure.config?.url ?? failure.url ?? '').split('?')[0],
    },
  };
}

export function captureException(error: unknown, extras?: ReportExtras): void {
  const report = withoutSecrets(error);
  errorReports.exception(report.error, report.extras ? { ...extras, ...report.extras } : extras);
}

export const captureMessage = (
  message: string,
  extras?: ReportExtras,
  level: ReportLevel = 'error',
): void => errorReports.message(message, level, extras);

export const addBreadcrumb = (
  message: string,
  data?: ReportExtras,
  level: ReportLevel = 'info',
): void => errorReports.breadcrumb({ category: 'app', message, level, data });

export const reportError = (error: unknown, isFatal = false, context?: ReportExtras): void =>
  captureException(error, { isFatal, ...context });

export const initGlobalErrorHandler = (): void =>
  watchUncaughtErrors(reportError, (reason) => reportError(reason));
