import { asSent, withCode } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

/** Stands for a figure that the server did not give: nobody should take it for 0. */
export const NOT_LOADED = '--';

/** A figure of a report in dollars; without the report it is not known. */
export const inDollars = (report: unknown, amount: Numeric | undefined): string =>
  report === undefined ? NOT_LOADED : withCode(asSent(amount), 'USD');
