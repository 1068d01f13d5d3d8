import { useTranslation } from 'react-i18next';

import { ProgressStep } from '@/components/steps/ProgressStep';
import { ProgressSteps } from '@/components/steps/ProgressSteps';

/** How far the member has come on the way to an authenticator app. */
export function BindingSteps({ activeStep }: { activeStep: 0 | 1 }) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator.steps' });
  return (
    <ProgressSteps activeStep={activeStep} topOffset={4} marginBottom={4}>
      <ProgressStep label={t('securityVerify')} removeBtnRow />
      <ProgressStep label={t('bindApp')} removeBtnRow />
    </ProgressSteps>
  );
}
