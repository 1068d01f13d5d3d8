import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import type { InfoListRow } from '@/components/lists/InfoList';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { formatDateTimer } from '@/core/format/date';
import type { Numeric } from '@/core/trading/types';

import { RecordCard } from './RecordCard';
import { regionOf } from './recordTexts';

interface LogCardProps {
  title: string;
  status: string;
  time: Numeric;
  terminal: string | undefined;
  entry: { ip?: string; country?: string; city?: string; remarks?: string };
  deviceId: string;
  /** Stand before the facts that both logs have. */
  facts?: readonly InfoListRow[];
}

/** An entry of a log: what was done, whether it succeeded, and from where. */
export function LogCard({
  title,
  status,
  time,
  terminal,
  entry,
  deviceId,
  facts = [],
}: LogCardProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'logs' });
  return (
    <RecordCard
      title={title}
      status={
        <>
          {status === '1' ? (
            <StatusBadge tone="success" text={t('status.success')} />
          ) : (
            <StatusBadge tone="error" text={t('status.failed')} />
          )}
          <Text className="text-xs text-text-700">{formatDateTimer(time)}</Text>
          <Text className="ms-auto text-xs text-text-700">{terminal}</Text>
        </>
      }
      facts={[
        ...facts,
        { title: t('labels.ip'), value: entry.ip },
        { title: t('labels.region'), value: regionOf(entry) },
        { title: t('labels.deviceId'), value: deviceId },
        {
          title: t('labels.remarks'),
          value: entry.remarks || '--',
          valueClassName: 'max-w-[50%] text-xs text-text-900',
        },
      ]}
    />
  );
}
