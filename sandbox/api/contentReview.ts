import type { CheckedText, CheckValue, SubmitLimit } from '../../src/core/api/contentReviewApi';
import { Refusal, type Call, type Handler } from '../reply';

const WINDOW_SECONDS = 60;
const MAX_SUBMISSIONS = 3;

/** What no member may promise, with what to say instead. */
const WORDINGS: [RegExp, string][] = [
  [/guaranteed/gi, 'targeted'],
  [/risk[- ]free/gi, 'risk-managed'],
  [/get rich/gi, 'grow'],
];

/** When each sandbox took its latest submissions. */
const submissions = new WeakMap<Call['broker'], number[]>();

function limitOf({ broker }: Call): Required<SubmitLimit> {
  const since = Date.now() - WINDOW_SECONDS * 1000;
  const recent = (submissions.get(broker) ?? []).filter((time) => time > since);
  submissions.set(broker, recent);
  const [oldest = since] = recent;
  return {
    ai_switch: 1,
    left_time: recent.length < MAX_SUBMISSIONS ? 0 : Math.ceil((oldest - since) / 1000),
    limit_window_time: WINDOW_SECONDS,
    max_submissions: MAX_SUBMISSIONS,
  };
}

function review({ key, value }: CheckValue): CheckedText {
  const words = WORDINGS.flatMap(([pattern]) => value.match(pattern) ?? []);
  const clean_text = WORDINGS.reduce((text, [pattern, by]) => text.replace(pattern, by), value);
  return { key, result: { found: words.length > 0, words, clean_text, ai_api_abnormal: 0 } };
}

export const contentReviewHandlers: Record<string, Handler> = {
  '/api/security/get_check_content_limit': limitOf,
  '/api/security/check_content': (call) => {
    const { ai_switch: _, ...limit } = limitOf(call);
    if (limit.left_time) throw new Refusal(10010, 'Too many submissions', limit);
    submissions.get(call.broker)?.push(Date.now());
    return (call.body.check_value as CheckValue[]).map(review);
  },
};
