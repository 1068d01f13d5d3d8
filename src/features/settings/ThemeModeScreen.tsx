import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function ThemeModeScreen() {
  const { t } = useTranslation('settings');
  return <Page title={t('options.themeMode')} />;
}
