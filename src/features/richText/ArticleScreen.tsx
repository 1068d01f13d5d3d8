import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function ArticleScreen() {
  const { t } = useTranslation('common');
  return <Page title={t('noticeTitle')} />;
}
