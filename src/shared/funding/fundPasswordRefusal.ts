import { failureMessage, isEnvelope } from '@/core/http/envelope';
import { isRecord } from '@/core/records';

/** Too many wrong ones were entered. */
const LOCKED = 10220;

/** For how many whole seconds the fund password is locked, if the server says so. */
export function lockSeconds(failure: unknown): number {
  if (!isEnvelope(failure) || failure.code !== LOCKED || !isRecord(failure.data)) return 0;
  const { left_time, data } = failure.data;
  const seconds = Math.floor(Number(left_time ?? (isRecord(data) ? data.left_time : 0)));
  return Number.isFinite(seconds) && seconds > 0 ? seconds : 0;
}

/** What a refusal says. One that is a bare text may hold the server's reply. */
export function refusalText(failure: unknown): string | undefined {
  if (typeof failure !== 'string') return failureMessage(failure);
  const start = failure.indexOf('{');
  try {
    return failureMessage(JSON.parse(failure.slice(start))) ?? (failure || undefined);
  } catch {
    return failure || undefined;
  }
}
