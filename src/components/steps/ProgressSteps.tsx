/*
 * Holds the active step of a wizard, draws a marker for each child and renders the content of the
 * active one alone. The buttons of that child move the step through the setter cloned into it,
 * while a new `activeStep` from the owner overrides whatever the buttons reached.
 */
import { Children, cloneElement, useState, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';

import { cn } from '@/components/ui/cn';

import type { ProgressStepProps } from './ProgressStep';
import { StepIcon, type StepIconLook } from './StepIcon';

interface ProgressStepsProps extends StepIconLook {
  /** `ProgressStep` elements. */
  children?: ReactNode;
  /** Counted from 0. */
  activeStep?: number;
  isComplete?: boolean;
  topOffset?: number;
  marginBottom?: number;
}

/** A wizard: a row of numbered markers and the content of the active step. */
export function ProgressSteps({
  children,
  activeStep: givenStep = 0,
  isComplete = false,
  topOffset = 60,
  marginBottom = 30,
  ...look
}: ProgressStepsProps) {
  // `toArray` drops null and false children, so a step left out by a condition is neither numbered
  // nor counted, and it gives each one left a key.
  const steps = Children.toArray(children) as ReactElement<ProgressStepProps>[];
  // `followed` is the owner's value last taken over. If the owner gives 0 and Next leads to 1,
  // another render with 0 leaves 1 alone; only a different value moves the wizard.
  const [{ activeStep, followed }, setStep] = useState({
    activeStep: givenStep,
    followed: givenStep,
  });
  if (followed !== givenStep) setStep({ activeStep: givenStep, followed: givenStep });

  // Undefined when the index is outside the steps; then only the markers show.
  const active = steps[activeStep];
  // Without content or buttons the wizard is the header of a page, and no higher than its markers.
  const hasContent = active && (active.props.children || !active.props.removeBtnRow);

  return (
    <View className={cn(hasContent && 'flex-1')}>
      <View className="flex-row" style={{ marginTop: topOffset, marginBottom }}>
        {steps.map((step, index) => (
          <StepIcon
            key={step.key}
            {...look}
            stepNum={index + 1}
            label={step.props.label}
            isFirstStep={index === 0}
            isLastStep={index === steps.length - 1}
            isCompletedStep={isComplete || index < activeStep}
            isActiveStep={!isComplete && index === activeStep}
          />
        ))}
      </View>
      {hasContent &&
        cloneElement(active, {
          activeStep,
          stepCount: steps.length,
          // Keeps the step within the range: of three steps, 3 becomes 2 and -1 becomes 0.
          // `followed` stays as it is, or the next render would undo the move.
          setActiveStep: (step) =>
            setStep({ activeStep: Math.min(Math.max(step, 0), steps.length - 1), followed }),
        })}
    </View>
  );
}
