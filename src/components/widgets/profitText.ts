import { Decimal } from 'decimal.js';

import { readAmount } from '@/core/format/amount';
import { formatNumber, type NumericValue } from '@/core/format/number';

export interface ProfitFormat {
  showPercentage?: boolean;
  showPlusSign?: boolean;
  precision?: number;
  /** Exactly `precision` decimals; otherwise every decimal of the value. */
  isFixed?: boolean;
  /** Round to `precision` instead of cutting. */
  shouldRound?: boolean;
  currency?: string;
}

/** A figure with its sign and its unit: "+1,234.50%", "-0.50 USD". What is no number counts as 0. */
export function profitText(value: NumericValue, format: ProfitFormat = {}): string {
  const {
    showPercentage = true,
    showPlusSign = false,
    precision = 2,
    isFixed = true,
    shouldRound = false,
    currency = 'USD',
  } = format;

  const amount = readAmount(value) ?? new Decimal(0);
  const magnitude = amount.abs();
  const rounding = shouldRound ? Decimal.ROUND_HALF_UP : Decimal.ROUND_DOWN;
  const figure = isFixed ? magnitude.toFixed(precision, rounding) : magnitude.toFixed();
  const sign = amount.lessThan(0) ? '-' : amount.greaterThan(0) && showPlusSign ? '+' : '';
  const unit = showPercentage ? '%' : currency && ` ${currency}`;
  return sign + formatNumber(figure) + unit;
}
