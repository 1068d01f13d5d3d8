import { filterEmoji } from '@/core/format/typedText';

/** Chinese characters with their punctuation, and what is left of the full-width forms. */
const CHINESE =
  /[\u3000-\u303F\u3400-\u4DBF\u4E00-\u9FFF\uF900-\uFAFF\uFE10-\uFE1F\uFE30-\uFE4F\uFF00-\uFFEF]/g;

/** Takes out what a password may not hold. Full-width letters and digits become plain ones. */
export function filterPassword(text: string, replaceChinese: boolean): string {
  const plain = replaceChinese ? text.normalize('NFKC').replace(CHINESE, '') : text;
  return filterEmoji(plain);
}
