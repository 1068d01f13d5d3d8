import { ask, formed } from '../http/ask';
import { post, type RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';

import type { Id } from './shapes';

/** One field of a step, as the server describes it. */
export interface KycField {
  title: string;
  /** Names the value in what is saved. It may hold a dot. */
  field: string;
  type: string;
  /** "1" wants a value. */
  required?: Id;
  /** The choices, or the document of an agreement. */
  extra?: { value: string }[] | Record<number, { value: string } | undefined> | string | null;
  readonly?: Id;
}

export interface KycSection {
  type_name?: string;
  /** "legal_person" marks the fields that each shareholder has too. */
  type_desc?: string;
  child: KycField[];
}

/** What the member has handed in for a step, and what became of it. */
export interface KycRecord {
  kyc_id?: Id;
  id?: Id;
  /** 0 to be submitted, 1 under review, -1 rejected, 9 approved. */
  kyc_status?: Id | null;
  /** The saved values by field. */
  kyc_content?: unknown;
  /** Why it was rejected. */
  kyc_replay?: string;
  /** Unix seconds. */
  kyc_create_time?: Numeric;
  need_kyc?: unknown;
  is_can_again_verification?: unknown;
}

/** One step in which a member proves who they are. */
export interface KycStepForm {
  id: Id;
  title?: string;
  /** 2 and 5 are verified on an outside page, 4 are agreements, any other is a plain form. */
  form_type?: Id;
  need_kyc?: unknown;
  is_can_again_verification?: unknown;
  detail?: KycSection[];
  mydetail?: KycRecord | null;
}

/** Names a page on which the member goes on; the first field that is there counts. */
export interface KycPage {
  h5?: unknown;
  kycUrl?: unknown;
  url?: unknown;
  link?: unknown;
}

/** One step on its way to the server, with its values by field. */
export interface KycSubmission {
  id: Id;
  stash: 0;
  shareholder?: Record<string, unknown>[];
  [field: string]: unknown;
}

/** Null when the server names no steps: those that are known still hold. Only a list can be empty. */
export async function serverKycInfo(params: object = {}) {
  const reply = post('/api/kyc/myinfo', params);
  const steps = await formed<KycStepForm[]>(
    [{ title: '', detail: [{ child: [{ title: '', field: '', type: '' }] }] }],
    reply,
  );
  const areNamed = steps.data.length > 0 || Array.isArray((await reply).data);
  return { ...steps, data: areNamed ? steps.data : null };
}

export const saveKycInfo = (submission: KycSubmission) =>
  ask<KycPage>({}, '/api/kyc/saveinfo', submission);

export const getKycLink = (params: { kyc_id: string; form_type: Id }, options?: RequestOptions) =>
  ask<KycPage>({}, '/api/kyc/kyc_link', params, options);

/** The member's stored signature. Having none yet is no fault that they should read of. */
export const getSignImage = () =>
  ask<{ image?: string }>({}, '/api/agreement/get_sign_image', {}, { isBackground: true });

export const getKycAuditType = (params: object) => post('/api/kyc/kyc_type', params);
export const setKycAuditType = (params: object) => post('/api/kyc/kyc_type_save', params);
export const setWithdrawReview = (params: object) => post('/api/kyc/cancelinfo', params);
