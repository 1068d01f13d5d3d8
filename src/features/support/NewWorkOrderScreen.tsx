import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function NewWorkOrderScreen() {
  const { t } = useTranslation('workOrderCenter');
  return <Page title={t('newTitle')} />;
}
