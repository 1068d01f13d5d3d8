import { filterEmoji } from '@/core/format/typedText';

/** Chinese characters with their punctuation, and what is left of the full-width forms. */
const CHINESE =
  /[\u3000-\u303F\u3400-\u4DBF\u4E00-\u9FFF\uF900-\uFAFF\uFE10-\uFE1F\uFE30-\uFE4F\uFF00-\uFFEF]/g;

/** Chinese keyboards have wide twins of all signs from "!" to "~", this far behind them. */
const FULL_WIDTH = /[！-～]/g;
const FULL_WIDTH_SHIFT = 0xfee0;

const toPlainSign = (sign: string): string =>
  String.fromCharCode(sign.charCodeAt(0) - FULL_WIDTH_SHIFT);

/**
 * Takes out what a password may not hold, and the end of a line that was copied with it. Full-width
 * signs become plain ones. All others stay as they are, or signing in would need another password.
 */
export function filterPassword(text: string, replaceChinese: boolean): string {
  const line = text.replace(/[\r\n]/g, '');
  return filterEmoji(
    replaceChinese ? line.replace(FULL_WIDTH, toPlainSign).replace(CHINESE, '') : line,
  );
}
