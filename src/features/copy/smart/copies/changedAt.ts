import type { SmartCopySubscription } from '@/core/api/smartCopyCopiesApi';
import { timestampToFullDateTime } from '@/core/format/date';

const TIMES = { 1: 'created_at', 2: 'closed_at', 3: 'closed_done_at' } as const;

/** When a copy came to be as it is: running, stopping or stopped. Not every server has noted it. */
export function changedAt(copy: SmartCopySubscription): string | undefined {
  const status = Number(copy.status ?? copy.m_status);
  const time = copy[TIMES[status as keyof typeof TIMES] ?? TIMES[3]];
  return time ? timestampToFullDateTime(time) : undefined;
}
