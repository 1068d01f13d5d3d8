import { formatCurrency, formatNumber, type NumericValue } from '@/core/format/number';

export type FigureFormat = (value: NumericValue) => string;

/** Nothing has happened, or is not known yet. "" counts as 0, as the server means it. */
export const isNothing = (value: NumericValue): boolean =>
  value === undefined || (value !== null && Number(value) === 0);

export const figureText = (value: NumericValue, format: FigureFormat = formatCurrency): string =>
  isNothing(value) ? '--' : format(value);

export const whole: FigureFormat = (value) => String(Math.round(Number(value)));

/** So many decimals, cut and filled up. */
export const withDecimals =
  (decimalPlaces: number): FigureFormat =>
  (value) =>
    formatNumber(value, { splitDecimal: true, decimalPlaces });

/** At most so many decimals, rounded. */
export const upToDecimals =
  (decimals: number): FigureFormat =>
  (value) =>
    String(Number(Number(value).toFixed(decimals)));
