import type { SafetyTipInfo } from '@/core/trading/types';

/** What was not told is no zero. */
const isZero = (value: unknown): boolean => (value ?? '') !== '' && Number(value) === 0;

/** The first live account comes with the first deposit. */
export const isFirstDepositDue = (tip: SafetyTipInfo | null | undefined): boolean =>
  isZero(tip?.first_pay_time) && isZero(tip?.has_real_mt_account);
