import { readAmount } from '@/core/format/amount';
import { asSent } from '@/core/format/money';
import { formatNumber, type NumericValue } from '@/core/format/number';

export type FigureFormat = (value: NumericValue) => string;

/** Nothing has happened, or is not known yet. "" counts as 0, as the server means it. */
export const isNothing = (value: NumericValue): boolean =>
  value !== null && (readAmount(value)?.isZero() ?? true);

export const figureText = (value: NumericValue, format: FigureFormat = asSent): string =>
  isNothing(value) ? '--' : format(value);

/** So many decimals, cut and filled up. */
export const withDecimals =
  (decimalPlaces: number): FigureFormat =>
  (value) =>
    formatNumber(value, { splitDecimal: true, decimalPlaces });

/** At most so many decimals, rounded. */
export const upToDecimals =
  (decimals: number): FigureFormat =>
  (value) =>
    readAmount(value)?.toDecimalPlaces(decimals).toFixed() ?? '-';

export const whole = upToDecimals(0);
