import { isRecord } from '@/core/records';

import { sanitizeUrl } from './safeAddress';

const LONGEST_LIST = 20;

function sanitizeValue(value: unknown): unknown {
  if (typeof value === 'string') return sanitizeUrl(value);
  if (typeof value === 'number' || typeof value === 'boolean' || !value) return value;
  if (Array.isArray(value)) return value.slice(0, LONGEST_LIST).map(sanitizeValue);
  return isRecord(value) ? sanitizePayload(value) : String(value);
}

/** The same facts without what only the member and the payout provider may know. */
export const sanitizePayload = (payload: object = {}): Record<string, unknown> =>
  Object.fromEntries(Object.entries(payload).map(([name, value]) => [name, sanitizeValue(value)]));

/** What payout messages are made of. Any other word in one may be the member's. */
const WORDS = new Set(
  (
    'type data field value iframe_message submit true false null ' +
    'bank_name bank_no payout_currency withdraw_amount channel_id sub_channel_name receive_name ' +
    'qel_order_id swift_code'
  ).split(' '),
);

/**
 * Leaves nothing of a payout message but its build. It may be broken, so that nobody can tell where
 * a value ends: whatever follows the first quote or bracket counts as one.
 */
export function maskMessage(text: string): string {
  const start = text.search(/["'{[]/);
  const [plain, message] = start < 0 ? [text, ''] : [text.slice(0, start), text.slice(start)];
  return (
    plain.replace(/\p{N}/gu, '*') +
    message.replace(/[\p{L}\p{M}\p{N}_]+/gu, (word) => (WORDS.has(word) ? word : '*'))
  );
}
