import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

import { Announcement } from './Announcement';

/** The announcements alone. */
export default function Notice() {
  const { t } = useTranslation('common');
  return (
    <Page title={t('noticeTitle')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <Announcement />
    </Page>
  );
}
