import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function ArchiveScreen() {
  const { t } = useTranslation('kyc');
  return <Page title={t('archive.profile')} />;
}
