import { Platform } from 'react-native';

import { i18n } from '@/core/i18n';
import { Toast } from '@/core/toast';
import { openFileCache } from '@/platform/fileCache';
import { bytesToBase64, fetchDownloadCenterFileBytes } from '@/shared/exports/bytes';
import {
  getBatchZipName,
  getDownloadCenterFileShareOptions,
  getDownloadCenterSafeFileName,
  getDownloadCenterUniqueFileUri,
  getUniqueFileName,
} from '@/shared/exports/fileNames';
import { stepsOf, takeTurns } from '@/shared/exports/takeTurns';
import { buildZip, type ZipEntry } from '@/shared/exports/zip';

interface ReadyFile {
  file_name: string;
  download_url: string;
}

interface Delivery {
  /** Whether the member still waits for the files. */
  isWanted: () => boolean;
  /** Called before the system's sheet opens, which stays open for as long as the member likes. */
  onShare: () => void;
}

const text = (name: 'fileSaveUnsupported' | 'fileShareUnsupported' | 'batchDownloadFailed') =>
  i18n.t(`ibMine:downloadCenterPage.toast.${name}`);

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
  await share(name, bytes, delivery, (folder) => getDownloadCenterUniqueFileUri(folder, name));
}

export async function downloadFilesAsZip(
  files: readonly ReadyFile[],
  delivery: Delivery,
): Promise<void> {
  const entries: ZipEntry[] = [];
  const names = new Set<string>();
  for (const { file_name, download_url } of files) {
    if (!delivery.isWanted()) return;
    const bytes = await fetchDownloadCenterFileBytes(download_url).catch(() => undefined);
    const name = getDownloadCenterSafeFileName(file_name, 'download.zip');
    if (bytes) entries.push({ name: getUniqueFileName(name, names), bytes });
  }
  if (entries.length === 0) return Toast.error(text('batchDownloadFailed'));

  const isShared = await share(getBatchZipName(), await buildZip(entries), delivery);
  if (isShared && entries.length < files.length) {
    const counts = { count: entries.length, total: files.length };
    Toast.warning(i18n.t('ibMine:downloadCenterPage.toast.partialPackSuccess', counts));
  }
}

/** Hands a file to the system. Nothing of it stays in the app. */
async function share(
  name: string,
  bytes: Uint8Array,
  { isWanted, onShare }: Delivery,
  uriIn = (folder: string) => folder + name,
): Promise<boolean> {
  const cache = openFileCache();
  if (!cache) {
    Toast.error(text('fileSaveUnsupported'));
    return false;
  }
  const uri = uriIn(cache.folder);
  try {
    const takeTurn = takeTurns();
    for (const step of stepsOf(bytes)) {
      cache.append(uri, bytesToBase64(step));
      await takeTurn();
    }
    if (!(await cache.canShare())) {
      Toast.error(text('fileShareUnsupported'));
      return false;
    }
    if (!isWanted()) return false;
    onShare();
    const title = i18n.t('ibMine:downloadCenterPage.shareDialogTitle');
    await cache.share(uri, { name, title, ...getDownloadCenterFileShareOptions(name) });
    return true;
  } finally {
    try {
      cache.remove(uri);
    } catch {
      // The system clears the folder itself.
    }
  }
}
