import { getLoginLog } from '@/core/api/securityApi';
import { deviceName } from '@/shared/security/deviceName';

import { LogCard } from './LogCard';
import { RecordList } from './RecordList';
import { useRecords } from './useRecords';

/** When and where somebody has signed in to the account, or tried to. */
export function LoginLogs() {
  const list = useRecords(getLoginLog);
  return (
    <RecordList
      list={list}
      renderItem={(entry) => (
        <LogCard
          title={deviceName(entry)}
          status={entry.login_status}
          time={entry.create_time}
          terminal={entry.type}
          entry={entry}
          deviceId={entry.device_id || '-'}
        />
      )}
    />
  );
}
