import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function MinePublicizeScreen() {
  const { t } = useTranslation('minePublicize');
  return <Page title={t('bannerAds')} />;
}
