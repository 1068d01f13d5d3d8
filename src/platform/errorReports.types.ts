export type ReportLevel = 'fatal' | 'error' | 'warning' | 'log' | 'info' | 'debug';
export type ReportExtras = Record<string, unknown>;

/** The outside service that gathers failures. */
export interface ErrorReports {
  init(address: string, environment: string): void;
  exception(error: unknown, extras?: ReportExtras): void;
  message(text: string, level: ReportLevel, extras?: ReportExtras): void;
  breadcrumb(crumb: {
    category: string;
    message: string;
    level: ReportLevel;
    data?: ReportExtras;
  }): void;
}
