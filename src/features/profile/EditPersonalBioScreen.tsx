import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function EditPersonalBioScreen() {
  const { t } = useTranslation('personalData');
  return <Page title={t('bio')} />;
}
