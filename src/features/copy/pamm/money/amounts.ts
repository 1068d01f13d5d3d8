import { Decimal } from 'decimal.js';

import { readDecimal } from '@/components/forms/decimalText';
import type { PammProduct } from '@/core/api/pammProductsApi';
import { readAmount } from '@/core/format/amount';
import type { Numeric } from '@/core/trading/types';

import type { SignalNameSource } from '../../pieces/detail/signalName';
import type { InvestmentFault, InvestmentLimits } from '../../pieces/money/investment';

/** What can be invested in a product, as its record and the member's holding in it both tell. */
export type Investable = SignalNameSource &
  Pick<PammProduct, 'uuid' | 'currency_symbol' | 'minimum_deposit' | 'available_amount'>;

/** The account that pays, and what a unit of the product's currency costs in its own; 0 if unknown. */
interface Payer {
  balance: Numeric;
  exchangeRate: number;
}

const toLimit = (amount?: Numeric): number => readAmount(amount)?.toNumber() ?? NaN;

/** Until an account is chosen, the balance limits nothing. */
export function subscriptionLimits(product: Investable, payer?: Payer): InvestmentLimits {
  let balance: Decimal | undefined = new Decimal(Infinity);
  if (payer) {
    const { exchangeRate } = payer;
    const money = readAmount(payer.balance) ?? new Decimal(0);
    balance = exchangeRate > 0 ? money.div(exchangeRate) : undefined;
  }
  return {
    currency: product.currency_symbol || '-',
    minimum: toLimit(product.minimum_deposit),
    available: toLimit(product.available_amount),
    balance,
  };
}

/** The texts about a subscription that break a rule. */
export const SUBSCRIPTION_FAULTS = {
  empty: 'enterSubscriptionAmount',
  invalid: 'enterValidSubscriptionAmount',
  full: 'strategyQuotaExhausted',
  closed: 'availableLessThanMinimum',
  balance: 'insufficientBalance',
  minimum: 'amountMustBeAtLeastMinimum',
  available: 'amountMustNotExceedAvailable',
} as const satisfies Record<InvestmentFault, string>;

/** The text about an amount that can't be redeemed. An empty holding leaves it to the server. */
export function findRedemptionFault(text: string, balance: Numeric = 0) {
  if (!text.trim()) return 'enterRedemptionAmount';
  const amount = readDecimal(text);
  if (!amount?.greaterThan(0)) return 'amountGreaterThanZero';
  const held = readAmount(balance);
  return held && !held.isZero() && amount.greaterThan(held) ? 'amountExceedsBalance' : undefined;
}
