import { useTranslation } from 'react-i18next';

import type { DownloadCenterTask } from '@/core/api/ibApi';
import { Toast } from '@/core/toast';
import { useDelivery } from '@/shared/files/useDelivery';

import { deliverFiles } from './deliverFiles';
import { getDownloadCenterDownloadableSelectedItems } from './downloadTasks';

/** Hands those of the selected files that are ready to the member, one selection after another. */
export function useFileDownload(tasks: readonly DownloadCenterTask[], selected: readonly string[]) {
  const { t } = useTranslation('ibMine', { keyPrefix: 'downloadCenterPage.toast' });
  const { isDelivering, deliver } = useDelivery();
  const files = getDownloadCenterDownloadableSelectedItems(tasks, selected);

  async function download(): Promise<void> {
    if (files.length === 0) return Toast.error(t('selectDownloadable'));
    await deliver((delivery) =>
      deliverFiles(files, delivery).catch(() => Toast.error(t('openDownloadFailed'))),
    );
  }

  return { canDownload: files.length > 0, isDownloading: isDelivering, download };
}
