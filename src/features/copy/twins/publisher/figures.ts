import { readAmount } from '@/core/format/amount';
import { formatDate } from '@/core/format/date';
import { formatCurrency, formatNumber } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import type { Figure } from '../../pieces/Figures';

export const dollars = (amount?: Numeric): string => `${formatCurrency(amount)} USD`;

/** Without the zeros at the end of its decimals. What is no number reads "0.00". */
export const numberText = (amount?: Numeric): string =>
  formatNumber(readAmount(amount)?.toFixed() ?? NaN);

/** The figures of a card are plain numbers below a label with their currency. */
export const figure = (label: string, amount?: Numeric): Figure => ({
  label,
  value: numberText(amount),
});

export const timeText = (time?: Numeric): string => formatDate(time, 'YYYY-MM-DD HH:mm:ss');
export const dayText = (time?: Numeric): string => formatDate(time, 'YYYY-MM-DD');
