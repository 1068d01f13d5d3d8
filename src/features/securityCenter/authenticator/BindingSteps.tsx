import { useTranslation } from 'react-i18next';

import { ProgressStep } from '@/components/steps/ProgressStep';
import { ProgressSteps } from '@/components/steps/ProgressSteps';
import { useColors } from '@/components/theme/ColorMode';

/** How far the member has come on the way to an authenticator app. */
export function BindingSteps({ activeStep }: { activeStep: 0 | 1 }) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator.steps' });
  const { text500 } = useColors();
  return (
    <ProgressSteps
      activeStep={activeStep}
      topOffset={4}
      marginBottom={4}
      // The page says what comes next, so it has to be read.
      labelColor={text500}
    >
      <ProgressStep label={t('securityVerify')} removeBtnRow />
      <ProgressStep label={t('bindApp')} removeBtnRow />
    </ProgressSteps>
  );
}
