import type { InformationAudit } from '@/core/api/signalProfileApi';
import { i18n } from '@/core/i18n';
import type { Numeric } from '@/core/trading/types';

/** What publishers put in front of others is reviewed: when it is listed, and when its profile changes. */

type AuditState = 'pending' | 'rejected' | 'updatePending' | 'updateRejected';

export interface PublishAudit {
  status: 'pending' | 'rejected';
  /** The listing itself, or what it says of itself. */
  source: 'signal' | 'information';
  /** It is about a change of what is live already. */
  isUpdate: boolean;
  labelKey: `informationAudit.labels.${AuditState}`;
  titleKey: `informationAudit.titles.${AuditState}`;
  messageKey: `informationAudit.messages.${AuditState}`;
  reason: string;
}

type Code = Numeric | null;

/** What publishers' lists say of a product; each product has some names of its own. */
export interface PublishedRecord {
  signal_search_status?: Code;
  signal_audit_status?: Code;
  status?: Code;
  m_status?: Code;
  signal_status?: Code;
  reject_content?: string | null;
  information_audit?: InformationAudit | null;
  strategy_name?: string;
  signal_name?: string;
  sign_name?: string;
  pamm_name?: string;
  name?: string;
  description?: string;
  desc?: string;
  signal_desc?: string;
  profile_photo?: string;
  apply_image?: string;
  signal_profile_photo?: string;
  logo?: string;
  is_overt?: Code;
  signal_type?: Code;
}

/** What is missing is no 0. */
const codeOf = (value: unknown): number => Number((value ?? '') === '' ? NaN : value);

type Codes = Record<PublishAudit['status'], readonly number[]>;

function createAudit(
  code: number,
  codes: Codes,
  details: Pick<PublishAudit, 'source' | 'isUpdate'> & { reason?: string | null },
): PublishAudit | undefined {
  const status = (['pending', 'rejected'] as const).find((one) => codes[one].includes(code));
  if (!status) return undefined;
  const change = ({ pending: 'updatePending', rejected: 'updateRejected' } as const)[status];
  const state: AuditState = details.isUpdate ? change : status;
  return {
    ...details,
    status,
    labelKey: `informationAudit.labels.${state}`,
    titleKey: `informationAudit.titles.${state}`,
    messageKey: `informationAudit.messages.${state}`,
    reason: details.reason ?? '',
  };
}

const listingOf = (record: PublishedRecord) =>
  ({ source: 'signal', isUpdate: false, reason: record.reject_content }) as const;

/** The review of the listing: of own-platform signals with "qel", else of PAMM products. */
export function getPublishSignalAudit(
  record: PublishedRecord,
  mode: 'qel' | 'default' = 'default',
): PublishAudit | undefined {
  const audit = codeOf(record.signal_audit_status);
  if (mode === 'qel') return createAudit(audit, { pending: [2], rejected: [3] }, listingOf(record));
  const search = codeOf(record.signal_search_status);
  const code = [100, -2].includes(search) ? search : audit;
  return createAudit(code, { pending: [0, 100], rejected: [2, -2] }, listingOf(record));
}

/** The same of signals that are copied between trading accounts. */
export const getPublishReleaseStatusAudit = (record: PublishedRecord): PublishAudit | undefined =>
  createAudit(codeOf(record.status), { pending: [0], rejected: [2] }, listingOf(record));

const NOT_YET_LIVE = [-2, 0, 3, 4, 20, 100];
const KINDS = new Map([
  ...['update', 'edit', 'modify', 'information'].map((kind) => [kind, true] as const),
  ...['create', 'publish', 'release'].map((kind) => [kind, false] as const),
]);

function isChange(record: PublishedRecord): boolean {
  const { submit_scenario, review_type, audit_type, type } = record.information_audit ?? {};
  const scenario = codeOf(submit_scenario);
  if (scenario === 1 || scenario === 2) return scenario === 2;
  const kind = String(review_type ?? audit_type ?? type ?? '').toLowerCase();
  const status = codeOf(record.status ?? record.m_status ?? record.signal_status);
  return KINDS.get(kind) ?? !NOT_YET_LIVE.includes(status);
}

/** The review of the profile. */
export const getPublishInformationAudit = (record: PublishedRecord): PublishAudit | undefined =>
  createAudit(
    codeOf(record.information_audit?.audit_status),
    { pending: [1], rejected: [3] },
    {
      source: 'information',
      isUpdate: isChange(record),
      reason: record.information_audit?.refuse_reason,
    },
  );

/** The reviews that a card announces. Until a product is live, its listing speaks for its profile too. */
export function getShownAudits(
  record: PublishedRecord,
  listing: PublishAudit | undefined,
  isLive: boolean,
): PublishAudit[] {
  const ofChange = codeOf(record.information_audit?.submit_scenario) === 2;
  const information = (ofChange ? isLive : !listing) && getPublishInformationAudit(record);
  return [listing, information || undefined].filter((audit) => audit !== undefined);
}

export const isPublishInformationUnderReview = (record: PublishedRecord): boolean =>
  codeOf(record.information_audit?.audit_status) === 1;

/** Whether publishers can change or end what has this status. */
export const shouldShowPublishDetailActions = (status: unknown): boolean =>
  [-1, 0, 2, 9].includes(codeOf(status));

/** The texts around a reason end it with a stop of their own. */
export const normalizePublishAuditRejectReason = (reason?: string | null): string =>
  (reason ?? '').trim().replace(/[!.。！]+$/, '');

/** Why a review rejected something; what is usual when it does not say. */
export function getPublishAuditRejectReason(audit: PublishAudit | undefined): string {
  if (audit?.status !== 'rejected') return '';
  return (
    normalizePublishAuditRejectReason(audit.reason) ||
    normalizePublishAuditRejectReason(i18n.t('followTrade:informationAudit.defaultRejectReason'))
  );
}

export const getPublishAuditDisplayName = (record: PublishedRecord): string =>
  record.strategy_name ||
  record.signal_name ||
  record.sign_name ||
  record.pamm_name ||
  record.name ||
  '-';

export const getPublishAuditDescription = (record: PublishedRecord): string =>
  record.description || record.desc || record.signal_desc || '-';

export const getPublishAuditPhoto = (record: PublishedRecord): string | undefined =>
  record.profile_photo ||
  record.apply_image ||
  record.signal_profile_photo ||
  record.logo ||
  undefined;

/** 1: everybody sees it; anything else: it is reached by links alone. */
export const getPublishAuditSignalType = (record: PublishedRecord): number =>
  Number(record.is_overt ?? record.signal_type ?? 1);
