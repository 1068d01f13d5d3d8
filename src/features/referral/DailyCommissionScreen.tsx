import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function DailyCommissionScreen() {
  const { t } = useTranslation('dailyCommission');
  return <Page title={t('dailyCommissionTitle')} />;
}
