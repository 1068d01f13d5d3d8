import { useTranslation } from 'react-i18next';

import { useIsHere } from '@/components/hooks/useIsHere';
import type { DownloadCenterTask } from '@/core/api/ibApi';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { Toast } from '@/core/toast';

import { deliverFiles } from './deliverFiles';
import { getDownloadCenterDownloadableSelectedItems } from './downloadTasks';

/** Hands those of the selected files that are ready to the member, one selection after another. */
export function useFileDownload(tasks: readonly DownloadCenterTask[], selected: readonly string[]) {
  const { t } = useTranslation('ibMine', { keyPrefix: 'downloadCenterPage.toast' });
  const isHere = useIsHere();
  const [current, setCurrent, currentNow] = useSyncedState<symbol | undefined>(undefined);
  const files = getDownloadCenterDownloadableSelectedItems(tasks, selected);

  async function download(): Promise<void> {
    if (currentNow.current) return;
    if (files.length === 0) return Toast.error(t('selectDownloadable'));
    const own = Symbol();
    // The next one may have begun while the share sheet of this one was open.
    const end = () => setCurrent((running) => (running === own ? undefined : running));
    setCurrent(own);
    try {
      // A share sheet shall not come over another screen.
      await deliverFiles(files, { isWanted: () => isHere.current, onShare: end });
    } catch {
      Toast.error(t('openDownloadFailed'));
    } finally {
      end();
    }
  }

  return { canDownload: files.length > 0, isDownloading: current !== undefined, download };
}
