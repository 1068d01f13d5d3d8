import { useTranslation } from 'react-i18next';

import { retryDownloadCenterTask, type DownloadCenterTask } from '@/core/api/ibApi';
import type { Id } from '@/core/api/shapes';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { failureMessage, isLoginExpired } from '@/core/http/envelope';
import { Toast } from '@/core/toast';

/** Has the server produce failed exports again, each on its own. */
export function useTaskRetry(onQueued: () => void) {
  const { t } = useTranslation('ibMine', { keyPrefix: 'downloadCenterPage.toast' });
  const [running, setRunning, runningNow] = useSyncedState<readonly Id[]>([]);

  async function retry({ task_id }: DownloadCenterTask): Promise<void> {
    if (!task_id) return Toast.error(t('taskIdMissing'));
    if (runningNow.current.includes(task_id)) return;
    setRunning((ids) => [...ids, task_id]);
    try {
      await retryDownloadCenterTask({ task_id });
      Toast.success(t('retryQueued'));
      onQueued();
    } catch (failure) {
      if (!isLoginExpired(failure)) Toast.error(failureMessage(failure) ?? t('retryFailed'));
    } finally {
      setRunning((ids) => ids.filter((id) => id !== task_id));
    }
  }

  return { retry, isRetrying: ({ task_id }: DownloadCenterTask) => running.includes(task_id) };
}
