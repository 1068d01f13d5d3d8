import { useState, type ReactNode } from 'react';

import { useStepBack } from '@/components/hooks/useStepBack';
import { FormPage } from '@/components/page/FormPage';
import { ProgressStep } from '@/components/steps/ProgressStep';
import { ProgressSteps } from '@/components/steps/ProgressSteps';
import { useColors } from '@/components/theme/ColorMode';
import { Card } from '@/components/widgets/Card';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { ChoiceField } from '@/shared/accounts/ChoiceField';

import { ReviewedFormPage } from '../ReviewedFormPage';
import type { ReviewedForm } from '../useReviewedForm';

import { useAccountStep, type AccountSources, type NewAccount } from './useAccountStep';

const QUESTIONS = ['server', 'type', 'leverage', 'currency'] as const;

interface PublishWizardProps {
  texts: Record<(typeof QUESTIONS)[number] | 'title' | 'next' | 'publish', string> & {
    steps: readonly [account: string, product: string];
  };
  sources: AccountSources;
  /** Hears of the account whenever the member goes on to the product. */
  onAccount: (account: NewAccount) => void;
  review: Pick<ReviewedForm, 'isBusy' | 'isSending' | 'limit' | 'endLimit' | 'dialog'> & {
    form: { submit: () => void };
  };
  /** Nothing leads back to the first step then. */
  isPublished: boolean;
  /** The fields of the product. */
  children: ReactNode;
}

/** Publishes a product in two steps: the account that it runs on, and what it offers. */
export function PublishWizard({
  texts,
  sources,
  onAccount,
  review,
  isPublished,
  children,
}: PublishWizardProps) {
  const { text500 } = useColors();
  const { choices, account } = useAccountStep(sources);
  const [activeStep, setStep] = useState(0);
  useStepBack(activeStep === 1 && !isPublished, () => setStep(0));

  const progress = (
    <ProgressSteps activeStep={activeStep} topOffset={16} marginBottom={4} labelColor={text500}>
      {texts.steps.map((label) => (
        <ProgressStep key={label} label={label} removeBtnRow />
      ))}
    </ProgressSteps>
  );
  if (activeStep === 1) {
    return (
      <ReviewedFormPage
        title={texts.title}
        banner={progress}
        submitText={texts.publish}
        onSubmit={review.form.submit}
        review={review}
      >
        {children}
      </ReviewedFormPage>
    );
  }
  return (
    <FormPage
      title={texts.title}
      banner={progress}
      footer={
        <DebounceButton
          text={texts.next}
          disabled={!account}
          onPress={() => {
            if (!account) return;
            onAccount(account);
            setStep(1);
          }}
        />
      }
    >
      <Card className="pb-0">
        {QUESTIONS.map((question) => (
          <ChoiceField
            key={question}
            label={texts[question]}
            title={texts[question]}
            choice={choices[question]}
          />
        ))}
      </Card>
    </FormPage>
  );
}
