import { findRow } from '@/core/api/findRow';
import { getMyPammRecord, type PammApplication } from '@/core/api/pammHoldingsApi';

import { isInvestment } from '../productMoney';

export const APPLY_TYPES = {
  1: 'subscription',
  5: 'additional',
  10: 'redemption',
  15: 'fullRedemption',
  20: 'liquidation',
} as const;
const FULL_REDEMPTION = 15;

export const CHECK_STATUSES = { 1: 'pendingReview', 10: 'success', 20: 'rejected' } as const;
const REJECTED = 20;

const isPending = ({ check_status }: PammApplication): boolean => Number(check_status) === 1;

export const typeOf = ({ apply_type }: PammApplication) =>
  APPLY_TYPES[Number(apply_type) as keyof typeof APPLY_TYPES] as
    (typeof APPLY_TYPES)[keyof typeof APPLY_TYPES] | undefined;

export const statusOf = ({ check_status }: PammApplication) =>
  CHECK_STATUSES[Number(check_status) as keyof typeof CHECK_STATUSES] as
    (typeof CHECK_STATUSES)[keyof typeof CHECK_STATUSES] | undefined;

/** What a full redemption brings is known once it is settled. */
export const isUnsettled = (application: PammApplication): boolean =>
  isPending(application) && Number(application.apply_type) === FULL_REDEMPTION;

export const canCancel = (application: PammApplication): boolean =>
  isPending(application) && isInvestment(application);

export async function isCancelled({ apply_id }: PammApplication): Promise<boolean> {
  const found = await findRow(
    (page) => getMyPammRecord({ ...page, status: REJECTED }),
    (application) => application.apply_id,
    (application) => String(application.apply_id) === String(apply_id),
  );
  return found !== undefined;
}
