import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function PersonalDataScreen() {
  const { t } = useTranslation('personalData');
  return <Page title={t('title')} />;
}
