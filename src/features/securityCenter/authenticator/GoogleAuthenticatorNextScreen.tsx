import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function GoogleAuthenticatorNextScreen() {
  const { t } = useTranslation('securityCenter');
  return <Page title={t('authenticator.navTitle')} />;
}
