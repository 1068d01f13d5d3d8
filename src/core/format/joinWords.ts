import { i18n } from '../i18n';

/** Sets texts side by side. Chinese and Japanese ones stand without a blank. */
export const joinWords = (...words: string[]): string =>
  words.join(/^(zh|jp|ja)/.test(i18n.language) ? '' : ' ');
