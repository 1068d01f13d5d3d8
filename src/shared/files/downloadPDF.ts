import { Toast } from '@/core/toast';

import { getDownloadCenterSafeFileName } from './fileNames';
import { handOver, type Delivery } from './handOver';

/**
 * Fetches a document, or a file of the type that its name tells, and hands it to the system. Whether
 * that worked is the answer; the member hears of a failure here.
 */
export async function downloadPDF(
  url: string,
  translate: (key: 'common.downloadFailed') => string,
  fileName = `document_${Date.now()}.pdf`,
  delivery?: Delivery,
): Promise<boolean> {
  try {
    return await handOver(getDownloadCenterSafeFileName(fileName), url, delivery);
  } catch {
    if (delivery?.isWanted?.() !== false) Toast.error(translate('common.downloadFailed'));
    return false;
  }
}
