/** Whose records a report holds, by the server's codes. */
export const REPORT_SCOPES = [
  { value: '3', label: 'proxyReport.filters.all' },
  { value: '0', label: 'proxyReport.filters.self' },
  { value: '1', label: 'proxyReport.filters.direct' },
  { value: '2', label: 'proxyReport.filters.allSubordinates' },
] as const;

export type ReportScope = (typeof REPORT_SCOPES)[number]['value'];
