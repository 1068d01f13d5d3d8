import type { SignalClosedTrade } from '@/core/api/followSignalsApi';
import { readAmount } from '@/core/format/amount';
import { asSent, withCode } from '@/core/format/money';
import { formatCurrency, type NumericValue } from '@/core/format/number';
import { i18n } from '@/core/i18n';
import type { Numeric } from '@/core/trading/types';

/** What small parts of a trade bring shows only then. */
export const COPY_DECIMALS = 5;

/** Hundredths of a lot as lots, to two decimals at least; copies can trade smaller parts. */
export function paddedLots(volume: NumericValue): string {
  const lots = readAmount(volume || 0)?.div(100);
  return lots ? lots.toFixed(Math.max(lots.decimalPlaces(), 2)) : '--';
}

export const moneyText = (amount: NumericValue, currency: string): string =>
  withCode(asSent(amount || 0), currency || '-');

/** Nothing where there was none to pay. Copies show that one is missing, signals leave it out. */
export function commissionText(
  amount: NumericValue,
  currency: string,
  isCopy: boolean,
): string | undefined {
  if ((amount ?? '') === '') return isCopy ? '-' : undefined;
  return readAmount(amount)?.isZero() ? undefined : moneyText(amount, currency);
}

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
