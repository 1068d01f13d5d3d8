import dayjs from 'dayjs';

import type { SafetyTipInfo } from '@/core/trading/types';

export type DashboardCardId =
  'login' | 'has_real_mt_account' | 'kyc_expired_time' | 'kyc_status' | 'has_ib_apply';

/** Any status counts as begun, also 0 as a text. */
export const hasBegunKyc = ({ kyc_status }: SafetyTipInfo): boolean => Boolean(kyc_status);

/** The steps that are still open on the way to a verified, funded account. */
export function openSteps(isLoggedIn: boolean, member: SafetyTipInfo): DashboardCardId[] {
  if (!isLoggedIn) return ['login'];
  const expiry = Number(member.kyc_expired_time) || 0;
  const isOpen = {
    has_real_mt_account: !member.has_real_mt_account,
    kyc_expired_time: expiry > dayjs().unix(),
    kyc_status: expiry <= 0 && !hasBegunKyc(member),
    has_ib_apply: Boolean(member.has_ib_apply),
  };
  return (Object.keys(isOpen) as (keyof typeof isOpen)[]).filter((id) => isOpen[id]);
}

/** The day by which the identity has to be verified, and the whole days until then. */
export const kycDeadline = ({ kyc_expired_time = 0 }: SafetyTipInfo) => ({
  date: dayjs.unix(Number(kyc_expired_time)).format('MM-DD'),
  days: Math.max(dayjs.unix(Number(kyc_expired_time)).diff(dayjs(), 'day'), 0),
});

export function kycSteps({ step_total, step_now }: SafetyTipInfo) {
  const total = Number(step_total) || 0;
  const done = Number(step_now) || 0;
  const steps = Math.max(total - done, 0);
  return { total, done, steps, minutes: 2 * steps };
}
