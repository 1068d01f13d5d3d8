import type { ErrorReports } from './errorReports.types';

/** The browser build is for development and tests: its console is the place to look. */
export const errorReports: ErrorReports = {
  init() {},
  exception: (error, extras) => console.error(error, extras ?? ''),
  message: (text, level, extras) => console.warn(level, text, extras ?? ''),
  // eslint-disable-next-line no-console -- out of the way, as browsers hide these at first
  breadcrumb: ({ message, data }) => console.debug(message, data ?? ''),
};
