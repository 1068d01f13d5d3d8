import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function WorkOrderDetailScreen() {
  const { t } = useTranslation('workOrderCenter');
  return <Page title={t('detailTitle')} />;
}
