import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function CustomerServiceScreen() {
  const { t } = useTranslation('customerService');
  return <Page title={t('title')} />;
}
