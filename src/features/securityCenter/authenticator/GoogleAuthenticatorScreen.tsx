import { useTranslation } from 'react-i18next';

import { FormPage } from '@/components/page/FormPage';
import { SecurityVerification } from '@/components/security/SecurityVerification';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import { AuthenticatorApps } from './AuthenticatorApps';
import { BindingSteps } from './BindingSteps';
import { useNewSecret } from './useNewSecret';

/** Has the member get an authenticator app and prove who they are, before they see its secret. */
export default function GoogleAuthenticatorScreen() {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'authenticator' });
  const { verification, isBusy, proceed } = useNewSecret();
  return (
    <FormPage
      title={t('navTitle')}
      footer={<DebounceButton text={t('continue')} loading={isBusy} onPress={proceed} />}
    >
      <BindingSteps activeStep={0} />
      <AuthenticatorApps />
      <SecurityVerification ref={verification} />
    </FormPage>
  );
}
