import { ask } from '../http/ask';
import { post } from '../http/client';
import { sendingTime } from '../http/sendingTime';
import type { Numeric } from '../trading/types';

import type { Id, List, PageQuery } from './shapes';

/** A contract between the member and the broker. */
export interface Agreement {
  id?: Id;
  agreement_id?: Id;
  /** Its public name: shown to the member, and sent when they sign. */
  uuid: Id;
  /** "2" is signed by verified members alone. */
  type?: Id;
  type_text?: string;
  /** 1 waits for the signature, 2 is signed. */
  status: Id;
  status_word?: string;
  /** The device on which it was signed. */
  security_activity_uuid?: Partial<
    Record<'os' | 'browser' | 'browser_version' | 'ip' | 'country' | 'city', string>
  > | null;
  /** Unix seconds; 0 until it is signed. */
  complete_time?: Numeric;
  created_at?: Numeric;
  /** The document to sign, and the signed one. */
  doc_url?: string;
  url?: string;
}

interface AgreementStatus {
  /** What the list is asked for. */
  value: string;
  label: string;
}

export const getAgreementStatuses = () =>
  ask<{ status_enum: AgreementStatus[] }>(
    { status_enum: [{ value: '', label: '' }] },
    '/api/agreement/list_type',
    {},
  );

/** An empty status asks for all. */
export const getAgreements = (query: PageQuery & { status: string }) =>
  ask<List<Agreement>>({ list: [] }, '/api/agreement/list_agreement', query);

/** `signBase64` is the picture of the signature, as a data address. */
export const signAgreement = (signature: { uuid: Id; signBase64: string }) =>
  post('/api/v2/agreement/agree_ib_agreement', signature, {
    showToast: false,
    timeout: 15_000 + sendingTime(signature.signBase64.length),
  });
