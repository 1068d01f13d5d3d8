import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

import { LoginLogs } from './LoginLogs';

export default function LoginLogsScreen() {
  const { t } = useTranslation('securityCenter');
  return (
    <Page
      title={t('logs.loginLogs')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <LoginLogs />
    </Page>
  );
}
