import { checkApplyPamm, getPammAuditList, type PammReviewRecord } from '@/core/api/pammManagerApi';

const TYPES: Record<number, ApplyType> = {
  1: 'subscribe',
  5: 'additional',
  10: 'redemption',
  15: 'redemptionAll',
  20: 'passiveRedemption',
  25: 'passiveRedemptionPending',
};
type ApplyType =
  | 'subscribe'
  | 'additional'
  | 'redemption'
  | 'redemptionAll'
  | 'passiveRedemption'
  | 'passiveRedemptionPending';

/** What an investor asks for. */
export const applyTypeOf = ({ apply_type }: PammReviewRecord): ApplyType =>
  TYPES[Number(apply_type)] ?? 'subscribe';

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

/** The newest decisions come first, and the one that is looked for has only just been made. */
const RECENT = 1000;

export async function isDecided(
  { id }: PammReviewRecord,
  { verdict }: Pick<Decision, 'verdict'>,
): Promise<boolean> {
  const query = { page: 1, page_size: RECENT, check_status: CHECKS[verdict] };
  const { data } = await getPammAuditList(query);
  return data.list.some((application) => String(application.id) === String(id));
}
