import { writeClipboard } from '@/platform/clipboard';

import { i18n } from './i18n';
import { Toast } from './toast';

/** Copies, and tells the user once it is done. */
export async function copyToClipboard(value: number | string): Promise<void> {
  await writeClipboard(String(value));
  Toast.success(i18n.t('common:copiedToClipboard'));
}
