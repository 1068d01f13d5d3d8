import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function AccessKeyScreen() {
  const { t } = useTranslation('securityCenter');
  return <Page title={t('accesskey.title')} />;
}
