import type { KycStepForm } from '@/core/api/identityApi';
import type { Id } from '@/core/api/shapes';
import { isRecord } from '@/core/records';
import type { Numeric } from '@/core/trading/types';
import type { UserInfo } from '@/core/types';

import {
  isFirstSubmitKycStatus,
  isLocked,
  isTabFinished,
  statusOf,
  type KycStatus,
} from './kycStatus';
import { FORM_TYPES, savedContent } from './stepFields';

/** One step as the screen shows it. */
export interface KycTab {
  id: KycStepForm['id'];
  /** The step's name. */
  name: string;
  /** The name behind the step's number. */
  title: string;
  formType: string;
  /** The same as the server gave it. */
  form_type: Id;
  /** The member is verified on an outside page. */
  isOutside: boolean;
  /** What an outside verification is asked for with; "" without any. */
  kycId: string;
  kycStatus: KycStatus;
  /** Why it was rejected. */
  kyc_replay: string;
  /** Unix seconds. */
  kyc_create_time?: Numeric;
  isCanAgainVerification: boolean;
}

const isTruthyNeedKyc = (value: unknown): boolean =>
  ['true', 'yes', '1'].includes(String(value).trim().toLowerCase());

const isKycLinkFormType = (formType: string): boolean =>
  formType === FORM_TYPES.identity || formType === FORM_TYPES.address;

export function toKycTab(step: KycStepForm, index: number): KycTab {
  const { id, mydetail } = step;
  const name = (step.title ?? '').trim();
  const form_type = step.form_type ?? '';
  const formType = String(form_type);
  const ids = [mydetail?.kyc_id, id, mydetail?.id].map((one) => String(one ?? '').trim());
  const needKyc = step.need_kyc ?? mydetail?.need_kyc;
  const isAgain = step.is_can_again_verification ?? mydetail?.is_can_again_verification;
  return {
    id,
    name,
    title: `${index + 1}. ${name}`.trim(),
    formType,
    form_type,
    isOutside: isTruthyNeedKyc(needKyc) && isKycLinkFormType(formType),
    kycId: ids.find(Boolean) ?? '',
    kycStatus: statusOf(step),
    kyc_replay: mydetail?.kyc_replay ?? '',
    kyc_create_time: mydetail?.kyc_create_time,
    isCanAgainVerification: Number(isAgain) === 1,
  };
}

/** A rejected outside verification can be repeated there, or replaced by documents for a clerk. */
export type AuthMethod = 'third' | 'manual';

/** What a step shows: the way to the outside page, its form, or what was handed in. */
export type KycTabView = 'panel' | 'form' | 'details' | 'none';

export function resolveKycTabView(
  { kycStatus, isOutside }: Pick<KycTab, 'kycStatus' | 'isOutside'>,
  method: AuthMethod,
): KycTabView {
  if (isLocked(kycStatus)) return 'details';
  if (!isFirstSubmitKycStatus(kycStatus)) return 'none';
  return isOutside && (kycStatus === '0' || method === 'third') ? 'panel' : 'form';
}

/** Who reviews the member: "1" is the outside service. The form's own value comes first. */
export function resolveConfiguredAuditType(
  formValue: string,
  steps: readonly KycStepForm[],
  member: Pick<UserInfo, 'kyc_type'> | null | undefined,
): string {
  const saved = steps.map((step) => String(savedContent(step).kyc_type ?? ''));
  const own = String(member?.kyc_type ?? '');
  return formValue || saved.find(Boolean) || (own === '0' ? '' : own);
}

/** The outside service reviews this step, and tells its result a little later. */
export const isSumsubAutoAuditTab = ({ isOutside }: KycTab, auditType: string): boolean =>
  isOutside && auditType === '1';

/** The first step that has never been submitted; -1 when there is none. */
const firstUnfinished = (tabs: readonly KycTab[]): number =>
  tabs.findIndex(({ kycStatus }) => !isTabFinished(kycStatus));

/** The step after a rejected one waits until that is submitted again. */
export const isForwardBlocked = (tabs: readonly KycTab[], from: number): boolean =>
  tabs[from]?.kycStatus === '-1' && tabs[from + 1]?.kycStatus === '0';

/** The step that the member has to complete before they may open another one. */
export function blocksChange(
  tabs: readonly KycTab[],
  from: number,
  to: number,
): KycTab | undefined {
  if (to > from && isForwardBlocked(tabs, from)) return tabs[from];
  const isUnderWay = tabs.some(({ kycStatus }) => kycStatus === '0' || kycStatus === '1');
  return isUnderWay ? blocksSubmission(tabs, to) : undefined;
}

/** The step that the member has to complete before they may submit another one. */
export function blocksSubmission(tabs: readonly KycTab[], index: number): KycTab | undefined {
  const open = firstUnfinished(tabs);
  return open >= 0 && index > open ? tabs[open] : undefined;
}

/** The step that is in front, and whether the member chose it. */
export interface Place {
  index: number;
  isChosen: boolean;
}

export const FIRST_PLACE: Place = { index: 0, isChosen: false };

/** Moves on from a step with which the member is done, unless they chose to look at it. */
export function moveOn(place: Place, steps: readonly KycStepForm[]): Place {
  if (place.index > 0 && !steps[place.index]) return moveOn(FIRST_PLACE, steps);
  if (place.isChosen || !isLocked(statusOf(steps[place.index]))) return place;
  const next = steps.findIndex(
    (step, index) => index > place.index && isFirstSubmitKycStatus(statusOf(step)),
  );
  return next < 0 ? place : { ...place, index: next };
}

/** The address of the page on which a reply wants the member to go on. */
export function extractKycH5Url(data: unknown): string {
  if (!isRecord(data)) return '';
  const address = data.h5 ?? data.kycUrl ?? data.url ?? data.link;
  return typeof address === 'string' ? address.trim() : '';
}
