import { writeClipboard } from '@/platform/clipboard';

import { i18n } from './i18n';
import { Toast } from './toast';

let lastCopied = '';

/** Whether the app itself has put this text on the clipboard last. */
export const isOwnCopy = (text: string): boolean => text === lastCopied;

/** Copies without a word: the caller has its own way to tell. */
export async function copyText(text: string): Promise<void> {
  await writeClipboard(text);
  lastCopied = text;
}

/** Copies, and tells the user once it is done. */
export async function copyToClipboard(value: number | string): Promise<void> {
  await copyText(String(value));
  Toast.success(i18n.t('common:copiedToClipboard'));
}
