/** Chinese characters with their punctuation, and what is left of the full-width forms. */
const CHINESE =
  /[\u3000-\u303F\u3400-\u4DBF\u4E00-\u9FFF\uF900-\uFAFF\uFE10-\uFE1F\uFE30-\uFE4F\uFF00-\uFFEF]/g;

/** Emoji, game pieces and flags, and the characters that join several into one. */
const EMOJI =
  /\u200D|\u20E3|\uFE0F|[\u2600-\u27BF\u{1F000}-\u{1F02F}\u{1F0A0}-\u{1F0FF}\u{1F1E6}-\u{1F1FF}\u{1F300}-\u{1F64F}\u{1F680}-\u{1FBFF}]/gu;

/** Takes out what a password may not hold. Full-width letters and digits become plain ones. */
export function filterPassword(text: string, replaceChinese: boolean): string {
  const plain = replaceChinese ? text.normalize('NFKC').replace(CHINESE, '') : text;
  return plain.replace(EMOJI, '');
}
