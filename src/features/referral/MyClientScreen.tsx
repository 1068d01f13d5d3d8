import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function MyClientScreen() {
  const { t } = useTranslation('myClient');
  return <Page title={t('myClientsTitle')} />;
}
