import type { PammApplicationBase } from '@/core/api/pammHoldingsApi';

/** First and further investments. All else gives money back. */
export const isInvestment = ({ apply_type }: PammApplicationBase): boolean =>
  [1, 5].includes(Number(apply_type));

/** What the product gets, or gives back, in its own currency. */
export const productMoneyOf = (application: PammApplicationBase) =>
  isInvestment(application)
    ? { amount: application.to_money, currency: application.to_money_currency }
    : { amount: application.from_money, currency: application.from_money_currency };
