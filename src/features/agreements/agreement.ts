import type { Agreement } from '@/core/api/agreementApi';
import { formatDateTimer } from '@/core/format/date';
import type { SafetyTipInfo } from '@/core/trading/types';

/** The number that the viewer takes for a document to sign. */
export const AWAITING = 1;
export const SIGNED = 2;
const FOR_VERIFIED = 2;

const UNKNOWN = '--';

export type AgreementState = 'awaiting' | 'signed' | 'other';

export function getState({ status }: Agreement): AgreementState {
  if (Number(status) === AWAITING) return 'awaiting';
  return Number(status) === SIGNED ? 'signed' : 'other';
}

/** Whether the member has to prove who they are before they sign. Any status counts, also 0 as a text. */
export const needsIdentity = (agreement: Agreement, tip: SafetyTipInfo | null): boolean =>
  getState(agreement) === 'awaiting' && Number(agreement.type) === FOR_VERIFIED && !tip?.kyc_status;

/** What the viewer is given: the document to sign, or the signed one. */
export function viewerParams(agreement: Agreement) {
  const { id, uuid, status, type_text, doc_url = '', url = '' } = agreement;
  const isAwaiting = getState(agreement) === 'awaiting';
  return { id, uuid, type_text, status: Number(status), url: isAwaiting ? doc_url : url };
}

export function describeDevice({ security_activity_uuid: device }: Agreement): string {
  const { os, browser, browser_version } = device ?? {};
  const program = [browser, browser_version].filter(Boolean).join(' ');
  return [os, program].filter(Boolean).join('·') || UNKNOWN;
}

export function describeAddress({ security_activity_uuid: device }: Agreement): string {
  const { ip = '', country, city } = device ?? {};
  const place = [country, city].filter(Boolean).join(' ');
  return ip + (place && `(${place})`) || UNKNOWN;
}

export const formatAgreementTime = ({ complete_time, created_at }: Agreement): string =>
  formatDateTimer(Number(complete_time) > 0 ? complete_time : created_at);
