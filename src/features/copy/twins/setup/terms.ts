import type { CopySignalDetail, SubscriptionPrices } from '@/core/api/followSignalsApi';
import { readAmount } from '@/core/format/amount';

import type { CopyForm, Subscription } from './copyForm';

/** All that a signal can cost. */
type Terms = SubscriptionPrices & Pick<CopySignalDetail, 'fee_type' | 'profit_fee'>;

export const PRICES: Record<Subscription, keyof SubscriptionPrices> = {
  monthly: 'fee',
  quarterly: 'season_fee',
  halfYear: 'half_year_fee',
  yearly: 'year_fee',
};

/** Whether those who copy the signal pay by the month, and not with a share of their profit. */
export const isSubscribed = ({ fee_type }: Terms): boolean => Number(fee_type) === 1;

export const termsOf = ({
  fee_type,
  profit_fee,
  fee,
  season_fee,
  half_year_fee,
  year_fee,
}: Terms): Terms => ({ fee_type, profit_fee, fee, season_fee, half_year_fee, year_fee });

/** What the member's choice costs, for comparison: alike however the server writes the amount. */
export function priceOf(
  terms: Terms,
  { subscription = 'monthly' }: Pick<CopyForm, 'subscription'>,
): string {
  const [unit, price] = isSubscribed(terms)
    ? ['USD', terms[PRICES[subscription]]]
    : ['%', terms.profit_fee];
  return `${readAmount(price)?.toFixed() ?? ''} ${unit}`;
}
