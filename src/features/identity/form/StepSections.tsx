import type { StepForm } from './useStepForm';

/** The cards in which the step in front is filled in. */
export function StepSections({ form }: { form: StepForm }) {
  return form.isAgreed ? null : null;
}
