import { writeClipboard } from '@/platform/clipboard';
import { storage } from '@/platform/storage';

import { i18n } from './i18n';
import { COPIED_LINK_KEY } from './memberData';
import { Toast } from './toast';

/** Whether the app has put this text with a link on the clipboard last, perhaps before its last start. */
export const isOwnCopy = async (text: string): Promise<boolean> =>
  (await storage.getItem(COPIED_LINK_KEY).catch(() => null)) === text;

/** Only what holds a link is remembered: the rest can be private. */
const remember = (text: string): Promise<void> =>
  /https?:\/\//.test(text)
    ? storage.setItem(COPIED_LINK_KEY, text)
    : storage.removeItem(COPIED_LINK_KEY);

/** Copies without a word: the caller has its own way to tell. */
export async function copyText(text: string): Promise<void> {
  await writeClipboard(text);
  await remember(text).catch(() => {});
}

/** Copies, and tells the user once it is done. */
export async function copyToClipboard(value: number | string): Promise<void> {
  await copyText(String(value));
  Toast.success(i18n.t('common:copiedToClipboard'));
}
