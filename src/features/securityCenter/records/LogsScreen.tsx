import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { LoginLogs } from './LoginLogs';
import { OperationLog } from './OperationLog';

/** The member's account log. */
export default function LogsTabView() {
  const { t } = useTranslation('securityCenter');
  const [tab, setTab] = useState(0);
  return (
    <Page title={t('logs.title')} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <ScrollableTabBar
        tabs={[
          { key: 'LoginLogs', title: t('logs.loginLogs'), component: <LoginLogs /> },
          { key: 'OperationLog', title: t('logs.operationLogs'), component: <OperationLog /> },
        ]}
        activeTab={tab}
        onTabChange={setTab}
        isShowDivider={false}
        className="flex-1"
      />
    </Page>
  );
}
