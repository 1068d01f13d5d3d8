import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { AuthPage } from './AuthPage';
import { Heading } from './Heading';
import { IdentityRow } from './IdentityRow';
import { RegistrationFields } from './RegistrationFields';
import { useRegistration } from './useRegistration';

/** Makes somebody a member whom another service vouches for. */
export default function ThirdPartyRegisterScreen() {
  const { t } = useTranslation('thirdParty');
  const { params: identity } = useAppRoute('thirdPartyRegister');
  const registration = useRegistration(identity);
  return (
    <AuthPage title={t('titleCreate')}>
      <Heading>{t('createAccount')}</Heading>
      <Text className="mb-4 text-sm text-text-500">{t('pleaseCompleteAccount')}</Text>
      <IdentityRow {...identity} />
      <RegistrationFields registration={registration} />
    </AuthPage>
  );
}
