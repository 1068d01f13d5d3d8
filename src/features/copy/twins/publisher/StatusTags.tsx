import { useTranslation } from 'react-i18next';

import { StatusBadge, type StatusTone } from '@/components/widgets/StatusBadge';
import type { PublishedSignalRecord } from '@/core/api/followPublisherApi';

import { getReleaseStatus } from '../../pieces/vocabulary';

const TONES: Record<number, StatusTone> = { [-1]: 'muted', 0: 'info', 2: 'error', 9: 'success' };

/** How a published signal stands. */
export function ReleaseStatusTag({ status }: Pick<PublishedSignalRecord, 'status'>) {
  const code = Number(status) || 0;
  return <StatusBadge text={getReleaseStatus(code)?.label} tone={TONES[code] ?? 'success'} />;
}

/** Whether something goes on. */
export function RunningTag({ value }: { value: boolean }) {
  const { t } = useTranslation('followTrade', { keyPrefix: 'status' });
  return <StatusBadge text={t(value ? 'ongoing' : 'stopped')} tone={value ? 'info' : 'muted'} />;
}
