import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

export default function NoticeScreen() {
  const { t } = useTranslation('common');
  return <Page title={t('noticeTitle')} />;
}
