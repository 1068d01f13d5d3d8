import { Decimal } from 'decimal.js';

import type { SignalClosedTrade } from '@/core/api/followSignalsApi';
import { formatCurrency, type NumericValue } from '@/core/format/number';
import { i18n } from '@/core/i18n';
import type { Numeric } from '@/core/trading/types';

/** Hundredths of a lot as lots, to two decimals at least; copies can trade smaller parts. */
export function paddedLots(volume: NumericValue): string {
  const lots = new Decimal(volume || 0).div(100);
  return lots.toFixed(Math.max(lots.decimalPlaces(), 2));
}

export const moneyText = (amount: NumericValue, currency: string): string =>
  `${formatCurrency(amount || 0)} ${currency || '-'}`;

/** How much of the signal's trade a copy has made. */
export const ratioRow = ({ ratio }: { ratio?: Numeric }) =>
  ratio === undefined ? [] : [{ title: i18n.t('qelMyCopy:ratio'), value: formatCurrency(ratio) }];

/** Whether the server lets the sums of the closed trades be shown. */
export const shouldShowOrderStatistics = (value: NumericValue): boolean => Number(value) === 2;

/** What there is to show of a closed trade: an order on MT4, a deal on MT5. */
export function partsOf({ entry }: Pick<SignalClosedTrade, 'entry'>, serverType?: Numeric) {
  const way = String(entry) === '0' ? 'in' : 'out';
  const isDeal = Number(serverType) === 5;
  return {
    /** The direction of a deal. */
    way: isDeal ? way : undefined,
    /** A deal that opens a position has brought nothing yet. */
    hasResult: Number(serverType) === 4 || Number(entry) === 1,
    hasExit: !isDeal || way === 'out',
  } as const;
}
