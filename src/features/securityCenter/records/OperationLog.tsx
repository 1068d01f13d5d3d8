import { useTranslation } from 'react-i18next';

import { getOperationLog } from '@/core/api/securityApi';

import { LogCard } from './LogCard';
import { RecordList } from './RecordList';
import { useRecords } from './useRecords';

/** What has been changed in the account. */
export function OperationLog() {
  const { t } = useTranslation('securityCenter');
  const list = useRecords(getOperationLog);
  return (
    <RecordList
      list={list}
      renderItem={(entry) => (
        <LogCard
          title={entry.type_text || '--'}
          status={entry.status}
          time={entry.updated_at}
          terminal={entry.terminal}
          entry={entry}
          deviceId={entry.device_id || '--'}
          facts={[{ title: t('logs.labels.operationDevice'), value: entry.os }]}
        />
      )}
    />
  );
}
