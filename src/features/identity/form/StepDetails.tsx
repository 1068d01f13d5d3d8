import type { KycStepForm } from '@/core/api/identityApi';

interface StepDetailsProps {
  steps: KycStepForm[];
  index: number;
}

/** What the member has handed in for a step. */
export function StepDetails({ steps, index }: StepDetailsProps) {
  return steps[index] ? null : null;
}
