import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function AgreementsDetailsScreen() {
  const { t } = useTranslation('contractAgreement');
  return <Page title={t('title')} />;
}
