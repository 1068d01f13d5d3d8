import type { IconName } from '@/components/theme/Icon';
import type { KycStepForm } from '@/core/api/identityApi';

/** How a step stands: to be submitted, under review, rejected or approved. "" is unknown. */
export type KycStatus = '0' | '1' | '-1' | '9' | (string & {});

const normalizeKycStatus = (status: unknown): KycStatus => String(status ?? '');

export const statusOf = (step: KycStepForm | undefined): KycStatus =>
  normalizeKycStatus(step?.mydetail?.kyc_status);

/** The member is still to fill it in. */
export const isFirstSubmitKycStatus = (status: KycStatus): boolean =>
  status === '0' || status === '-1';

/** The member has done their part, at least once. */
export const isTabFinished = (status: KycStatus): boolean => ['1', '9', '-1'].includes(status);

/** Nothing can be changed any more. */
export const isLocked = (status: KycStatus): boolean => status === '1' || status === '9';

/** How a status shows. The texts are keys of the catalogue "kyc". */
interface StatusLook {
  glyph: IconName;
  className: string;
  title: 'statusTitle1' | 'statusTitle2' | 'statusTitle3' | 'statusTitle4';
  /** Said of the agreements in such a step. */
  agreement: `archive.${'pendingSign' | 'pendingReview' | 'reviewRejected' | 'signAgree'}`;
}

type StatusLooks = Readonly<
  Record<'0' | '1' | '-1' | '9', StatusLook> & Partial<Record<string, StatusLook>>
>;

export const KYC_STATUS_LOOKS: StatusLooks = {
  '0': {
    glyph: 'kyc_none',
    className: 'text-text-900',
    title: 'statusTitle1',
    agreement: 'archive.pendingSign',
  },
  '1': {
    glyph: 'kyc_pending',
    className: 'text-info-500',
    title: 'statusTitle2',
    agreement: 'archive.pendingReview',
  },
  '-1': {
    glyph: 'kyc_fail',
    className: 'text-error-500 dark:text-error-600',
    title: 'statusTitle3',
    agreement: 'archive.reviewRejected',
  },
  '9': {
    glyph: 'kyc_success',
    className: 'text-success-500',
    title: 'statusTitle4',
    agreement: 'archive.signAgree',
  },
};
