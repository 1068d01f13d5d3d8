/*
 * Sets the length limits of nickname and bio, and the filters that keep typed text within them.
 */
import { cutText, filterEmoji } from '@/core/format/typedText';

export const NICKNAME_LENGTH = 40;
export const BIO_LENGTH = 200;

/**
 * Emoji go before the cut, so they use up none of the 40.
 */
export const filterNickname = (typed: string): string =>
  cutText(filterEmoji(typed), NICKNAME_LENGTH);

export const filterRemark = (typed: string): string => cutText(filterEmoji(typed), BIO_LENGTH);
