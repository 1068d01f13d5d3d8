import { Platform } from 'react-native';

import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { fetchDownloadCenterFileBytes } from '@/shared/files/bytes';
import {
  getBatchZipName,
  getDownloadCenterSafeFileName,
  getDownloadCenterUniqueFileUri,
  getUniqueFileName,
} from '@/shared/files/fileNames';
import { handOver, type Delivery } from '@/shared/files/handOver';
import { buildZip, type ZipEntry } from '@/shared/files/zip';

interface ReadyFile {
  file_name: string;
  download_url: string;
}

/** A browser keeps a single file as it is; a phone's share sheet takes archives alone. */
export const shouldPackDownloadCenterSelectionAsZip = (count: number, platform: string): boolean =>
  count > 1 || (count === 1 && platform !== 'web');

export const deliverFiles = (files: readonly ReadyFile[], delivery: Delivery): Promise<void> =>
  shouldPackDownloadCenterSelectionAsZip(files.length, Platform.OS)
    ? downloadFilesAsZip(files, delivery)
    : triggerSingleDownload(files[0]!, delivery);

async function triggerSingleDownload(file: ReadyFile, delivery: Delivery): Promise<void> {
  const name = getDownloadCenterSafeFileName(file.file_name);
  const bytes = await fetchDownloadCenterFileBytes(file.download_url);
  await handOver(name, bytes, delivery, (folder) => getDownloadCenterUniqueFileUri(folder, name));
}

export async function downloadFilesAsZip(
  files: readonly ReadyFile[],
  delivery: Delivery,
): Promise<void> {
  const entries: ZipEntry[] = [];
  const names = new Set<string>();
  for (const { file_name, download_url } of files) {
    if (delivery.isWanted?.() === false) return;
    const bytes = await fetchDownloadCenterFileBytes(download_url).catch(() => undefined);
    const name = getDownloadCenterSafeFileName(file_name, 'download.zip');
    if (bytes) entries.push({ name: getUniqueFileName(name, names), bytes });
  }
  if (entries.length === 0)
    return Toast.error(i18n.t('ibMine:downloadCenterPage.toast.batchDownloadFailed'));

  const isShared = await handOver(getBatchZipName(), await buildZip(entries), delivery);
  if (isShared && entries.length < files.length) {
    const counts = { count: entries.length, total: files.length };
    Toast.warning(i18n.t('ibMine:downloadCenterPage.toast.partialPackSuccess', counts));
  }
}
