import type { StatusTone } from '@/components/widgets/StatusBadge';
import type { CopySubscriptionRecord } from '@/core/api/followCopiesApi';

type CopyState = 'inProgress' | 'paused' | 'cancelled';

const TONES: Record<CopyState, StatusTone> = {
  inProgress: 'info',
  paused: 'error',
  cancelled: 'muted',
};

/** How a copy stands; nothing for a code that nobody knows. */
export function getStatus(
  status: CopySubscriptionRecord['copy_status'],
): { state: CopyState; tone: StatusTone } | undefined {
  const code = Number(status ?? NaN);
  const toState = (): CopyState | undefined => {
    if (code === 1) return 'inProgress';
    if (code === 0) return 'paused';
    return code === -1 || code >= 2 ? 'cancelled' : undefined;
  };
  const state = toState();
  return state && { state, tone: TONES[state] };
}
