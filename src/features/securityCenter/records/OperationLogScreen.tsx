import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';

import { OperationLog } from './OperationLog';

export default function OperationLogScreen() {
  const { t } = useTranslation('securityCenter');
  return (
    <Page
      title={t('logs.operationLogs')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <OperationLog />
    </Page>
  );
}
