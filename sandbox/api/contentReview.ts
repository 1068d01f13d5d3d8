import type * as api from '../../src/core/api/contentReviewApi';
import { forAnyone, Refusal, type Family } from '../reply';

const WINDOW_SECONDS = 60;
const MAX_SUBMISSIONS = 3;

/** What no member may promise, with what to say instead. */
const WORDINGS: [RegExp, string][] = [
  [/guaranteed/gi, 'targeted'],
  [/risk[- ]free/gi, 'risk-managed'],
  [/get rich/gi, 'grow'],
];

function review({ key, value }: api.CheckValue): api.CheckedText {
  const words = WORDINGS.flatMap(([pattern]) => value.match(pattern) ?? []);
  const clean_text = WORDINGS.reduce((text, [pattern, by]) => text.replace(pattern, by), value);
  return { key, result: { found: words.length > 0, words, clean_text, ai_api_abnormal: 0 } };
}

export const createContentReviewHandlers: Family = () => {
  /** When the latest texts came. */
  let submissions: number[] = [];

  function limit() {
    const since = Date.now() - WINDOW_SECONDS * 1000;
    submissions = submissions.filter((time) => time > since);
    const [oldest = since] = submissions;
    return {
      left_time: submissions.length < MAX_SUBMISSIONS ? 0 : Math.ceil((oldest - since) / 1000),
      limit_window_time: WINDOW_SECONDS,
      max_submissions: MAX_SUBMISSIONS,
    };
  }

  return {
    '/api/security/get_check_content_limit': forAnyone<typeof api.getCheckContentLimit>(() => ({
      ai_switch: 1,
      ...limit(),
    })),
    '/api/security/check_content': forAnyone<typeof api.checkContent>(({ body }) => {
      const present = limit();
      if (present.left_time) throw new Refusal(10010, 'Too many submissions', present);
      submissions.push(Date.now());
      return body.check_value.map(review);
    }),
  };
};
