import { findRow } from '@/core/api/findRow';
import { checkApplyPamm, getPammAuditList, type PammReviewRecord } from '@/core/api/pammManagerApi';

const TYPES = {
  1: 'subscribe',
  5: 'additional',
  10: 'redemption',
  15: 'redemptionAll',
  20: 'passiveRedemption',
  25: 'passiveRedemptionPending',
} as const;

/** What an investor asks for. */
export const applyTypeOf = ({ apply_type }: PammReviewRecord) =>
  TYPES[Number(apply_type) as keyof typeof TYPES] ?? TYPES[1];

export const CHECKS = { waiting: 1, approved: 10, rejected: 20 } as const;

export const isWaiting = ({ check_status }: PammReviewRecord): boolean =>
  Number(check_status) === CHECKS.waiting;

export type Decision = { verdict: 'approved' } | { verdict: 'rejected'; reason: string };

export const decide = ({ id }: PammReviewRecord, decision: Decision) =>
  checkApplyPamm(
    decision.verdict === 'approved'
      ? { apply_id: id, check_status: CHECKS.approved }
      : { apply_id: id, check_status: CHECKS.rejected, check_remark: decision.reason },
  );

async function isAmong(check: keyof typeof CHECKS, { id }: PammReviewRecord): Promise<boolean> {
  const found = await findRow(
    (page) => getPammAuditList({ ...page, check_status: CHECKS[check] }),
    (application) => application.id,
    (application) => String(application.id) === String(id),
  );
  return found !== undefined;
}

/** As the server has it by now. */
export const isStillWaiting = (application: PammReviewRecord) => isAmong('waiting', application);

export const isDecided = (application: PammReviewRecord, { verdict }: Pick<Decision, 'verdict'>) =>
  isAmong(verdict, application);
