import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function ClientInfoScreen() {
  const { t } = useTranslation('myClient');
  return <Page title={t('clientDetailsTitle')} />;
}
