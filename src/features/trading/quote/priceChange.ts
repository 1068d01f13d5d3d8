import { Decimal } from 'decimal.js';

import { tryDecimal } from '@/core/trading/decimal';
import { toneOfAmount } from '@/core/trading/priceColors';

export const NO_CHANGE = '-';

/** How far the bid is from yesterday's close; "-" while either is missing or 0. */
export function priceChange(bid = '', yesterdayClose = '', digits: number): string {
  if (!Number(bid) || !Number(yesterdayClose)) return NO_CHANGE;
  const change = tryDecimal(() => new Decimal(bid).minus(yesterdayClose));
  return change?.toFixed(digits) ?? NO_CHANGE;
}

/** For a figure as text, which may be missing. */
export const toneOfText = (figure = ''): string => toneOfAmount(Number(figure) || 0);
