import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function LiveDetailsScreen() {
  const { t } = useTranslation('platformActivity');
  return <Page title={t('liveDetails.title')} />;
}
