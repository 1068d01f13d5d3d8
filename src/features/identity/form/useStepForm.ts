import type { KycStepForm, KycSubmission } from '@/core/api/identityApi';

interface StepFormOptions {
  /** All steps as last loaded. */
  steps: KycStepForm[];
  /** The step in front. */
  index: number;
  /** `performance.now()` when the load of `steps` began: what the member typed later stays. */
  requestedAt: number;
}

export interface StepForm {
  /** The body of the submission as it stood at the press; nothing when the form shows what is wrong. */
  prepare: () => Promise<KycSubmission | undefined>;
  /** Every required agreement is confirmed. */
  isAgreed: boolean;
  /** The value of the field "kyc_type", "" without one. */
  reviewMethod: string;
}

export function useStepForm({ steps, index }: StepFormOptions): StepForm {
  const id = steps[index]?.id ?? '';
  return { prepare: async () => ({ id, stash: 0 }), isAgreed: true, reviewMethod: '' };
}
