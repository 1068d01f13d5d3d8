import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function RakeBackScreen() {
  const { t } = useTranslation('rakeBack');
  return <Page title={t('title')} />;
}
