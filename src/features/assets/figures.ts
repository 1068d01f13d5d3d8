import type { Decimal } from 'decimal.js';

import { readAmount } from '@/core/format/amount';
import { asSent, withCode } from '@/core/format/money';
import type { Numeric } from '@/core/trading/types';

/** Stands for a figure that the server did not give: nobody should take it for 0. */
export const NOT_LOADED = '--';

/** A figure of a report in dollars; without the report it is not known. */
export const inDollars = (report: unknown, amount: Numeric | undefined): string =>
  report === undefined ? NOT_LOADED : withCode(asSent(amount), 'USD');

/** What has stayed of the money that came. A missing figure counts as 0; one that is no amount makes none. */
export function netOf(came: Numeric | undefined, left: Numeric | undefined): Decimal | undefined {
  const out = readAmount(left || 0);
  return out && readAmount(came || 0)?.minus(out);
}
