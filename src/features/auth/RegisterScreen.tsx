import { useTranslation } from 'react-i18next';

import { ProvenEmail } from '@/components/forms/ProvenEmail';
import { navigationRef } from '@/core/navigation/navigationRef';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { isEmailAddress } from '@/shared/security/emailAddress';

import { AuthPage } from './AuthPage';
import { sendRegistrationCode } from './register';
import { RegistrationFields } from './RegistrationFields';
import { useRegistration } from './useRegistration';

export default function RegisterScreen() {
  const { t } = useTranslation('register');
  const { goBack, navigate } = useAppNavigation();
  const registration = useRegistration();
  return (
    <AuthPage
      title={t('title')}
      onBackPress={() => (navigationRef.canGoBack() ? goBack() : navigate('login'))}
    >
      <RegistrationFields registration={registration}>
        <ProvenEmail
          form={registration.form}
          texts={{
            email: t('email'),
            emailPlaceholder: t('emailPlaceholder'),
            code: t('emailCode'),
            codePlaceholder: t('codePlaceholder'),
          }}
          checkEmail={(email) => (isEmailAddress(email) ? undefined : t('errorEmailInvalid'))}
          sendCode={sendRegistrationCode}
        />
      </RegistrationFields>
    </AuthPage>
  );
}
