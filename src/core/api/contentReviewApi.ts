import { ask } from '../http/ask';
import type { RequestOptions } from '../http/client';
import type { Numeric } from '../trading/types';

/** Whose texts the server reviews: the member's bio, or the name and description of a product. */
export type ReviewScene =
  'individual_resume' | 'intelligent_follow' | 'this_follow' | 'cross_follow' | 'pamm';

export interface CheckValue {
  /** The form field. */
  key: string;
  value: string;
}

export interface CheckedText {
  key: string;
  result?: {
    /** The text holds words that the server objects to. */
    found?: boolean;
    words?: string[];
    /** The server's rewording without them. */
    clean_text?: string;
    /** 1 when the automatic review was not available. */
    ai_api_abnormal?: number | string;
  };
}

/** How often texts may be submitted. */
export interface SubmitLimit {
  /** Seconds until the next submission; 0 when there is no wait. */
  left_time?: number | string;
  limit_window_time?: number | string;
  max_submissions?: number | string;
  /** The number 1 when review and limit apply to the scene; the text "1" is none. */
  ai_switch?: Numeric;
}

export const getCheckContentLimit = (params: { scene: ReviewScene }, options?: RequestOptions) =>
  ask<SubmitLimit>({}, '/api/security/get_check_content_limit', params, options);

/** Refused with code 10010 and the limit as its data when the member has to wait. */
export const checkContent = (params: { scene: ReviewScene; check_value: CheckValue[] }) =>
  ask<CheckedText[]>(
    [{ result: () => ({ found: false, words: [] }) }],
    '/api/security/check_content',
    params,
  );

/** What the screen's own request says of the review: 2 when any text went without, otherwise 1. */
export const getCheckContentSubmitResult = (texts: readonly CheckedText[]): 1 | 2 =>
  texts.some(({ result }) => Number(result?.ai_api_abnormal) === 1) ? 2 : 1;
