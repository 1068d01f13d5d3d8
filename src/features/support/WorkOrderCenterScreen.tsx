import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function WorkOrderCenterScreen() {
  const { t } = useTranslation('workOrderCenter');
  return <Page title={t('centerTitle')} />;
}
