// What members type is made fit for names, descriptions and passwords.

/** Emoji, game pieces and flags, and the characters that join several into one. */
const EMOJI =
  /\u200D|\u20E3|\uFE0F|[\u2600-\u27BF\u{1F000}-\u{1F02F}\u{1F0A0}-\u{1F0FF}\u{1F1E6}-\u{1F1FF}\u{1F300}-\u{1F64F}\u{1F680}-\u{1FBFF}]/gu;

export const filterEmoji = (text: string): string => text.replace(EMOJI, '');

/**
 * Phones' keyboards write the apostrophes of O’Neil and van ‘t Hof in the typographic form. A dot
 * parts names in Chinese and Japanese letters, and an invisible joint those in Persian ones.
 */
const PERSON = /^[\p{L}\p{M}\s'‘’().·‧・\u200C-]*$/u;

/** The field for a person's name after a change; it refuses digits and signs. */
export const acceptName = (typed: string, current: string): string =>
  PERSON.test(typed) ? filterEmoji(typed) : current;

/** The first characters of a text, counted as text fields count them and never half a one at the end. */
export const cutText = (text: string, length: number): string =>
  text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');
