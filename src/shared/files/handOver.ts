import { i18n } from '@/core/i18n';
import { forgetWithLogin } from '@/core/memberData';
import { Toast } from '@/core/toast';
import { openFileCache } from '@/platform/fileCache';
import type { FileCache } from '@/platform/fileCache.types';

import { bytesToBase64, fetchDownloadCenterFileBytes } from './bytes';
import { getDownloadCenterFileShareOptions } from './fileNames';
import { stepsOf, takeTurns } from './takeTurns';

export interface Delivery {
  /** Whether the member still waits for the file. */
  isWanted?: () => boolean;
  /** Called before the system's sheet opens, which stays open for as long as the member likes. */
  onShare?: () => void;
}

const text = (name: 'fileSaveUnsupported' | 'fileShareUnsupported') =>
  i18n.t(`ibMine:downloadCenterPage.toast.${name}`);

function remove(cache: FileCache, uri: string): void {
  try {
    cache.remove(uri);
  } catch {
    // The next start clears the folder.
  }
}

/**
 * Removes the file that was shared last. A mail program may read it long after the system's sheet has
 * closed, so it stays for the time being.
 */
let removeLastShared = () => {};
forgetWithLogin(() => removeLastShared());

/** Writes the bytes, or what lies at an address: phones load that by themselves. */
async function fill(cache: FileCache, uri: string, content: Uint8Array | string): Promise<void> {
  if (typeof content === 'string' && cache.download) return cache.download(content, uri);
  const bytes = typeof content === 'string' ? await fetchDownloadCenterFileBytes(content) : content;
  const takeTurn = takeTurns();
  for (const step of stepsOf(bytes)) {
    cache.append(uri, bytesToBase64(step));
    await takeTurn();
  }
}

/**
 * Hands a file to the system, which shares or saves it; a browser keeps it among the downloads. It
 * leaves the app with the next one, or with the login. Says so if the phone can do neither. The content
 * may be the address where it lies.
 */
export async function handOver(
  name: string,
  content: Uint8Array | string,
  { isWanted = () => true, onShare }: Delivery = {},
  uriIn = (folder: string) => folder + name,
): Promise<boolean> {
  const cache = openFileCache();
  if (!cache) {
    Toast.error(text('fileSaveUnsupported'));
    return false;
  }
  removeLastShared();
  const uri = uriIn(cache.folder);
  const removeThis = () => remove(cache, uri);
  try {
    await fill(cache, uri, content);
    if (!(await cache.canShare())) {
      Toast.error(text('fileShareUnsupported'));
      return false;
    }
    if (!isWanted()) return false;
    onShare?.();
    const title = i18n.t('ibMine:downloadCenterPage.shareDialogTitle');
    await cache.share(uri, { name, title, ...getDownloadCenterFileShareOptions(name) });
    removeLastShared = removeThis;
    return true;
  } finally {
    if (removeLastShared !== removeThis) removeThis();
  }
}
