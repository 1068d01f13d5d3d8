import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function VideoDetailsScreen() {
  const { t } = useTranslation('platformActivity');
  return <Page title={t('videoDetails.title')} />;
}
