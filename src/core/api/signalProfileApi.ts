import { ask } from '../http/ask';
import { post } from '../http/client';

import type { Id, List } from './shapes';

// The public profile of whatever can be copied, and its review

/** The review of a profile that was submitted or changed. */
export interface InformationAudit {
  /** 1 under review, 3 rejected. */
  audit_status?: Id;
  /** 1 a first publication, 2 a change of what is live. */
  submit_scenario?: Id;
  refuse_reason?: string;
  /** Without a scenario one of these tells. */
  review_type?: string;
  audit_type?: string;
  type?: string;
}

/** Whose profile it is. */
export const SIGNAL_EDIT_TYPE = {
  PAMM: 5,
  SMART_COPY: 6,
  STANDARD_COPY: 7,
  CROSS_PLATFORM_COPY: 8,
} as const;

export type SignalEditType = (typeof SIGNAL_EDIT_TYPE)[keyof typeof SIGNAL_EDIT_TYPE];

/** Withdraws a change under review or rejected; the profile stays as it was. The caller tells of what goes wrong. */
export const cancelSignalEdit = (params: { signal_id: Id; signal_type: SignalEditType }) =>
  post('/api/information_audit/cancel_signal_edit', params, { showToast: false });

export interface ProfilePicture {
  id: Id;
  url: string;
}

/** The pictures that a signal can have; more than a hundred are nothing to choose from. */
export const getSignalPictures = () =>
  ask<List<ProfilePicture>>({ list: [] }, '/api/follow1/pic_list', { page: 1, page_size: 100 });
