import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';
import { SecurityVerification } from '@/components/security/SecurityVerification';
import { getMyDeviceList } from '@/core/api/securityApi';

import { DeviceCard } from './DeviceCard';
import { DeviceDialog } from './DeviceDialog';
import { RecordList } from './RecordList';
import { useDeviceChanges } from './useDeviceChanges';
import { useRecords } from './useRecords';

/** The devices that have signed in to the member's account. */
export default function MyListScreen() {
  const { t } = useTranslation('securityCenter');
  const list = useRecords(getMyDeviceList);
  const { running, ask, question, verification } = useDeviceChanges(list.reload);
  return (
    <Page
      title={t('deviceManage.title')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <RecordList
        list={list}
        renderItem={(device) => (
          <DeviceCard
            device={device}
            isResting={running !== undefined}
            running={running?.device === device ? running.action : undefined}
            onAction={(action) => ask({ action, device })}
          />
        )}
      />
      <DeviceDialog {...question} />
      <SecurityVerification ref={verification} />
    </Page>
  );
}
