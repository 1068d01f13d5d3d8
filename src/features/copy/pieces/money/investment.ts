import type { Decimal } from 'decimal.js';

import { readDecimal } from '@/components/forms/decimalText';
import { cautious, rounded } from '@/core/format/money';

/** What an investment has to keep to, all in the product's currency. */
export interface InvestmentLimits {
  currency: string;
  /** Not a number where nobody knows it, which limits nothing. The same goes for what is available. */
  minimum: number;
  /** What the product can still take. */
  available: number;
  /** What there is to pay from; missing while it is not known. */
  balance?: Decimal;
}

/** The first rule that an amount breaks. */
export type InvestmentFault =
  'empty' | 'invalid' | 'full' | 'closed' | 'balance' | 'minimum' | 'available';

export function findInvestmentFault(
  text: string,
  { minimum, available, balance }: InvestmentLimits,
): InvestmentFault | undefined {
  if (!text.trim()) return 'empty';
  const amount = readDecimal(text);
  if (!amount || amount.isNegative()) return 'invalid';
  // A product that takes nobody any more says so before anything else.
  if (available <= 0) return 'full';
  if (available < minimum) return 'closed';
  if (amount.greaterThan(balance ?? 0)) return 'balance';
  if (amount.lessThan(minimum)) return 'minimum';
  return amount.greaterThan(available) ? 'available' : undefined;
}

/** The limits as the texts about them name them. */
export function limitTexts({ currency, minimum, available, balance }: InvestmentLimits) {
  // A cent that is not there whole can't be invested.
  const wallet = cautious(balance?.toNumber());
  const most = cautious(available);
  return {
    currency,
    minimum: rounded(minimum),
    min: rounded(minimum),
    available: most,
    max: most,
    balance: wallet,
    wallet,
  };
}
